// What one or more charge points pay for: a row of the table "item_charge".
#pragma once

#include "engine/base/Record.h"

enum class ChargeType {
  NONE,
  ITEM,            // a number of one item
  UPGRADE,         // an item up to a level
  ONEKEY_UPGRADE,  // an item up to its highest level
  MULTIPLE,        // a pack: everything in its content
  ALL,             // any of these, for searches
};
const Names& names(ChargeType);

struct ChargeItemContent {
  int itemId = 0, nums = 0, chargeId = 0;
  bool operator==(const ChargeItemContent&) const = default;
};

struct ChargeItem {
  int id = 0;
  int itemId = 0;  // for which item; only rows of the type ITEM have one
  ChargeType type = ChargeType::NONE;
  std::string tag = "tag";  // by which packs are bought
  std::vector<ChargeItemContent> content;
  static const Record description;

  // The content as a text of item, number and charge point: "2_10000_14,2_60000_21".
  std::string contentText() const;
  void setContentText(const std::string& text);
};
