/*
 * Shows one row of the store and handles its press. Binding a row sets the picture, texts and
 * price, and may hide the whole entry. A press goes one of three ways: a video earns diamonds, a
 * package opens its own panel, and the rest goes to PaymentManager, whose answer comes back to
 * bought.
 */
#include "ui/shop/store/StoreItemUI.h"

#include "core/data/GameDataManager.h"
#include "core/items/ItemManager.h"
#include "core/log/OstrunLog.h"
#include "engine/ui/Button.h"
#include "services/logs/LogSender.h"
#include "services/payment/Cards.h"
#include "services/payment/PayCodes.h"
#include "services/payment/PaymentManager.h"
#include "ui/shell/ads/Videos.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/sprites/ImageUtil.h"
#include "ui/shop/buttons/PriceManager.h"
#include "ui/shop/packages/PackagePanels.h"
#include "ui/shop/store/StoreUI.h"

const Class StoreItemUI::description =
    Class::of<StoreItemUI>("StoreItemUI")
        .FIELDS(StoreItemUI, bgImage, bgSprite, tv, spLogo, labName, labPrice, rlDiscount)
        .operation("OnClickBuy", &StoreItemUI::OnClickBuy);

namespace {

constexpr int kPlaceInLogs = 12;

const std::string& tagOf(const StoreItemModel& row) {
  return ItemManager::instance->GetItem(row.itemId)->tag;
}

}  // namespace

// --- what is seen

void StoreItemUI::BindItem(StoreManager::Row row) {
  item = std::move(row);
  // The background is remembered once, before a video can replace it, so that an entry bound to an
  // ordinary row later gets it back.
  if (!*initBgSprite) *initBgSprite = bgImage->sprite();
  bgImage->setSprite(item->isVideo() ? bgSprite : *initBgSprite);
  tv->setActive(item->isVideo());
  object().get<Button>()->isFree = item->isVideo();
  RefreshPage();
}

void StoreItemUI::RefreshPage() {
  spLogo->object().setActive(!item->isVideo());
  GameHelper::SetSpriteCustom(*spLogo, item->iconName);
  labName->setText(item->desc);
  rlDiscount->setActive(item->discounts);
  RefreshPrice();
  RefresgCentPackage();
}

// An update may change what the device charges, and the table here says something else until it is updated, too.
void StoreItemUI::RefreshPrice() {
  // A video has no price to look up, so it leaves before PaymentManager is asked.
  if (item->isVideo()) return labPrice->setText("免费");
  float money = PaymentManager::instance->FindItemBuyMoney(item->itemId, item->count);
  // When no amount above zero is found, the text from the table stands in.
  labPrice->setText(money > 0 ? PriceManager::inYuan(toText(money)) : item->price);
}

void StoreItemUI::RefresgCentPackage() {
  // Other rows leave here with their visibility untouched.
  if (item->itemId != UIPackageCent::kPackage) return;
  bool isCardCM = GameHelper::isCardCM();
  OstrunLog::Log("isCardCM", isCardCM);
  GameChannel channel = GameDataManager::getCurrentChannel();
  // Needs the CM card and a channel other than CU and CX; the last line also hides the entry once
  // the player has one.
  bool isForSale = isCardCM && channel != GameChannel::CU && channel != GameChannel::CX;
  if (isCardCM) OstrunLog::Log(isForSale ? "GameDataManager_true" : "GameDataManager_false", int(channel));
  object().setActive(isForSale && ItemManager::instance->GetItem(item->itemId)->Count() == 0);
}

void StoreItemUI::RefreshPackage() {
  bool isOnce = item->itemId == UIPackageCompanion::kPackage || item->itemId == UIPackageMerrow::kPackage;
  bool isOwned = isOnce && ItemManager::instance->GetItem(item->itemId)->Count() > 0;
  // For a row that is neither of the two packages, both conditions hold by themselves and the
  // entry is shown. One of the two must be on sale and not yet owned.
  object().setActive(!isOwned && (!isOnce || UIPackageMerrow::isSold()));
}

// --- the press

void StoreItemUI::OnClickBuy() {
  // Logged before the ways part, so presses on videos and packages are recorded as well as direct
  // purchases.
  LogSender::SaveIntentPayInfo(PayReason::Buy, item->itemId, item->count, kPlaceInLogs, PayPos::商店界面, "");
  if (item->isVideo())
    return Videos::earn(
        DomobVideoPosType::商城, Videos::giveDiamonds, {*this, [] { StoreUI::instance->Refresh(); }});
  // A package is not charged here: its panel takes over, and bought is not called for it.
  if (tagOf(*item) == TagString::Package) {
    showPackage(item->itemId, PayPosCustom::商店界面);
    return;
  }
  PaymentManager::instance->StartBuyItem(
      PayCodes::PAY_SHOP, item->itemId, item->count, {*this, &StoreItemUI::bought});
}

void StoreItemUI::bought(bool isPaid, int, int) {
  // A payment that failed or was refused brings no message from here.
  if (!isPaid) return;
  if (tagOf(*item) != TagString::Combination) OstrunLog::Log("buy success");
  UIManager::instance->showAlertTip("恭喜您购买成功!");
}
