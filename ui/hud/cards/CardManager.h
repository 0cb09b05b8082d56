// The cards that can lie on the table after a level, and how they are drawn.
#pragma once

#include "core/items/Item.h"
#include "core/tables/ConfigTable.h"
#include "engine/base/Lazy.h"

// A row of the table "cardCfg".
struct CardItem {
  static const Record description;

  int id = 0;
  int itemId = 0, count = 0;
  float rate = 0;              // a card with twice the rate comes twice as often
  std::shared_ptr<Item> item;  // `count` of `itemId`
};

class CardManager {
 public:
  static inline Lazy<CardManager> instance;
  using Cards = std::vector<std::shared_ptr<CardItem>>;

  CardManager();

  const Cards& items() const { return m_cards.rows(); }
  std::shared_ptr<CardItem> GetRandomCard() const;  // by the rates; none from an empty table
  // So many others, each once as long as there are enough.
  Cards GetRandomCard(int nums, const std::vector<int>& exceptIds) const;

  static void CreateDefaultCfg();  // an empty table to fill in

 private:
  ConfigTable<CardItem> m_cards{"cardCfg", &CardItem::id};
};
