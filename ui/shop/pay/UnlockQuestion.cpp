/*
 * Shows the unlocking price in a question and starts the purchase on a yes, provided that the
 * price still holds. Without a price text, or when money is needed, the purchase starts with no
 * question here.
 */
#include "ui/shop/pay/UnlockQuestion.h"

#include "core/items/Item.h"
#include "engine/base/Format.h"
#include "services/prices/PayConfigManager.h"
#include "ui/gear/records/Progression.h"
#include "ui/shell/dialogs/UIQuickToBuyView.h"
#include "ui/shop/buttons/PriceText.h"

void UnlockQuestion::ask(Component& asker, const std::shared_ptr<IPayData>& thing,
                         UniversalDialog::Question question, PayPosCustom pos, GameHelper::Paid callback) {
  std::string cost = PriceText::ofUnlocking(*thing);
  auto price = PayConfigManager::instance->getPayConfig(thing->getPayConfigIDUnlock());
  if (cost.empty() || GameHelper::needsMoney(*price))
    return GameHelper::dealPay(thing, DealReason::Unlock, pos, std::move(callback));
  if (question.spriteName.empty()) question.spriteName = thing->Iitem()->spriteName;
  // Only the copy gets the price filled in; the original keeps its {0} for asking again.
  auto shown = question;
  shown.info = fillIn(question.info, cost);
  // Captures of this lambda are const, so the answer could not be moved out of it directly;
  // through the pointer it can.
  auto answer = std::make_shared<GameHelper::Paid>(std::move(callback));
  UIQuickToBuyView::Show(shown, {asker, [=, &asker](bool isWanted) {
                                   UIQuickToBuyView::Hide();
                                   if (!isWanted || thing->isGet()) return (*answer)(false);
                                   // If the price went from 20 to 30 meanwhile, a yes to 20 buys
                                   // nothing and the question returns with 30.
                                   if (PriceText::ofUnlocking(*thing) != cost)
                                     return ask(asker, thing, question, pos, std::move(*answer));
                                   GameHelper::dealPay(thing, DealReason::Unlock, pos, std::move(*answer));
                                 }});
}
