/*
 * Shows one VIP level and lets a single button either sell it or hand out its daily gifts. init()
 * picks the level and Refresh() draws it; the button's meaning follows from whether the player
 * owns that level and has claimed today. A successful payment runs straight into the claim, and
 * the claim ends in init(), which moves the panel on to whatever comes next. The chosen level, its
 * table row and the place of payment are shared by these steps.
 */
#include "ui/shop/vip/UIVIP.h"

#include "core/events/GameEventDispatcher.h"
#include "core/events/TableUpdateEvent.h"
#include "core/time/SteadyTime.h"
#include "engine/base/Format.h"
#include "engine/base/Random.h"
#include "engine/base/Routine.h"
#include "engine/ui/Button.h"
#include "services/payment/Charge.h"
#include "ui/figures/UIModelHelper.h"
#include "ui/gear/bonuses/AdditionManager.h"
#include "ui/menu/SelectModelUI.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/tips/Refusal.h"
#include "ui/shell/widgets/Counts.h"
#include "ui/shell/widgets/RewardItemUI.h"
#include "ui/shell/widgets/UITimer.h"
#include "ui/shop/buttons/ButtonPayConfig.h"
#include "ui/shop/pay/PayFlow.h"
#include "ui/shop/vip/VIPManager.h"

const Class UIVIP::description =
    Class::of<UIVIP, IptvPanel>("UIVIP")
        .FIELDS(
            UIVIP, m_model, m_labelVIPName, m_labelAddtion, m_textVIPTips, m_listDailyRewards, m_buttonOne,
            m_stringUnlock, m_stringUpgrade, m_stringGet, m_stringGetNot, m_stringVIPFormat, m_timer)
        .operation("OnClickButtonOne", &UIVIP::OnClickButtonOne);

namespace {

constexpr int kAbove = 500;
constexpr float kAfterPurchase = 1.6f;  // seconds; the purchase has a tip of its own
constexpr int kHour = 60 * 60;

// The panel may be closed by then. The routine belongs to its first parameter.
Routine tellOfGifts(Ref<UIManager> panels, std::string message, float delay) {
  // The message is a parameter by value, so it outlives the caller during the wait. A claim by the
  // button passes 0 and does not wait.
  if (delay > 0) co_await seconds(delay);
  panels->showAlertTip(message);
}

}  // namespace

// The place of payment is set after ShowPanel(), because onEnabled() puts the default one there
// through init().
void UIVIP::Show(PayPosCustom payPos) {
  UIManager::instance->ShowPanel(c_name, UIManager::instance->GetTopPanelZ() + kAbove);
  s_instance->m_payPos = payPos;
}

// Buttons that only know its name open it, too.
void UIVIP::onEnabled() {
  IptvPanel::onEnabled();
  GameEventDispatcher::listen<TableUpdateEvent>(*this, &UIVIP::onTableUpdate);
  GameEventDispatcher::listen<ItemCountChangeEvent>(*this, &UIVIP::onCountChanged);
  // The effect is off while this panel is open; onDisabled() turns it on again, so the two calls
  // must stay paired.
  SelectModelUI::ShowEffect(false);
  init(PayPosCustom::VIP界面, -1);
}

void UIVIP::onDisabled() {
  IptvPanel::onDisabled();
  SelectModelUI::ShowEffect(true);
}

void UIVIP::OnClose() {
  UIManager::instance->HidePanel(c_name);
  m_model->init(nullptr, false, false);
}

// A level of 0 or more is taken as given; otherwise the player's state decides. With 3 levels,
// owning 2 shows 2 until today's gifts are claimed and 3 afterwards. Owning none shows 1, and
// owning 3 stays at 3 since nothing follows.
void UIVIP::init(PayPosCustom payPos, int level) {
  const VIPManager& vip = *VIPManager::instance;
  int own = vip.getVipLevel();
  bool isDone = own > 0 && vip.isTodayHasCollected(own) && vip.hasNextLevel();
  m_payPos = payPos;
  m_level = level >= 0 ? level : isDone ? own + 1 : std::max(own, 1);
  // Needs m_level, and so does isOwned() below; both must come after the choice of level.
  Refresh();
  bool isClaimable = isOwned() && !vip.isTodayHasCollected(m_level);
  focusOn(isClaimable ? m_buttonOne->object() : buttonList.back()->object());  // not on what costs money
}

