#include "ui/shop/pay/UnlockQuestion.h"

#include "core/items/Item.h"
#include "services/prices/PayConfigManager.h"
#include "ui/gear/records/Progression.h"
#include "ui/shop/buttons/PriceText.h"

void UnlockQuestion::ask(Component& asker, const std::shared_ptr<IPayData>& thing,
                         UIUniversalView::Question question, PayPosCustom pos, GameHelper::Paid callback) {
  auto price = PayConfigManager::instance->getPayConfig(thing->getPayConfigIDUnlock());
  if (!price || GameHelper::needsMoney(*price))
    return GameHelper::dealPay(thing, DealReason::Unlock, pos, std::move(callback));
  std::string cost = PriceText::ofUnlocking(*thing);
  auto plain = question;
  if (!cost.empty()) question.info += "\n花费" + cost;
  question.spriteName = thing->Iitem()->spriteName;
  auto answer = std::make_shared<GameHelper::Paid>(std::move(callback));
  question.callback = {asker, [=, &asker](int choice) {
                         UIUniversalView::Hide();
                         if (choice != UIUniversalView::kOK || thing->isGet()) return (*answer)(false);
                         if (PriceText::ofUnlocking(*thing) != cost)
                           return ask(asker, thing, plain, pos, std::move(*answer));
                         GameHelper::dealPay(thing, DealReason::Unlock, pos, std::move(*answer));
                       }};
  UIUniversalView::Show(question);
}
