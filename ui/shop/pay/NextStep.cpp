#include "ui/shop/pay/NextStep.h"

#include "ui/shop/pay/Progression.h"

namespace {

DealReason nextOf(const IPayData& thing) {
  if (!thing.isGet()) return DealReason::Unlock;
  if (!GameHelper::isEvolution(thing)) return DealReason::Evolution;
  if (!GameHelper::isEvolutionSuper(thing)) return DealReason::SuperEvolution;
  return GameHelper::isMaxLevel(thing) ? DealReason::Other : DealReason::QuickUpgrade;
}

TypeButtonPay buttonOf(DealReason reason) {
  switch (reason) {
    case DealReason::Unlock:
      return TypeButtonPay::Unlock;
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
