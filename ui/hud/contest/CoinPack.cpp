#include "ui/hud/contest/CoinPack.h"

#include "core/data/GameDataManager.h"
#include "core/items/ItemManager.h"
#include "services/logs/LogSender.h"
#include "services/payment/PaymentManager.h"
#include "ui/shell/dialogs/UIUniversalView.h"
#include "ui/shop/store/StoreManager.h"

namespace {

constexpr int kRequest = 100;

void takeAllAlong() {
  int coins = ItemManager::instance->GetItem(ItemID::Coin)->Count();
  ItemManager::instance->UseItemWithoutLog(ItemID::Coin, coins);
  GameDataManager::addVal(G_DataType::Coin_Collection, coins);
}

}  // namespace

void CoinPack::spend(int coins) {
  GameDataManager::addVal(G_DataType::Coin_Collection, -coins);
  ItemManager::instance->AddItem(ItemID::Coin, coins);
  ItemManager::instance->UseItem(ItemID::Coin, coins);
}

void CoinPack::offerForContest(Component& asker, const Question& question, Function<void(bool)> answered) {
  auto pack = StoreManager::instance->getStoreItemByItemIDCount(ItemID::Coin, question.count);
  if (!pack) pack = StoreManager::instance->getStoreItemByFish();
  if (!pack) return answered(false);
  auto pay = [&asker, position = question.position, pack, answered] {
    LogSender::SaveIntentPayInfo(PayReason::Buy, pack->itemId, -1, kInContest, position, "");
    PaymentManager::instance->StartBuyItem(
        kRequest, pack->itemId, pack->count,
        {asker, [answered](bool isPaid, int, int) {
           if (!isPaid) return;
           UIUniversalView::Hide();
           takeAllAlong();
           answered(true);
         }});
  };
  UIUniversalView::Show(
      {.tile = question.title,
       .info = "是否花费" + pack->price + "购买" + pack->desc,
       .spriteName = pack->iconConfirm(),
       .ok = question.ok,
       .cancel = question.cancel,
       .callback = {asker, [pay, answered](int answer) {
                      if (answer == UIUniversalView::kOK) return pay();
                      UIUniversalView::Hide();
                      answered(false);
                    }}});
}
