#include "ui/shop/pay/NextStep.h"

#include "services/prices/PayConfigManager.h"
#include "ui/shop/pay/Progression.h"

namespace {

DealReason nextOf(const IPayData& thing) {
  if (!thing.isGet()) return DealReason::Unlock;
  if (!GameHelper::isEvolution(thing)) return DealReason::Evolution;
  if (!GameHelper::isEvolutionSuper(thing)) return DealReason::SuperEvolution;
  return GameHelper::isMaxLevel(thing) ? DealReason::Other : DealReason::QuickUpgrade;
}

// One level further. At the end of a stage that is the evolution.
DealReason oneUp(const IPayData& thing) {
  auto* evolving = dynamic_cast<const ICommonPay*>(&thing);
  int next = GameHelper::getLevel(thing) + 1;
  if (evolving && next == evolving->getEvolutionMaxLevel()) return DealReason::Evolution;
  if (evolving && next == evolving->getSuperEvolutionMaxLevel()) return DealReason::SuperEvolution;
  return GameHelper::isMaxLevel(thing) ? DealReason::Other : DealReason::Upgrade;
}

DealReason nextOf(const IPayData& thing, DealReason way) {
  if (way == DealReason::Intelligent) return nextOf(thing);
  if (thing.isGet() == (way == DealReason::Unlock)) return DealReason::Other;
  if (way == DealReason::Upgrade) return oneUp(thing);
  if (way == DealReason::QuickUpgrade) return nextOf(thing);
  bool isNext = way == DealReason::Unlock || nextOf(thing) == way;
  return isNext ? way : DealReason::Other;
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

NextStep::NextStep(const IPayData& thing) : reason(nextOf(thing)), button(buttonOf(reason)) {
  if (!isLast()) payID = GameHelper::termsOf(thing, reason).payID;
}

NextStep::NextStep(const IPayData& thing, DealReason way)
    : reason(nextOf(thing, way)), button(buttonOf(reason)) {
  if (!isLast()) payID = GameHelper::termsOf(thing, reason).payID;
  if (!PayConfigManager::instance->getPayConfig(payID)) reason = DealReason::Other;
}
