// For presses that show no price, such as "start" beside a ship that the player lacks: asks whether he wants to have the thing, and
// says what it costs.
//
//   UnlockQuestion::ask(*this, ship(), {.tile = "提 示", .info = "是否购买当前船只", .ok = "是", .cancel = "否"}, m_payPos, {});
//
// Whoever has to pay money for it is asked by `PaymentManager`, and only there.
#pragma once

#include "ui/shell/dialogs/UIUniversalView.h"
#include "ui/shop/pay/PayFlow.h"

struct UnlockQuestion {
  // The picture and the price come by themselves.
  static void ask(Component& asker, const std::shared_ptr<IPayData>& thing,
                  UIUniversalView::Question question, PayPosCustom pos, GameHelper::Paid callback);
};
