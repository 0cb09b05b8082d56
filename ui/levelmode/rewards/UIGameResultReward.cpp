/*
 * Shows the rewards of a finished level and lets VIPs claim theirs or buy the next VIP level.
 * Show() opens the panel and init() copies the result into it, resets what an earlier showing
 * left, and draws the rows. The lucky bar then runs on its own as a routine and ends either with
 * the stars' marks or with the chest. The VIP part is driven by m_VIPLevelGet and m_soldLevel,
 * which clicks and changes of the VIP item move on.
 */
#include "ui/levelmode/rewards/UIGameResultReward.h"

#include "core/events/GameEventDispatcher.h"
#include "core/events/ItemEvents.h"
#include "engine/animation/Motion.h"
#include "engine/animation/TweenAnimation.h"
#include "engine/ui/Text.h"
#include "services/payment/Charge.h"
#include "services/payment/PaymentManager.h"
#include "ui/hud/rewards/LuckyMananger.h"
#include "ui/levelmode/ModelLevelInterface.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/widgets/RewardItemUI.h"
#include "ui/shell/widgets/UIProgress.h"
#include "ui/shop/buttons/ButtonPayConfig.h"
#include "ui/shop/pay/PayFlow.h"
#include "ui/shop/vip/VIPManager.h"

const Class UIGameResultReward::description =
    Class::of<UIGameResultReward, IptvPanel>("UIGameResultReward")
        .FIELDS(
            UIGameResultReward, m_listRewardItem0, m_listRewardItem1, m_listRewardItem2,
            m_listRewardDropProbality, m_listRewardLucky, m_listRewardVIP, m_stringRewardFormat, m_intervalX,
            m_objectLuckyReward, m_listAnimatorReceived, m_progressLucky, m_textSlider, m_textVIP,
            m_buttonVIP, m_stringReceive, m_stringUpgrade, m_stringReceived, m_FTimeProgress, m_model)
        .operation("OnClickVIP", &UIGameResultReward::OnClickVIP);

// --- opening and closing

void UIGameResultReward::Show(const GameOverMessage& message, const Items& dropList, const Items& luckyList,
                              int from, int to) {
  UIManager::instance->ShowPanel(c_name);
  instance->init(message, dropList, luckyList, from, to);
}

void UIGameResultReward::init(const GameOverMessage& message, const Items& dropList, const Items& luckyList,
                              int from, int to) {
  m_message = message;
  m_listDropItem = dropList;
  m_listItemLucky = luckyList;
  m_ISliderFrom = from;
  m_ISliderTo = to;
  // With 0 here, RefreshVIP() starts from the player's present VIP level, and no purchase of an
  // earlier showing is still awaited.
  m_VIPLevelGet = m_soldLevel = 0;
  GameEventDispatcher::listen<ItemCountChangeEvent>(*this, &UIGameResultReward::onCountChanged);
  // Has to be set before Refresh(), because RefreshSliderReward() takes the remainder by it.
  m_progressLucky->maxValue = LuckyMananger::kFull;
  // An earlier showing may have left the chest and the lucky reward visible; the bar comes back
  // only if RefreshSlider() finds a reward.
  for (const Ref<Object>& hidden :
       {m_model, m_objectLuckyReward, Ref<Object>(*m_progressLucky->object().parent())})
    hidden->setActive(false);
  for (const auto& mark : m_listAnimatorReceived) mark->object().setActive(false);
  Refresh();
}

void UIGameResultReward::OnClose() {
  UIManager::instance->HidePanel(c_name);
  std::string tip = "恭喜您获得: ";
  // The tip names only the dropped and the lucky items, and this method adds nothing to the
  // player's items.
  for (const Items* items : {&m_listDropItem, &m_listItemLucky})
    for (const auto& item : *items) tip += item->name + "X" + toText(item->Count()) + "\n";
  UIManager::instance->showAlertTip(tip);
}

// --- the rows

void UIGameResultReward::Refresh() {
  RewardItemUI::showRow(m_listRewardDropProbality, m_listDropItem, m_stringRewardFormat, m_intervalX);
  RefreshReward();
  RefreshSlider();
  RefreshVIP();
}

void UIGameResultReward::RefreshReward() {
  Cells* rows[] = {&m_listRewardItem0, &m_listRewardItem1, &m_listRewardItem2};
  // Stops at the shorter of the two, so a level with fewer star rewards than rows leaves the other
  // rows untouched.
  for (std::size_t star = 0; star < std::size(rows) && star < m_message.Star_Reward.size(); ++star)
    RewardItemUI::showRow(*rows[star], m_message.Star_Reward[star], m_stringRewardFormat, m_intervalX);
}

// --- the way to the lucky reward

// It begins anew each time it is full. The last time a chest opens.
Routine UIGameResultReward::RefreshSlider() {
  Object& bar = *m_progressLucky->object().parent();
  bool hasReward = LuckyMananger::instance->getCurLuckyReward() || !m_listItemLucky.empty();
  bar.setActive(hasReward);
  RefreshSliderReward(m_ISliderFrom);
  if (!hasReward) {
    RefreshAnimation();
    co_return;
  }
  co_await Motion::value(*this, float(m_ISliderFrom), float(m_ISliderTo), m_FTimeProgress,
                         [this](float value) { RefreshSliderReward(int(value)); });
  // Compares the full way, not the remainder that the bar shows: were the maximum 20, going from 8
  // to 21 would show 8 to 19, then 0 and 1, and open the chest.
  if (m_ISliderTo < m_progressLucky->maxValue) {
    RefreshAnimation();
    co_return;
  }
  bar.setActive(false);
  m_model->setActive(true);
  (*ModelLevelUIController::ModelLevelImpl)
      ->treasureOpen(*m_model, {*this, &UIGameResultReward::RefreshLuckyReward}, false, false);
}

