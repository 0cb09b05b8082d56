/*
 * Turns the text of a table cell into a typed bonus and adds it to the matching half of a sum.
 */
#include "ui/gear/bonuses/Bonus.h"

#include "engine/base/Numbers.h"

void Bonus::setText(std::string text) {
  m_text = std::move(text);
  bool isRate = m_text.find('%') != m_text.npos;
  // "15%" loses its last character and is read as 15; text that is no number falls back to 0.
  value = toFloat(isRate ? m_text.substr(0, m_text.size() - 1) : m_text, 0);
  type = isRate ? AdditionType::Rate : AdditionType::NUMBIC;
  if (value > 0) return;
  value = 0;
  type = AdditionType::NONE;
}

void BonusSum::add(const Bonus& bonus) {
  // Percentages become fractions here: 15 adds 0.15.
  if (bonus.type == AdditionType::Rate) rate += bonus.value / 100;
  if (bonus.type == AdditionType::NUMBIC) amount += bonus.value;
}
