/*
 * Keeps the table of cards and draws from it. The constructor loads the rows, and gives each its
 * item as it is parsed. One draw follows the rates; the other ignores them and fills several
 * places at once.
 */
#include "ui/hud/cards/CardManager.h"

#include <numeric>

#include "core/items/ItemManager.h"
#include "core/toolkit/Lots.h"
#include "engine/base/Random.h"

const Record CardItem::description =
    Record::of<CardItem>("CardItem").FIELDS(CardItem, id, itemId, count, rate);

CardManager::CardManager() {
  m_cards.parse = [](CardItem& card) {
    card.item = ItemManager::instance->CloneItem(card.itemId, card.count);
  };
  m_cards.load();
}

std::shared_ptr<CardItem> CardManager::GetRandomCard() const {
  const Cards& all = items();
  if (all.empty()) return nullptr;
  auto rate = [](const std::shared_ptr<CardItem>& card) { return card->rate; };
  float sum = std::transform_reduce(all.begin(), all.end(), 0.f, std::plus(), rate);
  // With the rates 1, 1 and 2 the number lies between 0 and 4, and the third card comes about half
  // the time.
  return all[Lots::byRate(all, rate, Random::range(0.f, sum))];
}

CardManager::Cards CardManager::GetRandomCard(int nums, const std::vector<int>& exceptIds) const {
  Cards others = items();
  std::erase_if(
      others, [&](const auto& card) { return std::ranges::find(exceptIds, card->id) != exceptIds.end(); });
  if (others.empty()) others = items();
  Cards drawn;
  // Each round deals every card once in a new order: 5 places and 3 cards take all 3, then 2 of
  // them again.
  while (std::ssize(drawn) < nums && !others.empty())
    for (int place : Lots::shuffled(int(others.size())))
      if (std::ssize(drawn) < nums) drawn.push_back(others[place]);
  return drawn;
}

void CardManager::CreateDefaultCfg() {
  FileUtil::writeConfigToFile("cardCfg", std::vector<CardItem>(3), false);
}
