#include "ui/hud/contest/CoinPack.h"

#include "core/data/GameDataManager.h"
#include "core/items/ItemManager.h"
#include "engine/base/Format.h"
#include "services/logs/LogSender.h"
#include "services/payment/PaymentManager.h"
#include "ui/shell/dialogs/UIUniversalView.h"

namespace {

constexpr int kRequest = 100;
constexpr int kUsualPack = 10000;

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
  int count = std::max(question.count, kUsualPack);
  auto pack = PaymentManager::instance->getChargeConfig(ChargeType::ITEM, ItemID::Coin, count);
  if (!pack) return answered(false);
  auto pay = [&asker, position = question.position, count, answered] {
    LogSender::SaveIntentPayInfo(PayReason::Buy, ItemID::Coin, -1, kInContest, position, "");
    PaymentManager::instance->StartBuyItem(
        kRequest, ItemID::Coin, count,
        {asker, [answered](bool isPaid, int, int) {
           if (!isPaid) return;
           UIUniversalView::Hide();
           takeAllAlong();
           answered(true);
         }});
  };
  UIUniversalView::Show(
      {.tile = question.title,
       .info = fillIn("是否花费{0}元购买{1}", pack->money, pack->desc),
       .spriteName = "Coin",
       .ok = question.ok,
       .cancel = question.cancel,
       .callback = {asker, [pay, answered](int answer) {
                      if (answer == UIUniversalView::kOK) return pay();
                      UIUniversalView::Hide();
                      answered(false);
                    }}});
}
