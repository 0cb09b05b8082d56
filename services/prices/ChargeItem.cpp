/*
 * Describes the rows of the charge tables for reading and writing. The content of a ChargeItem is
 * a list in memory and one text in the table, and contentText and setContentText convert between
 * the two.
 */
#include "services/prices/ChargeItem.h"

#include "core/tables/LevelValues.h"
#include "services/prices/chargeConfig.h"

const Record chargeConfig::description =
    Record::of<chargeConfig>("chargeConfig")
        .FIELDS(chargeConfig, chargeId, money, count, desc, validateMessage, isGift);

const Record ChargeItem::description =
    Record::of<ChargeItem>("ChargeItemTmp")
        .FIELDS(ChargeItem, id, itemId, type, tag)
        .field("content", &ChargeItem::contentText, &ChargeItem::setContentText);

const Names& names(ChargeType) {
  using enum ChargeType;
  // Stored as numbers, so a changed enumerator value would give existing rows another meaning.
  static const Names table(
      {{"NONE", NONE},
       {"ITEM", ITEM},
       {"UPGRADE", UPGRADE},
       {"ONEKEY_UPGRADE", ONEKEY_UPGRADE},
       {"MULTIPLE", MULTIPLE},
       {"ALL", ALL}},
      Names::Stored::Numbers);
  return table;
}

std::string ChargeItem::contentText() const {
  std::string text;
  for (const auto& [itemId, nums, chargeId] : content)
    text += fmt::format("{}{}_{}_{}", text.empty() ? "" : ",", itemId, nums, chargeId);
  return text;
}

void ChargeItem::setContentText(const std::string& text) {
  // Reading replaces the list, so a second call does not add to the first.
  content.clear();
  for (const std::string& part : split(text, ',')) {
    // Skips what a trailing comma or an empty text leaves behind.
    if (part.empty()) continue;
    LevelValues<int> numbers(part, '_', 0);
    // Positions count from 1: "103_5_12" is item 103, amount 5, charge point 12.
    content.push_back({numbers.exact(1), numbers.exact(2), numbers.exact(3)});
  }
}
