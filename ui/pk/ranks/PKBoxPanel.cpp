/*
 * Shows the player's next box and hands out its coins and diamonds when he confirms. CurrentBoxNum
 * names that box both for the display and for the claim, and the claim moves it on by one. The
 * button then stays locked until the panel is enabled again, so each showing opens one box at
 * most.
 */
#include "ui/pk/ranks/PKBoxPanel.h"

#include "core/items/ItemManager.h"
#include "engine/base/Numbers.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "services/logs/LogSender.h"
#include "ui/audio/MusicManager.h"
#include "ui/pk/lobby/PKGameMainPanel.h"
#include "ui/pk/ranks/ChallengeManager.h"
#include "ui/pk/ranks/PKBoxManager.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/sprites/ImageUtil.h"
#include "ui/shell/tips/Refusal.h"
#include "ui/shell/widgets/Cells.h"
#include "ui/shell/widgets/RewardItemUI.h"

const Class PKBoxPanel::description =
    Class::of<PKBoxPanel, IptvPanel>("PKBoxPanel")
        .FIELDS(PKBoxPanel, m_box, m_name, m_rewards, m_desc, m_confirm, m_caption)
        .operation("OnConfirmClick", &PKBoxPanel::OnConfirmClick);

namespace {

bool isReached() {
  // With box 3 next, a MaxBoxNum of 3 is enough and 2 is not.
  return ChallengeManager::CurrentBoxNum <= ChallengeManager::MaxBoxNum;
}

std::string rewardText(int coins, int diamonds) {
  std::string text = "恭喜您获得段位奖励:";
  if (coins > 0) text += toText(coins) + "金币";
  if (coins > 0 && diamonds > 0) text += "和";
  if (diamonds > 0) text += toText(diamonds) + "钻石";
  return text + "！";
}

}  // namespace

void PKBoxPanel::onEnabled() {
  IptvPanel::onEnabled();
  m_confirm->setInteractable(true);
  // Grey is only a look here: the button still takes a press, which OnConfirmClick answers with
  // the reason.
  m_confirm->setGrey(!isReached());
  m_caption->setText("领取");
  ShowNum(ChallengeManager::CurrentBoxNum);
}

void PKBoxPanel::ShowNum(int num) {
  auto box = PKBoxManager::instance->GetPKBoxByID(num);
  // After the last box no row has this number, and the panel keeps what it showed before.
  if (!box) return;
  ImageUtil::SetSprite(*m_box, box->BoxCloseIconName);
  m_name->setText(box->BoxName);
  std::vector<std::pair<int, int>> rewards{
      {ItemID::Coin, box->RewardCoinsCount}, {ItemID::Diamond, box->RewardDiamondCount}};
  // Empty rewards go before the cells are filled, so a box with diamonds alone shows them in the
  // first cell.
  std::erase_if(rewards, [](const auto& reward) { return reward.second <= 0; });
  showCells(m_rewards, int(rewards.size()));
  for (std::size_t i = 0; i < rewards.size(); ++i)
    m_rewards[i]->init(rewards[i].first, rewards[i].second, "x{0}", false);
  m_desc->setText(box->BoxDesc);
}

void PKBoxPanel::OnConfirmClick() {
  auto box = PKBoxManager::instance->GetPKBoxByID(ChallengeManager::CurrentBoxNum);
  // The lock matters because the number has moved on after a claim: a second press would otherwise
  // open the following box.
  if (!box || !m_confirm->isInteractable()) return;
  if (!isReached()) return GameHelper::refuse("还未达到相应的段位");
  GameHelper::sendLogButton("PK赛主界面", "宝箱按钮", "");
  // The box is already held, so its rewards can still be read after the number has moved on.
  ChallengeManager::CurrentBoxNum = ChallengeManager::CurrentBoxNum + 1;
  int coins = box->RewardCoinsCount, diamonds = box->RewardDiamondCount;
  if (coins > 0) ItemManager::instance->AddItem(ItemID::Coin, coins);
  if (diamonds > 0) ItemManager::instance->AddItem(ItemID::Diamond, diamonds);
  if (coins > 0 || diamonds > 0) UIManager::instance->showAlertTip(rewardText(coins, diamonds));
  MusicManager::PlayGetReward();
  m_confirm->setInteractable(false);
  m_caption->setText("已领取");
  ImageUtil::SetSprite(*m_box, box->BoxOpenIconName);
  // The main panel need not exist at this moment.
  if (PKGameMainPanel::s_instance) PKGameMainPanel::s_instance->showOpenBox(*box);
}

void PKBoxPanel::OnClose() {
  UIManager::instance->HidePanel(Name);
}
