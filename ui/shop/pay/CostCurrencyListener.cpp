/*
 * Asks a player who is short of a currency whether to buy the missing amount, and adds a video as
 * a second way when one can be shown. The answer about the purchase goes straight to the caller's
 * `onResult`. The video has a path of its own, which ends in `OnVideoSuccess` and gives its reward
 * there.
 */
#include "ui/shop/pay/CostCurrencyListener.h"

#include "core/items/ItemManager.h"
#include "engine/base/Numbers.h"
#include "services/ads/ZLQSDK.h"
#include "ui/shell/ads/Videos.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shop/buttons/PriceManager.h"
#include "ui/shop/pay/PaymentQuestion.h"
#include "ui/shop/store/StoreManager.h"

namespace {

constexpr int kAboveShop = 2000;
constexpr int kFreeCoins = 500;  // for a video

// The store has pictures of its packs.
std::string pictureOf(const Item& currency, int count) {
  // The pack must match both the currency and the count. Without such a pack, or with one that has
  // no picture, the currency's own sprite is used.
  auto pack = StoreManager::instance->getStoreItemByItemIDCount(currency.itemId, count);
  std::string icon = pack ? pack->iconConfirm() : "";
  return icon.empty() ? currency.spriteName : icon;
}

}  // namespace

void CostCurrencyListener::OnCost(int, int itemId, int requestCount, const std::string& message,
                                  Answer<bool> onResult) {
  // The parameter hides the member of the same name. The member has to be set before the question
  // below copies this object.
  this->itemId = itemId;
  auto item = ItemManager::instance->GetItem(itemId);
  bool hasVideo = ZLQSDK::checkCanDisplayVideoEnter(int(DomobVideoPosType::钻石金币不足));
  PaymentQuestion::Ask(
      {.title = "提 示",
       .text = item->name + "不足，是否花费" + PriceManager::inYuan(message) + "购买\n" +
               toText(requestCount) + item->name,
       .spriteName = pictureOf(*item, requestCount),
       .video = !hasVideo                   ? ""
                : itemId == ItemID::Diamond ? "免费钻石"
                                            : "免费金币",
       // The question stays open: the player may still lack some. When the video ends, there may be another one.
       .watch = Callback<>([asked = *this] {
         // Works on a copy of the listener: if coins are asked for while a video for diamonds is
         // running, the member changes, but the reward is still diamonds.
         Videos::earn(DomobVideoPosType::钻石金币不足, [asked] { asked.OnVideoSuccess(); });
       }),
       .depth = kAboveShop},
      std::move(onResult));
}

void CostCurrencyListener::OnVideoSuccess() const {
  if (itemId == ItemID::Diamond) return Videos::giveDiamonds();
  // For a currency other than these two a video gives nothing.
  if (itemId != ItemID::Coin) return;
  ItemManager::instance->AddItem(ItemID::Coin, kFreeCoins);
  UIManager::instance->showAlertTip("获得" + toText(kFreeCoins) + "金币");
}
