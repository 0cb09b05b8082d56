/*
 * Sells stamina and shows how much the player has. Enabling the panel subscribes it to item and
 * table events and runs Refresh, which sets up both buy buttons and starts the routine that renews
 * the count. A click first checks that there is something to buy, then hands the payment to
 * GameHelper::dealPay together with a member function. That function gets the outcome as a flag,
 * tells the player, and on success also reports the price to the platform.
 */
#include "ui/levelmode/stamina/UI_ModelLeveBuyPhysicalPanel.h"

#include "core/events/GameEventDispatcher.h"
#include "core/events/ItemEvents.h"
#include "core/events/TableUpdateEvent.h"
#include "core/items/PayConfigItem.h"
#include "engine/base/Format.h"
#include "engine/ui/Button.h"
#include "services/logs/PayLogInfo.h"
#include "services/prices/PayConfigManager.h"
#include "services/server/SDKInstance.h"
#include "services/server/SDKManager.h"
#include "ui/levelmode/ModelLevelInterface.h"
#include "ui/levelmode/levels/ModelLevelConfig.h"
#include "ui/levelmode/levels/ModelLevelManager.h"
#include "ui/levelmode/stamina/EndlessPhysical.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/tips/Refusal.h"
#include "ui/shop/buttons/ButtonPayConfig.h"
#include "ui/shop/pay/PayFlow.h"

const Class UI_ModelLeveBuyPhysicalPanel::description =
    Class::of<UI_ModelLeveBuyPhysicalPanel, IptvPanel>("UI_ModelLeveBuyPhysicalPanel")
        .FIELDS(UI_ModelLeveBuyPhysicalPanel, m_textInfo, m_buttonAdd, m_buttonEndless, m_stringAddFormat,
                m_stringEndless, m_stringEndlessPermanent)
        .OPERATIONS(
            UI_ModelLeveBuyPhysicalPanel, OnClickBuyPhysical, OnClickBuyPermanentPhysical, OnClickVIP);

namespace {

constexpr const char* kRefused = "购买失败！";
constexpr auto kFrom = PayPosCustom(int(PayPos::选关界面));  // the statistics know the panel by this number

// An id without an entry gives a default item instead of null, so callers can dereference the
// result at once.
std::shared_ptr<PayConfigItem> priceOf(int id) {
  auto price = PayConfigManager::instance->getPayConfig(id);
  return price ? price : std::make_shared<PayConfigItem>();
}

// Coins are looked at before diamonds, and a price in neither is not reported. With priceInCoin 0
// and priceInDiamond 20 the platform gets "diamond" and 20.
void tellPlatform(const char* name, int count, const PayConfigItem& price) {
  SDKInstance& platform = *SDKManager::instance->sdkInstance;
  if (price.priceInCoin > 0)
    platform.buy(name, count, "coin", price.priceInCoin);
  else if (price.priceInDiamond > 0)
    platform.buy(name, count, "diamond", price.priceInDiamond);
}

// Tests the currencies in the same order as tellPlatform, so the tip and the report name the same
// one. For 20 diamonds and a physicAdd of 10 the text becomes "消耗20钻石，体力增加10点！".
std::string tipFor(const PayConfigItem& price) {
  constexpr const char* kSpent = "消耗{0}{1}，体力增加{2}点！";
  if (price.priceInCoin > 0) return fillIn(kSpent, price.priceInCoin, "金币", ModelLevelConfig::physicAdd);
  if (price.priceInDiamond > 0)
    return fillIn(kSpent, price.priceInDiamond, "钻石", ModelLevelConfig::physicAdd);
  return fillIn("体力值增加{0}点", ModelLevelConfig::physicAdd);
}

}  // namespace

void UI_ModelLeveBuyPhysicalPanel::Show() {
  UIManager::instance->ShowPanel(Name);
}

void UI_ModelLeveBuyPhysicalPanel::onEnabled() {
  IptvPanel::onEnabled();
  GameEventDispatcher::listen<ItemCountChangeEvent>(*this, &UI_ModelLeveBuyPhysicalPanel::onCountChanged);
  GameEventDispatcher::listen<TableUpdateEvent>(*this, &UI_ModelLeveBuyPhysicalPanel::Refresh);
  Refresh();
}

