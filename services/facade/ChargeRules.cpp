/*
 * Goes through the rules from left to right until one decides. With "1_51_0,2_100_3", a player who
 * owns item 51 and has item 100 at level 3 gets no answer from either rule, so the result is
 * false.
 */
#include "services/facade/ChargeRules.h"

#include "core/items/ItemManager.h"
#include "core/tables/LevelValues.h"
#include "services/payment/PayRecords.h"

namespace {

bool owns(int itemId) {
  auto item = ItemManager::instance->GetItem(itemId);
  return item->hasCount() && item->Count() > 0;
}

}  // namespace

bool ChargeRules::allow(std::string_view rules, std::optional<int> chargeId) {
  if (rules.empty()) return true;
  for (const std::string& rule : split(rules, ',')) {
    LevelValues<int> parts(rule, '_', 0);
    // A rule with fewer than three numbers is passed over.
    if (parts.count() < 3) continue;
    int number = parts.exact(2), value = parts.exact(3);
    switch (parts.exact(1)) {
      case 0:
        return true;
      case 1:
        if (!owns(number)) return true;
        break;
      case 2:
        if (ItemManager::instance->GetItem(number)->Level() < value) return true;
        break;
      case 3:
        return PayRecords::GetPaySuccessTimes(chargeId.value_or(number)) == 0;
    }
  }
  return false;
}
