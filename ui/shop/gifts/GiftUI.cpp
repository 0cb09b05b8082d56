/*
 * Shows one gift at a time, chosen by its GiftType, and sells it by the tag that belongs to that
 * type. ShowPage stores the type and the opener's callback, then RefreshPage looks up price,
 * refusal and content anew, as it also does when tables or item counts change. OnBuy notes what
 * the player has and starts the payment; a successful result names the gains for a QBGift and
 * closes the panel. Every close goes through close(), which tells the opener whether something was
 * bought.
 */
#include "ui/shop/gifts/GiftUI.h"

#include "core/events/GameEventDispatcher.h"
#include "core/events/ItemEvents.h"
#include "core/events/TableUpdateEvent.h"
#include "core/items/ItemManager.h"
#include "engine/ui/Button.h"
#include "services/logs/LogSender.h"
#include "services/payment/PaymentManager.h"
#include "ui/events/gifts/CallsManager.h"
#include "ui/flow/ServerSwitches.h"
#include "ui/gear/riders/RiderManager.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/widgets/Counts.h"
#include "ui/shop/UIUtil.h"
#include "ui/shop/gifts/GiftPrice.h"

const Class GiftUI::description =
    Class::of<GiftUI, IptvPanel>("GiftUI")
        .FIELDS(GiftUI, labTitle, labBtn, labPrice, rlClose, rlFinger, m_listFigure, m_listReward)
        .OPERATIONS(GiftUI, OnBuy, ShowCloseBtn);

namespace {

// Indexed by GiftType, so the order must be that of the enum, and a new type needs its tag at the
// same place.
constexpr const char* kTags[] = {"petgift", "rolegift", "ridergift", "propgift", "QBGift"};

const std::vector<ChargeItemContent>& contentOf(GiftType type) {
  // It is static because the function returns a reference; a gift that isn't in the tables thus
  // has an empty content.
  static const std::vector<ChargeItemContent> kNothing;
  auto pack = PaymentManager::instance->FindChargeItemByTag(kTags[int(type)]);
  return pack ? pack->content : kNothing;
}

// All roles, or all that can be ridden, come with their gift, also those that its row does not name yet.
std::string missingOf(const IManager& manager, GiftType type) {
  std::string list;
  for (const auto& thing : manager.IData()) {
    int id = thing->Iitem()->itemId;
    // What the pack names is left out, since the purchase gives it anyway, and so is what the
    // player owns. Two missing things with ids 12 and 15 give ",12_1,15_1".
    bool isNamed = std::ranges::count(contentOf(type), id, &ChargeItemContent::itemId) > 0;
    if (!thing->isGet() && !isNamed) list += fmt::format(",{}_1", id);
  }
  return list;
}
std::string missingOf(GiftType type) {
  if (type == GiftType::Role) return missingOf(*RoleManager::instance, type);
  if (type == GiftType::Rider) return missingOf(*RiderManager::instance, type);
  return "";
}

// Why it is not for sale. Nobody pays for a fighter whom he has.
std::string refusalOf(GiftType type) {
  // An empty text means that it can be bought. Only QBGift is ever refused: when its package was
  // taken, or when the player has one of its roles.
  if (type != GiftType::QBGift) return "";
  if (CallsManager::isQMBPackage()) return "已领取";
  for (const ChargeItemContent& entry : contentOf(type)) {
    auto item = ItemManager::instance->GetItem(entry.itemId);
    if (item->tag == TagString::Role && item->Count() > 0) return "已有" + item->name;
  }
  return "";
}
bool isOwned(GiftType type) {
  return !refusalOf(type).empty();
}

bool isRoleOrPet(const Item& item) {
  return item.tag == TagString::Role || item.tag == TagString::Pet;
}

}  // namespace

bool GiftUI::isForSale(GiftType giftType) {
  // A price of 0 counts as for sale, although GiftPrice::of writes nothing for it.
  return PaymentManager::instance->FindGiftMoney(kTags[int(giftType)]) >= 0;
}

void GiftUI::Show(GiftType giftType, CallBack_Void_B callback, bool finger) {
  // The panel is shown first, because onEnabled sets the page to QBGift with an empty callback.
  // ShowPage then puts in what was asked for; the other way round it would be lost.
  UIManager::instance->ShowPanel(Name);
  instance->ShowPage(giftType, std::move(callback), finger);
}