void UI_ModelLeveBuyPhysicalPanel::onCountChanged(const ItemCountChangeEvent& event) {
  // VIPs have stamina without end, so a change of that item can switch the whole display.
  if (event.itemId == ItemID::VIP) Refresh();
}

void UI_ModelLeveBuyPhysicalPanel::Refresh() {
  RefreshButton();
  m_counting.start(*this, &UI_ModelLeveBuyPhysicalPanel::RefreshInfo);
}

// Asks for the count once a second, as there is no timer that would announce a recovered point. At
// 95/100 the add button stays lit, at 100/100 or 110/100 it is grey. Once stamina is permanent the
// loop ends, and it takes another Refresh to start it again.
Routine UI_ModelLeveBuyPhysicalPanel::RefreshInfo() {
  ModelLevelManager& levels = *ModelLevelManager::instance;
  while (!levels.isPermanent()) {
    int points = levels.getPhysicalNumber(), most = levels.getMaxPhysicalNumber();
    m_textInfo->setText(fillIn("{0}/{1}", points, most));
    m_buttonAdd->object().get<Button>()->setGrey(points >= most);
    co_await seconds(1);
  }
  m_textInfo->setText("无限体力");
}

void UI_ModelLeveBuyPhysicalPanel::RefreshButton() {
  auto isLimited = [] { return !ModelLevelManager::instance->isPermanent(); };
  m_buttonAdd->init(ModelLevelConfig::physicPayConfigId, isLimited,
                    fillIn(m_stringAddFormat, ModelLevelConfig::physicAdd), m_stringEndlessPermanent);
  m_buttonEndless->init(
      ModelLevelConfig::endLessPayConfigId, isLimited, m_stringEndless, m_stringEndlessPermanent);
}

void UI_ModelLeveBuyPhysicalPanel::OnClickBuyPhysical() {
  ModelLevelManager& levels = *ModelLevelManager::instance;
  // What matters is the present number, not what the purchase would lead to: at 99 of 100 the full
  // physicAdd is still sold.
  if (levels.getPhysicalNumber() >= levels.getMaxPhysicalNumber())
    return GameHelper::refuse("体力已满，无需购买体力！");
  GameHelper::dealPay(ItemID::Physical, ModelLevelConfig::physicPayConfigId, kFrom,
                      {*this, &UI_ModelLeveBuyPhysicalPanel::onPoints, false}, ModelLevelConfig::physicAdd);
}

void UI_ModelLeveBuyPhysicalPanel::onPoints(bool isPaid) {
  if (!isPaid) return UIManager::instance->showAlertTip(kRefused);
  auto price = priceOf(ModelLevelConfig::physicPayConfigId);
  // Comes before the tip, so that the new count appears at once and not at the routine's next
  // turn.
  Refresh();
  UIManager::instance->showAlertTip(tipFor(*price));
  tellPlatform("体力值", ModelLevelConfig::physicAdd, *price);
}

void UI_ModelLeveBuyPhysicalPanel::OnClickBuyPermanentPhysical() {
  if (ModelLevelManager::instance->isPermanent()) return GameHelper::refuse("你已拥有无限体力,无需购买!");
  GameHelper::dealPay(
      std::make_shared<EndlessPhysical>(), DealReason::Unlock, kFrom, ModelLevelConfig::endLessPayConfigId,
      EndlessPhysical::kWithoutEnd, {*this, &UI_ModelLeveBuyPhysicalPanel::onEndless, false},
      EndlessPhysical::kChargedAs);
}

// After a failure the panel stays open for another try; after success it closes before the tip
// appears.
void UI_ModelLeveBuyPhysicalPanel::onEndless(bool isPaid) {
  if (!isPaid) return UIManager::instance->showAlertTip(kRefused);
  OnClose();
  UIManager::instance->showAlertTip("恭喜！已经购买了永久体力！");
  tellPlatform("无限体力值", 1, *priceOf(ModelLevelConfig::endLessPayConfigId));
}

void UI_ModelLeveBuyPhysicalPanel::OnClickVIP() {
  (*ModelLevelUIController::ModelLevelImpl)->ShowVIP(PayPosCustom::体力界面);
}

void UI_ModelLeveBuyPhysicalPanel::OnClose() {
  UIManager::instance->HidePanel(Name);
}