void UIGameResultReward::RefreshSliderReward(int value) {
  // A full bar reads as 0, since the remainder of the maximum by itself is 0.
  m_progressLucky->init(value % m_progressLucky->maxValue);
  m_textSlider->setText(toText(m_progressLucky->value()) + "/" + toText(m_progressLucky->maxValue));
}

void UIGameResultReward::RefreshLuckyReward() {
  m_objectLuckyReward->setActive(true);
  for (std::size_t i = 0; i < m_listRewardLucky.size(); ++i) {
    // The cells are those of the layout: spare ones are hidden, and items beyond the last cell are
    // not shown.
    bool isThere = i < m_listItemLucky.size();
    m_listRewardLucky[i]->object().setActive(isThere);
    if (isThere) m_listRewardLucky[i]->init(*m_listItemLucky[i], m_stringRewardFormat, false, nullptr);
  }
}

// The stars' marks, one after the other.
Routine UIGameResultReward::RefreshAnimation() {
  // The better of this result and the best one counts, so a replay with one star after a best of
  // three still marks three. There must be a mark for each, or at() throws.
  for (int i = 0; i < std::max(m_message.starNumber, m_message.bestStarNum); ++i) {
    m_listAnimatorReceived.at(i)->object().setActive(true);
    m_listAnimatorReceived[i]->restart();
    // The first mark sets the pace for all of them.
    co_await seconds(m_listAnimatorReceived[0]->delay + m_listAnimatorReceived[0]->duration);
  }
}

// --- what VIPs get

void UIGameResultReward::RefreshVIP() {
  const VIPManager& vip = *VIPManager::instance;
  // Stays 0 for a player without VIP, who then sees the row of level 1. Once positive it is kept,
  // so a later change of the VIP level does not replace the level on show.
  if (m_VIPLevelGet < 1) m_VIPLevelGet = vip.getVipLevel();
  int level = m_VIPLevelGet, most = vip.getMaxLevel();
  auto row = vip.getMessage(std::clamp(level, 1, std::max(most, 1)));
  if (!row) return m_buttonVIP->object().setActive(false);
  // A VIP of level 2 out of 5 can first claim level 2. After that m_VIPLevelGet is 3, which he has
  // not reached, so the button offers level 3 for sale.
  bool isClaimable = level > 0 && vip.getVipLevel() >= level, isDone = !isClaimable && level >= most;
  m_textVIP->setText(row->vipName);
  m_buttonVIP->init(
      isClaimable ? -1 : row->getPayConfigIDUnlock(), [isDone] { return !isDone; },
      isClaimable ? m_stringReceive : m_stringUpgrade, m_stringReceived);
  focusOn(isClaimable ? m_buttonVIP->object() : buttonList.back()->object());  // not on what costs money
  RewardItemUI::showRow(m_listRewardVIP, m_message.Full_Message->getVIPRewardByVIPLevel(std::max(level, 1)),
                        m_stringRewardFormat, m_intervalX);
}

// A payment may have been answered late. Nobody pays for that level again.
void UIGameResultReward::onCountChanged(const ItemCountChangeEvent& event) {
  if (event.itemId != ItemID::VIP) return;
  // The purchase carried the level's reward with it, so the panel moves past that level without
  // offering a claim. When level 3 was sold and is reached, m_VIPLevelGet becomes 4 and
  // m_soldLevel 0.
  if (m_soldLevel > 0 && VIPManager::instance->getVipLevel() >= m_soldLevel)
    m_VIPLevelGet = std::exchange(m_soldLevel, 0) + 1;
  RefreshVIP();
}

void UIGameResultReward::OnClickVIP() {
  const VIPManager& vip = *VIPManager::instance;
  // A claim goes before a purchase, so a level that the player already has is never sold to him
  // here.
  if (m_VIPLevelGet > 0 && vip.getVipLevel() >= m_VIPLevelGet) return callback_vipReward();
  if (m_VIPLevelGet >= vip.getMaxLevel()) return;
  int level = std::max(m_VIPLevelGet, 1);
  // While another payment is open, this one does not begin, and that one brings no reward.
  if (PaymentManager::instance->CheckCanPay()) m_soldLevel = level;
  GameHelper::dealPay(vip.getMessage(level), DealReason::Unlock, PayPosCustom::关卡结算界面, {},
                      m_message.Full_Message->getVIPRewardByVIPLevel(level));
}

void UIGameResultReward::callback_vipReward() {
  // The player's present level decides, which can be above the one on show if it rose meanwhile.
  m_VIPLevelGet = VIPManager::instance->getVipLevel();
  for (const auto& item : m_message.Full_Message->getVIPRewardByVIPLevel(m_VIPLevelGet))
    Charge::give(item->itemId, item->Count());
  // Moves past the claimed level, so the next click cannot give the same reward again. The redraw
  // is needed because onCountChanged() ignores items other than VIP.
  ++m_VIPLevelGet;
  RefreshVIP();
}
