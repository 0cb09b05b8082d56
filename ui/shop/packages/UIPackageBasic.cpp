/*
 * Fills the panel of a package and takes it through a purchase. `init` must come first: it looks
 * up the row, notes whether it was owned already and keeps the opener's callback. From then on
 * `Refresh` redraws everything from the row, and it also runs when a table is updated or the count
 * of the package's own item changes. A press on the buy button hands the row to the payment, whose
 * answer may close the panel. `OnClose` compares the ownership of now with that of the start and
 * tells the opener.
 */
#include "ui/shop/packages/UIPackageBasic.h"

#include "core/events/GameEventDispatcher.h"
#include "core/events/ItemEvents.h"
#include "core/events/TableUpdateEvent.h"
#include "core/items/ItemManager.h"
#include "engine/base/Console.h"
#include "engine/base/Format.h"
#include "engine/ui/Button.h"
#include "engine/ui/Pointers.h"
#include "engine/ui/Text.h"
#include "services/facade/TavrinSDK.h"
#include "services/payment/Cards.h"
#include "services/prices/PayConfigManager.h"
#include "ui/flow/ServerSwitches.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/tips/Refusal.h"
#include "ui/shell/widgets/Counts.h"
#include "ui/shop/buttons/ButtonPayConfig.h"
#include "ui/shop/buttons/PriceManager.h"
#include "ui/shop/packages/PackageManager.h"
#include "ui/shop/pay/PayFlow.h"

const Class UIPackageBasic::description =
    Class::of<UIPackageBasic, IptvPanel>("UIPackageBasic")
        .FIELDS(UIPackageBasic, m_textButton, m_textPayfig, m_objectIsGet, m_objectIsNotGet, objImageCloseBtn,
                objTextCloseBtn, m_closeObj, m_roles, m_listFigure, m_hasFigures, m_listReward, m_stringGet,
                m_stringGetNot, m_stringFormat, m_stringFormatDiomand, m_stringFormatCoin)
        .OPERATIONS(UIPackageBasic, OnClickBuy, OnClickBuyCheck);

namespace {

constexpr float kCloseDelay = 3;              // seconds
constexpr int kSmaller = 30, kSmallest = 20;  // points

bool hasFigure(const Item& item) {
  constexpr const char* kKinds[] = {TagString::Role, TagString::Pet, TagString::Wing, TagString::Equipment};
  return std::ranges::any_of(kKinds, [&](const char* kind) { return item.tag == kind; });
}

void setActive(const std::vector<Ref<Object>>& objects, bool isActive) {
  for (const Ref<Object>& object : objects) object->setActive(isActive);
}

}  // namespace

void UIPackageBasic::onEnabled() {
  IptvPanel::onEnabled();
  GameEventDispatcher::listen<TableUpdateEvent>(*this, &UIPackageBasic::Refresh);
  GameEventDispatcher::listen<ItemCountChangeEvent>(*this, &UIPackageBasic::onCountChanged);
}

// A panel calls this without a callback when it is enabled, and `Show` calls it with the opener's.
// Each call replaces all that the one before has set.
void UIPackageBasic::init(PayPosCustom payPos, int itemID, const std::string& name, CallBack_Void_B callback,
                          bool isAutoClose) {
  m_payPos = payPos;
  m_config = PackageManager::instance->getPackage(itemID);
  // Must be read before any purchase, since `OnClose` reports only what was bought after this
  // point.
  m_wasOwned = m_config && m_config->isGet();
  m_callback = std::move(callback);
  m_name = name;
  m_isAutoClose = isAutoClose;
  if (!m_config) {
    // `OnClose` needs the name and the callback, which is why they are stored above. The opener
    // then hears false.
    Console::error("there is no package {} to sell", itemID);
    return OnClose();
  }
  Refresh();
  showCloseButton();
}

// --- what is seen

void UIPackageBasic::Refresh() {
  // The listeners are set in `onEnabled`, so an event can arrive before `init` has found a
  // package.
  if (!m_config) return;
  m_payConfigItem = PayConfigManager::instance->getPayConfig(m_config->getPayConfigIDUnlock());
  RefreshButton();
  if (m_textPayfig) {
    // The size is taken from the layout only once. Read anew at each refresh, it would be the
    // reduced one, and the price would shrink further every time.
    if (m_IFontRMB == 0) m_IFontRMB = m_textPayfig->fontSize();
    bool isSmall = ButtonPayConfig::s_isRMBSmall() && !GameHelper::IsSpecialUsers();
    // A size of 60 becomes 30, and 40 becomes 20, since 10 would be below the smallest.
    m_textPayfig->setFontSize(isSmall ? std::max(m_IFontRMB - kSmaller, kSmallest) : m_IFontRMB);
    m_textPayfig->setText(m_config->isGet() ? "" : price());
  }
  setActive(m_objectIsNotGet, !m_config->isGet());
  setActive(m_objectIsGet, m_config->isGet());
  showContent();
}

