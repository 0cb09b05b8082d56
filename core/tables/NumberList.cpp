/*
 * Leaves the splitting and checking to LevelValues, and keeps the text beside its numbers.
 */
#include "core/tables/NumberList.h"

#include "core/tables/LevelValues.h"

void NumberList::setText(std::string text) {
  LevelValues<int> numbers(text, ',', -1);
  assign(numbers.values().begin(), numbers.values().end());
  m_text = std::move(text);
}

std::string NumberList::problem() const {
  return LevelValues<int>(m_text).problem();
}
