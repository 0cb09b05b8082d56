// What the player can do next with a thing: unlock it, let it evolve, let it evolve again, raise it to its highest level.
//
//   NextStep step(*wings);
//   button->init(step.payID, [] { return true; }, captions[step.reason], "", step.button);
//   if (!step.isLast()) GameHelper::dealPay(wings, step.reason, PayPosCustom::None, {});
//
// The button and the press agree, since both ask here.
#pragma once

#include "ui/shop/buttons/ButtonPayConfig.h"
#include "ui/shop/pay/PayFlow.h"

struct NextStep {
  // Only by that way, if there is one. At the end of a stage an upgrade is the evolution.
  explicit NextStep(const IPayData& thing, DealReason way = DealReason::Intelligent);
  bool isLast() const { return reason == DealReason::Other; }  // it cannot be bought

  DealReason reason;
  int payID = -1;  // its price
  int level;       // that the thing has afterwards
  TypeButtonPay button;
};