void UIPackageBasic::RefreshButton() {
  if (!m_textButton) return;
  m_textButton->setText(m_config->isGet() ? m_stringGetNot : m_stringGet);
  // The button is searched for upwards from the caption, so a layout has to put the caption inside
  // its button.
  m_textButton->object().getAbove<Button>()->setGrey(m_config->isGet());
}

// What the press costs stands there whatever the server makes of other offers.
std::string UIPackageBasic::price() const {
  if (!m_payConfigItem) return "";
  const PayConfigItem& price = *m_payConfigItem;
  // The first currency with a price wins: money, then diamonds. With no money and 30 diamonds the
  // text names 30 diamonds. Coins are what remains, even when their price is 0.
  if (price.priceInMoney > 0) return fillIn(m_stringFormat, PriceManager::inYuan(toText(price.priceInMoney)));
  if (price.priceInDiamond >= 1) return fillIn(m_stringFormatDiomand, price.priceInDiamond);
  return fillIn(m_stringFormatCoin, price.priceInCoin);
}

void UIPackageBasic::showContent() {
  const std::vector<int>&gifts = m_config->getGiftItemID(), &counts = m_config->getGiftItemCount();
  std::vector<std::shared_ptr<Item>> figures, others;
  for (std::size_t i = 0; i < gifts.size(); ++i) {
    auto gift = ItemManager::instance->GetItem(gifts[i]);
    // `Show` of the roles both displays a gift and tells whether it took it; such a gift appears
    // nowhere else. When the layout has the figures already, the roles are not asked about them.
    if ((m_hasFigures && hasFigure(*gift)) || (m_roles && m_roles->Show(gifts[i]))) continue;
    // A figure without a free slot falls back to the rewards. With two slots and three figures,
    // the first two are shown as figures and the third becomes a reward with its count.
    bool isFigure = hasFigure(*gift) && figures.size() < m_listFigure.size();
    isFigure ? figures.push_back(gift)
             : others.push_back(ItemManager::instance->CloneItem(gifts[i], counts[i]));
  }
  // Goes over the slots and not over the figures, so that slots left over are told that they have
  // nothing to show.
  for (std::size_t i = 0; i < m_listFigure.size(); ++i)
    m_listFigure[i]->init(i < figures.size() ? figures[i] : nullptr, false, false);
  if (!m_listReward.empty()) RewardItemUI::showRow(m_listReward, others, GameHelper::kCountFormat);
}

void UIPackageBasic::showCloseButton() {
  Ref<Object> shown = m_closeObj;
  // Only a layout with both buttons has a choice to make; otherwise `m_closeObj` is used, which
  // may be missing too.
  if (objImageCloseBtn && objTextCloseBtn) {
    bool isIcon = TavrinSDK::isOperators() || ServerSwitches::UseValidateUI();
    shown = isIcon ? objImageCloseBtn : objTextCloseBtn;
    objImageCloseBtn->setActive(isIcon);
    objTextCloseBtn->setActive(!isIcon);
  }
  if (shown) shown->setActive(true);
  // The delay is off unless the server sets the parameter to something other than 0.
  if (shown && ServerData::GetIntParam("SetClosePackageDelay", 0) != 0)
    m_closing.start(*this, &UIPackageBasic::delayClosing, shown);
}

// The button is passed by value so that the routine holds its own reference while it waits.
Routine UIPackageBasic::delayClosing(Ref<Object> button) {
  button->setActive(false);
  co_await seconds(kCloseDelay);
  button->setActive(true);
}

// --- presses

void UIPackageBasic::OnClickBuy() {
  // Comes before the test for ownership, so a press on a package that is already owned reaches the
  // log hook as well.
  sendLogBuy();
  if (m_config->isGet()) return GameHelper::refuse(m_stringGetNot);
  GameHelper::dealPay(m_config, DealReason::Unlock, m_payPos, {*this, &UIPackageBasic::bought, false});
}

void UIPackageBasic::OnClickBuyCheck() {
  if (PackageConfigUI::s_isBigButton() && m_textButton)
    Pointers::click(m_textButton->object().getAbove<Button>()->object());
}

// After a payment that failed the panel stays open, and the player can try again.
void UIPackageBasic::bought(bool isPaid) {
  if (isPaid && m_isAutoClose) OnClose();
}

// The phone may say that it is paid when the player does not wait for that any more.
void UIPackageBasic::onCountChanged(const ItemCountChangeEvent& event) {
  if (m_config && event.itemId == m_config->itemID) Refresh();
}

void UIPackageBasic::OnClose() {
  // The callback is taken out of the member first and called last, when the panel is hidden, so
  // the opener is free to show another one. It hears true only for a package that is owned now and
  // was not at `init`; a missing row gives false.
  CallBack_Void_B opener = std::move(m_callback);
  UIManager::instance->HidePanel(m_name);
  opener(m_config && m_config->isGet() && !m_wasOwned);
}
