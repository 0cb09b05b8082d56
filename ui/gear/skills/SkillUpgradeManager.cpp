/*
 * Translates a request to unlock or improve a skill or an armour into a deal on its record. Both
 * managers find the record by its item, choose the target level by the reason, and leave the rest
 * to sell().
 */
#include "ui/gear/skills/SkillUpgradeManager.h"

#include "ui/gear/armour/GoldenSkinManger.h"
#include "ui/gear/skills/SkillManager.h"
#include "ui/shop/pay/PayFlow.h"

namespace {

// An item without a record is ignored. What is paid for takes effect at once; otherwise the usual
// payment starts, with the price's id and the target level.
void sell(const std::shared_ptr<IPayData>& thing, const PayConfigItem& price, DealReason reason, int level,
          bool isPaid) {
  if (!thing) return;
  if (isPaid)
    thing->dealSuccess(reason, level);
  else
    GameHelper::dealPay(thing, reason, PayPosCustom::None, price.id, level, {});
}

}  // namespace

// The price is dereferenced even with force, so it must not be null.
void SkillUpgradeManager::dealPay(const std::shared_ptr<PayConfigItem>& payItem, int itemID, int toLevel,
                                  int maxLevel, DealSkillReason reason, bool force) {
  auto skill = SkillManager::instance->getSkillByItemID(itemID);
  switch (reason) {
    case DealSkillReason::Unlock:
      return sell(skill, *payItem, DealReason::Unlock, 1, force);
    case DealSkillReason::Upgrade:
      return sell(skill, *payItem, DealReason::Upgrade, toLevel, force);
    case DealSkillReason::QuickUpgrade:
      // Goes straight to the highest level, whatever toLevel says.
      return sell(skill, *payItem, DealReason::QuickUpgrade, maxLevel, force);
  }
}

void SkinUpgradeManager::dealPay(const std::shared_ptr<PayConfigItem>& payItem, int itemID, int toLevel,
                                 DealSkinReason reason, bool force) {
  auto armour = GoldenSkinManger::instance->getSkinAttrsByItemID(itemID);
  switch (reason) {
    case DealSkinReason::Unlock:
      return sell(armour, *payItem, DealReason::Unlock, 1, force);
    case DealSkinReason::Upgrade:
      return sell(armour, *payItem, DealReason::Upgrade, toLevel, force);
    case DealSkinReason::QuickUpgrade:
      // The highest level comes from the armour itself; the 0 without one is never used, as sell()
      // returns first.
      return sell(armour, *payItem, DealReason::QuickUpgrade, armour ? armour->getMaxLevel() : 0, force);
  }
}
