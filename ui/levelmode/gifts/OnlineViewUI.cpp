/*
 * Runs the panel of the waiting chest: a timer switches it between closed and open, a click gives
 * the gift, and a package stands beside it if there is one. init() draws everything when the panel
 * is enabled and again when a table is updated. A gift and a paid purchase both end in
 * ResetTime(), which starts the next wait, tells the opener and redraws.
 */
#include "ui/levelmode/gifts/OnlineViewUI.h"

#include "core/events/GameEventDispatcher.h"
#include "core/events/TableUpdateEvent.h"
#include "core/log/OstrunLog.h"
#include "engine/ui/Button.h"
#include "services/facade/TavrinSDK.h"
#include "ui/levelmode/gifts/GiveRewards.h"
#include "ui/levelmode/gifts/OnlineManger.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/sprites/ImageUtil.h"
#include "ui/shell/tips/Refusal.h"
#include "ui/shell/widgets/UITimer.h"
#include "ui/shop/buttons/ButtonPayConfig.h"
#include "ui/shop/packages/PackageManager.h"
#include "ui/shop/packages/PackagePanels.h"
#include "ui/shop/pay/PayFlow.h"

const Class OnlineViewUI::description =
    Class::of<OnlineViewUI, IptvPanel>("OnlineViewUI")
        .FIELDS(
            OnlineViewUI, m_strGetLab, m_strCountDown, m_gifts, m_buyGifts, m_buttonUnlock, m_stringUnlock,
            m_timer, objBottomView, transTopView, m_TopViewLeftPos, m_TopViewCenter, m_closed, m_open, m_take)
        .OPERATIONS(OnlineViewUI, OnClick, OnClickBuy);

namespace {

constexpr int kPackage = UIPackageMerrow::kPackage, kInFront = 1500;

}  // namespace

void OnlineViewUI::Show(const Callback<>& callBack) {
  // Read before the panel is shown, so it is the depth of what was on top until then. From 200 the
  // chest goes to 1700.
  int depth = UIManager::instance->GetTopPanelZ();
  OstrunLog::Log("OnlineViewUI", depth);
  UIManager::instance->ShowPanel(Name, depth + kInFront);
  // Stored after ShowPanel(), since instance is set in onCreated().
  instance->m_callBack = callBack;
}

void OnlineViewUI::onEnabled() {
  IptvPanel::onEnabled();
  GameEventDispatcher::listen<TableUpdateEvent>(*this, &OnlineViewUI::init);
  init();
}

void OnlineViewUI::onDisabled() {
  IptvPanel::onDisabled();
  // Lets go of the opener's callback, so that the next opening starts without it.
  m_callBack = {};
}

void OnlineViewUI::init() {
  initTime();
  Refresh();
  CheckBottomView();
}

void OnlineViewUI::initTime() {
  OnlineManger& gifts = *OnlineManger::instance;
  m_timer->init(
      {*this, &OnlineViewUI::onSecond}, gifts.wait(), gifts.getCurOnlineTime(), TypeTimer::Minuts_Seconds);
}

void OnlineViewUI::onSecond(int left) {
  // Relies on the timer having written the bare time just before; otherwise the suffix would be
  // added again each second.
  m_timer->RefreshTime(left > 0 ? m_timer->m_textTime->text() + m_strCountDown : m_strGetLab);
  m_closed->setActive(left > 0);
  m_open->setActive(left == 0);
  // The button is grey for as long as the chest is closed: at 1 second left still, at 0 no longer.
  m_take->setGrey(left > 0);
}

void OnlineViewUI::Refresh() {
  RewardItemUI::showRow(m_gifts, OnlineManger::instance->current()->gifts(), "x{0}");
}

// The players of network operators are offered no package.
void OnlineViewUI::CheckBottomView() {
  // Operators' players and a missing package end alike, in a null: the lower view is hidden, the
  // chest stands in the centre and the rest is skipped.
  auto package = TavrinSDK::isOperators() ? nullptr : PackageManager::instance->getPackage(kPackage);
  objBottomView->setActive(package != nullptr);
  transTopView->setLocalPosition(package ? m_TopViewLeftPos : m_TopViewCenter);
  if (!package) return;
  RewardItemUI::showRow(
      m_buyGifts, GameHelper::rewardsOf(package->getGiftItemID(), package->getGiftItemCount()), "x{0}");
  m_buttonUnlock->init(
      package->getPayConfigIDUnlock(), [] { return true; }, m_stringUnlock, m_stringUnlock,
      TypeButtonPay::Unlock);
}

void OnlineViewUI::OnClick() {
  OnlineManger& gifts = *OnlineManger::instance;
  // Asks the countdown itself and does not rely on the grey button.
  if (!gifts.isReady()) return GameHelper::refuse("宝箱冷却中，请耐心等候");
  // Has to come before ResetTime(), which takes the length of the new wait from the gift that is
  // then current.
  gifts.current()->dealGift();
  ResetTime();
}

void OnlineViewUI::OnClickBuy() {
  GameHelper::dealPay(PackageManager::instance->getPackage(kPackage), DealReason::Unlock,
                      PayPosCustom::在线奖励界面, {*this, &OnlineViewUI::onBought, false});
}

void OnlineViewUI::onBought(bool isPaid) {
  // An unpaid purchase changes nothing. A paid one restarts the wait without calling dealGift()
  // here.
  if (isPaid) ResetTime();
}

void OnlineViewUI::ResetTime() {
  OnlineManger::instance->restart();
  m_callBack();
  // The timer was given the length of the old wait, so it is set up again with the new one.
  initTime();
  Refresh();
}

void OnlineViewUI::OnClose() {
  UIManager::instance->HidePanel(Name);
}
