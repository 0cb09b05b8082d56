/*
 * Shows the two rewards of the daily chest and gives out the one that is clicked. RefreshRewards()
 * draws the items by chance and keeps them, and the clicks give those kept items, so that the
 * player gets what he saw. The count of claims and the wait belong to the manager behind rules(),
 * which onFrame() asks for the time that is left. Each reward given is followed by a refresh.
 */
#include "ui/levelmode/gifts/Online_Reward_Panel.h"

#include "core/data/GameDataManager.h"
#include "core/items/PayConfigItem.h"
#include "core/saved/Saved.h"
#include "engine/base/Numbers.h"
#include "engine/ui/Button.h"
#include "ui/levelmode/gifts/GiveRewards.h"
#include "ui/levelmode/gifts/Online_Reward_Mananger.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/sprites/ImageUtil.h"
#include "ui/shell/tips/Refusal.h"
#include "ui/shell/widgets/Counts.h"
#include "ui/shop/pay/PayFlow.h"

const Class Online_Reward_Panel::description =
    Class::of<Online_Reward_Panel, IptvPanel>("Online_Reward_Panel")
        .FIELDS(Online_Reward_Panel, normalRewards, doubleRewards, remainTime, m_labelTips, m_objectFirstTime,
                m_objectNotFirst, m_labelDiomandNumber, m_spriteCostKind, m_take)
        .OPERATIONS(Online_Reward_Panel, OnClickNormalRewards, OnClickDoubleRewards, OnClickClose);

namespace {

constexpr int kInFrontOfMap = 100;
constexpr int kPageOfMap = -3;       // in the cell that has the level, for the logs
constexpr int kDoubleReward = 3000;  // its item
constexpr int kDiamondPack = 70;     // that money buys when there are too few
constexpr const char* kGot = "获得{0} {1}个！\n";

// Saved without a day in its key, unlike the claims, so the free double reward does not come back
// the next day.
Saved<bool> hasHadDouble{"online_first_time", Store::Scrambled};

void showLines(const std::vector<LevelDropItemUI>& lines, const ItemManager::Items& rewards) {
  for (int i = 0; i < int(lines.size()); ++i) {
    const LevelDropItemUI& line = lines[i];
    // With three lines and two rewards the third line is hidden. Rewards beyond the last line are
    // not drawn.
    line.rlContent->setActive(i < int(rewards.size()));
    if (i >= int(rewards.size())) continue;
    GameHelper::SetSpriteCustom(*line.spLogo, rewards[i]->spriteName);
    line.labNums->setText("X " + toText(rewards[i]->Count()));
  }
}

// The price belongs to the row of the table, not to the table of prices.
std::shared_ptr<PayConfigItem> priceOf(const OnlineRewardData& row) {
  auto price = std::make_shared<PayConfigItem>();
  price->priceInLess = kDiamondPack;
  // The kind of cost decides which field is filled: 10 diamonds become priceInDiamond 10. An item
  // that is neither diamond nor coin is paid as a fragment, with its id beside the number.
  if (row.costItemID == ItemID::Diamond) {
    price->priceInDiamond = row.costNumber;
  } else if (row.costItemID == ItemID::Coin) {
    price->priceInCoin = row.costNumber;
  } else {
    price->buyInFragmentId = row.costItemID;
    price->priceInFragment = row.costNumber;
  }
  return price;
}

}  // namespace

void Online_Reward_Panel::Show(Online_Reward_Mananger& manager, int depth) {
  UIManager& panels = *UIManager::instance;
  // Any negative depth means in front: with the top panel at 200 it becomes 300.
  panels.ShowPanel(Name, depth < 0 ? panels.GetTopPanelZ() + kInFrontOfMap : depth);
  // Set before the rewards are drawn, or rules() would add a manager of its own.
  instance->manager = manager;
  instance->RefreshRewards();
}

// Whoever opens the panel without a chest sees the same rewards: they belong to the day.
Online_Reward_Mananger& Online_Reward_Panel::rules() {
  // The added one is kept in the member, so later calls find it again.
  if (!manager) manager = object().add<Online_Reward_Mananger>();
  return *manager;
}

void Online_Reward_Panel::onEnabled() {
  IptvPanel::onEnabled();
  // Show() fills the panel right after this; if it was opened another way, the first frame does.
  m_isFilled = false;
}

void Online_Reward_Panel::onFrame() {
  // Without the flag, chance would choose other rewards in every frame.
  if (!m_isFilled) RefreshRewards();
  std::string time = rules().timeLeft();
  remainTime->object().setActive(!time.empty());
  m_labelTips->object().setActive(time.empty());
  remainTime->setText(time);
  m_take->setGrey(!time.empty());
}

void Online_Reward_Panel::RefreshRewards() {
  m_isFilled = true;
  const OnlineRewardData& row = rules().current();
  // The list is stored and shown in one step, so both come from the same draw.
  showLines(normalRewards, m_rewards = row.getRewards());
  showLines(doubleRewards, m_doubleRewards = row.getDoubleRewards());
  m_objectFirstTime->setActive(!hasHadDouble);
  m_objectNotFirst->setActive(hasHadDouble);
  m_labelDiomandNumber->setText(GameHelper::countText(row.costNumber));
  GameHelper::SetSpriteCustom(*m_spriteCostKind, ItemManager::instance->GetItem(row.costItemID)->spriteName);
}

void Online_Reward_Panel::OnClickNormalRewards() {
  // Checked again on the click, as the grey button is just how it looks.
  if (!rules().timeLeft().empty()) return GameHelper::refuse("时间未到，不可领取");
  // From here on current() is already the next row, but m_rewards still holds what was shown; the
  // refresh at the end replaces it.
  rules().TrueGetNormalReward();
  GameHelper::giveRewards(m_rewards, "", kGot);
  RefreshRewards();
}

void Online_Reward_Panel::OnClickDoubleRewards() {
  if (m_doubleRewards.empty()) return;  // there is nothing to pay for
  // The first time costs nothing. The mark is saved before the items are given, so the next click
  // leads to payment.
  if (!hasHadDouble) {
    hasHadDouble = true;
    return takeDouble();
  }
  // Nothing is given here: onPaid() does that once the result is known.
  GameHelper::payMoment(kDoubleReward, priceOf(rules().current()), PayPosCustom::在线奖励界面,
                        {*this, &Online_Reward_Panel::onPaid, false});
}

void Online_Reward_Panel::onPaid(bool isPaid) {
  isPaid ? takeDouble() : UIManager::instance->showAlertTip("购买失败！");
}

void Online_Reward_Panel::takeDouble() {
  // Marks the double reward but counts no claim, so on the same day the refresh stays at this row
  // and draws its groups anew.
  rules().TryeGetDoubleReward();
  GameHelper::giveRewards(m_doubleRewards, "", kGot);
  RefreshRewards();
}

void Online_Reward_Panel::OnClickClose() {
  // Takes back the page that the chest wrote when it opened the panel, so that later logs name the
  // map.
  GameDataManager::setVal(G_DataType::Game_Level, kPageOfMap);
  UIManager::instance->HidePanel(Name);
}
