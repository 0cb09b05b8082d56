// Lets play scripts buy whatever the player can own, and open the shop's questions:
//
//   buy thing 101             unlocks a role, weapon, pet, ... or raises it by a level, if there is a higher one
//   confirm payment           says yes to the question before it; the phone asks next
//   show vip "青铜VIP"
//   show offer 4000           what a run can end with
//   show prop 1000            five of a prop
#include "core/items/ItemManager.h"
#include "engine/play/PlayWords.h"
#include "ui/gear/records/Progression.h"
#include "ui/shop/offers/UIGameEndBuy.h"
#include "ui/shop/offers/UIGamePropBuy.h"
#include "ui/shop/pay/Catalogue.h"
#include "ui/shop/pay/PayFlow.h"
#include "ui/shop/pay/PaymentQuestion.h"
#include "ui/shop/vip/VIPPurchaseUI.h"

namespace {

std::shared_ptr<IPayData> readThing(PlayLine& line) {
  int item = line.integer();
  if (auto thing = Catalogue::find(item)) return thing;
  throw std::runtime_error(fmt::format("nobody sells {}", item));
}

const PlayCommand buyThing("buy thing", [](PlayLine& line) {
  auto thing = readThing(line);
  if (!thing->isGet() || !GameHelper::isMaxLevel(*thing))
    GameHelper::dealPay(thing, DealReason::Intelligent, PayPosCustom::None, {});
});
const PlayCommand endOffer("show offer", [](PlayLine& line) { UIGameEndBuy::Show(readThing(line), {}); });
const PlayCommand prop("show prop", [](PlayLine& line) {
  UIGamePropBuy::Show(ItemManager::instance->GetItem(line.integer()), {});
});
const PlayCommand agree("confirm payment", [](PlayLine&) {
  if (!PaymentQuestion::instance || !PaymentQuestion::instance->isRunning())
    throw std::runtime_error("nobody asks for money");
  PaymentQuestion::instance->OnClickOK();
});
const PlayCommand vip("show vip", [](PlayLine& line) { VIPPurchaseUI::Show(line.word()); });

}  // namespace
