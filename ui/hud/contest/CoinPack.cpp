/*
 * Moves coins between the player's own store and the separate sum of a contest. Spending takes
 * from the contest and passes the same amount through the store; buying puts the store's coins
 * into the contest before the asker hears the answer.
 */
#include "ui/hud/contest/CoinPack.h"

#include "core/data/GameDataManager.h"
#include "core/items/ItemManager.h"
#include "services/logs/LogSender.h"
#include "services/payment/PayCodes.h"
#include "services/payment/PaymentManager.h"
#include "ui/shop/store/StoreManager.h"

namespace {

void takeAllAlong() {
  int coins = ItemManager::instance->GetItem(ItemID::Coin)->Count();
  ItemManager::instance->UseItemWithoutLog(ItemID::Coin, coins);
  GameDataManager::addVal(G_DataType::Coin_Collection, coins);
}

}  // namespace

void CoinPack::spend(int coins) {
  GameDataManager::addVal(G_DataType::Coin_Collection, -coins);
  // Added and used at once: for 100 coins the store goes up and down by 100, and only the contest
  // is poorer.
  ItemManager::instance->AddItem(ItemID::Coin, coins);
  ItemManager::instance->UseItem(ItemID::Coin, coins);
}

void CoinPack::buyForContest(Component& asker, PayPosCustom position, int count,
                             Function<void(bool)> answered) {
  auto pack = StoreManager::instance->getStoreItemByItemIDCount(ItemID::Coin, count);
  if (!pack) pack = StoreManager::instance->getStoreItemByFish();
  if (!pack) return answered(false);
  LogSender::SaveIntentPayInfo(PayReason::Buy, pack->itemId, -1, kInContest, position, "");
  PaymentManager::instance->StartBuyItem(
      PayCodes::PAY_SHOP, pack->itemId, pack->count,
      {asker, [answered](bool isPaid, int, int) {
         // Before the answer, because the asker may check the contest's coins at once, as
         // `GameFishContinueUI` does.
         if (isPaid) takeAllAlong();
         answered(isPaid);
       }});
}