// Buttons that only know its name open it, too. Its fighter may come another way meanwhile.
void GiftUI::onEnabled() {
  IptvPanel::onEnabled();
  GameEventDispatcher::listen<TableUpdateEvent>(*this, &GiftUI::RefreshPage);
  GameEventDispatcher::listen<ItemCountChangeEvent>(*this, &GiftUI::RefreshPage);
  ShowPage(GiftType::QBGift, {}, false);
}

void GiftUI::ShowPage(GiftType type, CallBack_Void_B callback, bool finger) {
  mType = type;
  this->callback = std::move(callback);
  rlFinger->setActive(finger || ServerSwitches::isShowFinger());
  RefreshPage();
}

void GiftUI::RefreshPage() {
  const char* tag = kTags[int(mType)];
  auto point = PaymentManager::instance->FindChargeConfig(ChargeType::MULTIPLE, tag);
  labTitle->setText(point ? point->desc : "");
  std::string refusal = refusalOf(mType);
  labPrice->setText(refusal.empty() ? GiftPrice::of(tag) : "");
  labBtn->setText(!refusal.empty()            ? refusal
                  : mType == GiftType::QBGift ? "立即拆开"
                                              : UIUtil::getPushBuyBtnText());
  // The label sits inside the button, so the button is looked for above it.
  labBtn->object().getAbove<Button>()->setGrey(!refusal.empty());
  showContent();
}

void GiftUI::showContent() {
  std::size_t figures = 0;
  ItemManager::Items others;
  for (const ChargeItemContent& entry : contentOf(mType)) {
    auto item = ItemManager::instance->GetItem(entry.itemId);
    // Roles and pets take the figures in the order of the pack. With two figures, a third role
    // goes to the cells like any other item.
    if (isRoleOrPet(*item) && figures < m_listFigure.size())
      m_listFigure[figures++]->init(item, false, false);
    else
      others.push_back(ItemManager::instance->CloneItem(entry.itemId, entry.nums));
  }
  while (figures < m_listFigure.size()) m_listFigure[figures++]->init(nullptr, false, false);
  RewardItemUI::showRow(m_listReward, others, GameHelper::kCountFormat);
}

void GiftUI::OnBuy() {
  LogSender::SaveIntentPayInfo(PayReason::Buy, -1, -1, -1, PayPos::大礼包界面, "");
  // Asked again at the press: a gift that is refused by now closes the panel as not bought and
  // starts no payment.
  if (isOwned(mType)) return OnClose();
  m_coutQB.clear();
  // newThings compares with these counts later, so they must be taken before the payment can add
  // anything.
  for (const ChargeItemContent& entry : contentOf(mType))
    m_coutQB[entry.itemId] = ItemManager::instance->GetItem(entry.itemId)->Count();
  PaymentManager::instance->StartPayByTag(
      -1, kTags[int(mType)], 1, {*this, &GiftUI::OnBuyResult}, missingOf(mType),
      [type = mType] { return !isOwned(type); });
}

void GiftUI::OnBuyResult(bool ok, int, int) {
  if (!ok) return;
  if (mType == GiftType::QBGift) UIManager::instance->showAlertTip(newThings());
  close(true);
}

std::string GiftUI::newThings() const {
  std::string message = "恭喜你";
  for (const ChargeItemContent& entry : contentOf(mType)) {
    auto item = ItemManager::instance->GetItem(entry.itemId);
    auto before = m_coutQB.find(entry.itemId);
    // Only what has grown is named: 2 before and 5 now counts, 1 before and 1 now doesn't.
    if (before == m_coutQB.end() || item->Count() <= before->second) continue;
    message += (item->tag == TagString::Role ? "解锁" : "获得") + item->name + "\n";
  }
  return message;
}

void GiftUI::close(bool isBought) {
  // The callback is taken out and called last, after the panel is hidden. An opener that shows the
  // panel again at once thus keeps both its page and its new callback.
  CallBack_Void_B opener = std::move(callback);
  UIManager::instance->HidePanel(Name);
  opener(isBought);
}
