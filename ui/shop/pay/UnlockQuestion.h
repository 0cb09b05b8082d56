// For presses that show no price, such as "start" beside a ship that the player lacks: asks whether he wants to have the thing, and
// says what it costs, in place of {0}.
//
//   UnlockQuestion::ask(*this, ship(), {.tile = "提 示", .info = "是否花费{0}购买当前船只", .ok = "是"}, m_payPos, {});
//
// Whoever has to pay money for it is asked by `PaymentManager`, and only there.
#pragma once

#include "ui/shell/dialogs/UniversalDialog.h"
#include "ui/shop/pay/PayFlow.h"

struct UnlockQuestion {
  // Without a picture, it shows that of the thing.
  static void ask(Component& asker, const std::shared_ptr<IPayData>& thing,
                  UniversalDialog::Question question, PayPosCustom pos, GameHelper::Paid callback);
};
