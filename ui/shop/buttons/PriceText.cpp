/*
 * Puts the prices of a PayConfigItem into words. A whole sentence lists the game currency and the
 * money as alternatives, while the text for a press names a single price, the first that applies.
 * Coins go before diamonds in both.
 */
#include "ui/shop/buttons/PriceText.h"

#include "core/items/ItemManager.h"
#include "core/items/PayConfigItem.h"
#include "engine/base/Format.h"
#include "services/facade/TavrinSDK.h"
#include "services/payment/PaymentManager.h"
#include "services/prices/PayConfigManager.h"
#include "ui/gear/records/Progression.h"
#include "ui/shop/buttons/PriceManager.h"

std::string PriceText::of(const PayConfigItem& price, bool isShort) {
  bool isCoin = price.priceInCoin >= 1;
  int count = isCoin ? price.priceInCoin : price.priceInDiamond;
  std::string currency = isCoin ? "金币" : "钻石";
  std::string text = count >= 1 ? toText(count) + currency : "";
  // On CX the sentence also tells what it costs to buy the missing currency, provided there is a
  // charge for exactly priceInLess of it.
  bool isCX = TavrinSDK::IsCX();
  if (!text.empty() && isCX) {
    auto charge = PaymentManager::instance->getChargeConfig(
        ChargeType::ITEM, isCoin ? ItemID::Coin : ItemID::Diamond, price.priceInLess);
    if (charge)
      text += fillIn("(若{0}不足，则花费{1}元购买{2}{0})", currency, charge->money, price.priceInLess);
  }
  // "或" stands only between two prices: 500 coins and 6 in money give "500金币或6元", money alone
  // "6元".
  if (price.priceInMoney > 0) text += (text.empty() ? "" : "或") + toText(price.priceInMoney) + "元";
  if (text.empty()) return "";
  return "花费" + text + (isShort ? "" : isCX ? "即可立即购买" : "即可立即获取");
}

std::string PriceText::ofPress(const PayConfigItem& price) {
  auto amount = [](int count, int item) {
    return toText(count) + ItemManager::instance->GetItem(item)->name;
  };
  // Fragments come first, but only if the player has enough of them. The test for more than 0
  // keeps a thing without a price in fragments from being offered for none.
  if (GameHelper::isFragmentEnough(price) && price.priceInFragment > 0)
    return amount(price.priceInFragment, price.buyInFragmentId);
  if (price.priceInCoin >= 1) return amount(price.priceInCoin, ItemID::Coin);
  if (price.priceInDiamond >= 1) return amount(price.priceInDiamond, ItemID::Diamond);
  return price.priceInMoney > 0 ? PriceManager::inYuan(toText(price.priceInMoney)) : "";
}

std::string PriceText::ofUnlocking(const IPayData& thing) {
  auto price = PayConfigManager::instance->getPayConfig(thing.getPayConfigIDUnlock());
  return price ? ofPress(*price) : "";
}
