/*
 * Works out the one step that is offered for a thing, with its price, the level it leads to and
 * its button. The constructor first finds the reason, from the way that was asked for and from
 * what the player has. It then takes the terms from `GameHelper::termsOf`, as `dealPay` does.
 * `DealReason::Other` stands for no step throughout, and a missing price leads to it too.
 */
#include "ui/shop/pay/NextStep.h"

#include "services/prices/PayConfigManager.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/weapons/EquipmentManage.h"

namespace {

// Nobody needs the same evolution twice.
bool hasEvolved(const IPayData& thing) {
  auto* weapon = dynamic_cast<const EquipmentConfig*>(&thing);
  if (!weapon || weapon->ShowIndex() == 0) return false;
  // The next weapon of a line has the next id. This one is finished when that one is owned and
  // this one is at its highest level.
  auto next = EquipmentManage::instance->getEquipmentByItemID(weapon->itemID + 1);
  return next && next->isGet() && GameHelper::isMaxLevel(thing);
}

DealReason nextOf(const IPayData& thing) {
  if (!thing.isGet()) return DealReason::Unlock;
  // Asked before the evolutions, which would otherwise be offered for a finished weapon.
  if (hasEvolved(thing)) return DealReason::Other;
  if (!GameHelper::isEvolution(thing)) return DealReason::Evolution;
  if (!GameHelper::isEvolutionSuper(thing)) return DealReason::SuperEvolution;
  return GameHelper::isMaxLevel(thing) ? DealReason::Other : DealReason::QuickUpgrade;
}

// One level further. At the end of a stage that is the evolution.
DealReason oneUp(const IPayData& thing) {
  auto* evolving = dynamic_cast<const ICommonPay*>(&thing);
  int next = GameHelper::getLevel(thing) + 1;
  // With an evolution level of 30, a thing at level 29 gets the evolution, since 29 + 1 = 30.
  if (evolving && next == evolving->getEvolutionMaxLevel()) return DealReason::Evolution;
  if (evolving && next == evolving->getSuperEvolutionMaxLevel()) return DealReason::SuperEvolution;
  return GameHelper::isMaxLevel(thing) ? DealReason::Other : DealReason::Upgrade;
}

// The later weapons of a line come by evolution.
DealReason unlockingOf(const IPayData& thing) {
  auto* weapon = dynamic_cast<const EquipmentConfig*>(&thing);
  if (!weapon || weapon->ShowIndex() == 1) return DealReason::Unlock;
  return weapon->ShowIndex() == 2 ? DealReason::Evolution : DealReason::SuperEvolution;
}

DealReason nextOf(const IPayData& thing, DealReason way) {
  if (way == DealReason::Intelligent) return nextOf(thing);
  // Unlocking needs a thing that is not owned, and the other ways need one that is. Equal sides
  // mean that the way does not fit.
  if (thing.isGet() == (way == DealReason::Unlock)) return DealReason::Other;
  if (way == DealReason::Unlock) return unlockingOf(thing);
  if (way == DealReason::Upgrade) return hasEvolved(thing) ? DealReason::Other : oneUp(thing);
  // May answer an evolution, which comes before the highest level.
  if (way == DealReason::QuickUpgrade) return nextOf(thing);
  return nextOf(thing) == way ? way : DealReason::Other;
}

TypeButtonPay buttonOf(DealReason reason) {
  switch (reason) {
    case DealReason::Unlock:
      return TypeButtonPay::Unlock;
    case DealReason::Upgrade:
      return TypeButtonPay::Upgrade;
    case DealReason::Evolution:
      return TypeButtonPay::Reborn;
    case DealReason::SuperEvolution:
      return TypeButtonPay::SuperReborn;
    case DealReason::QuickUpgrade:
      return TypeButtonPay::QuickUpgrade;
    default:
      return TypeButtonPay::None;
  }
}

}  // namespace

NextStep::NextStep(const IPayData& thing, DealReason way)
    : reason(nextOf(thing, way)), level(GameHelper::getLevel(thing)), button(buttonOf(reason)) {
  if (isLast()) return;
  GameHelper::Terms terms = GameHelper::termsOf(thing, reason);
  payID = terms.payID;
  // Without a price the step cannot be bought, and `level` stays as it is.
  if (!PayConfigManager::instance->getPayConfig(payID)) reason = DealReason::Other;
  // The terms of a quick upgrade multiply by the evolutions: highest level 30 after two of them
  // gives 30 * 3 = 90, cut to 30 here. The level shown never falls below the present one.
  if (!isLast()) level = std::max(level, std::min(terms.toLevel, thing.getMaxLevel()));
}