bool UIVIP::isOwned() const {
  return VIPManager::instance->getVipLevel() >= m_level;
}

// --- what is seen

void UIVIP::Refresh() {
  m_vipMessage = VIPManager::instance->getMessage(m_level);
  // A level without a row leaves the earlier picture standing, and the null row makes a press do
  // nothing.
  if (!m_vipMessage) return;
  m_model->init(m_vipMessage->bindItemId, false);
  m_labelVIPName->setText(m_vipMessage->vipName);
  m_textVIPTips->setText(fillIn(m_stringVIPFormat, m_vipMessage->vipName));
  std::string bonus = AdditionManager::instance->GetAddition(m_vipMessage->additionId)->desc;
  // Changes a copy of the text, so the commas in the shared table row stay. Each part of the bonus
  // gets its own line.
  std::ranges::replace(bonus, ',', '\n');
  m_labelAddtion->setText(bonus);
  RewardItemUI::showRow(m_listDailyRewards, m_vipMessage->getRewards(), GameHelper::kCountFormat);
  RefreshButton();
  RefreshTimer();
}

// An owned level has no price, hence -1, and offers its gifts. A level not owned is sold, as an
// upgrade if the player is a VIP already. Only an owned level that was claimed today blocks the
// press.
void UIVIP::RefreshButton() {
  const VIPManager& vip = *VIPManager::instance;
  bool canPress = !isOwned() || !vip.isTodayHasCollected(m_level);
  m_buttonOne->init(
      isOwned() ? -1 : m_vipMessage->getPayConfigIDUnlock(), [canPress] { return canPress; },
      isOwned()     ? m_stringGet
      : vip.isVip() ? m_stringUpgrade
                    : m_stringUnlock,
      m_stringGetNot);
  m_buttonOne->object().get<Button>()->setInteractable(canPress);
}

// It only shows a time, and begins anew when that is over.
void UIVIP::RefreshTimer() {
  // The end is a random number of whole hours ahead and has no tie to the change of day that
  // renews the gifts.
  m_timer->init({*this, &UIVIP::RefreshTimer}, {}, steadyNow().plusSeconds(Random::range(5, 8) * kHour),
                TypeTimer::Hours_Minuts_Seconds, false);
}

// Stays on the level being viewed if the new table still has it; otherwise init() chooses again.
void UIVIP::onTableUpdate() {
  init(m_payPos, VIPManager::instance->getMessage(m_level) ? m_level : -1);
}

// A level may come from elsewhere: an order that was paid long ago.
void UIVIP::onCountChanged(const ItemCountChangeEvent& event) {
  if (event.itemId == ItemID::VIP) RefreshButton();
}

// --- the press

void UIVIP::OnClickButtonOne() {
  if (!m_vipMessage) return;
  if (isOwned()) return getDailyRewards(0);
  GameHelper::dealPay(m_vipMessage, DealReason::Unlock, m_payPos, {*this, &UIVIP::bought, false});
}

// The gifts are given at once; only the tip about them waits.
void UIVIP::bought(bool isPaid) {
  if (isPaid) getDailyRewards(kAfterPurchase);
}

void UIVIP::getDailyRewards(float delay) {
  VIPManager& vip = *VIPManager::instance;
  if (vip.isTodayHasCollected(m_level)) return GameHelper::refuse("今日奖励已领取!");
  // Marked before anything is given, so whatever is redrawn while the items arrive already finds
  // the gifts taken.
  vip.setTodayHasCollected(m_level, true);
  std::string message;
  for (const auto& reward : m_vipMessage->getRewards()) {
    Charge::give(reward->itemId, reward->Count());
    message += reward->name + "X" + toText(reward->Count()) + "\n";
  }
  tellOfGifts(*UIManager::instance, message, delay);
  // Comes last because it may replace m_level and m_vipMessage, which the loop above still reads.
  init(m_payPos, -1);
}
