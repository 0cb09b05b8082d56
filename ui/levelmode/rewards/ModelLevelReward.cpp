/*
 * Turns each row's reward text into items and remembers by LevelID whether they were claimed. The
 * manager sets init() as the parse step before it loads the table, so that the rows come with
 * listItem filled.
 */
#include "ui/levelmode/rewards/ModelLevelReward.h"

#include "engine/base/Numbers.h"
#include "ui/levelmode/gifts/GiveRewards.h"
#include "ui/levelmode/levels/ModelLevelUtil.h"

const Record ModelLevelReward::description =
    Record::of<ModelLevelReward>("ModelLevelReward").FIELDS(ModelLevelReward, LevelID, RewardItem);

void ModelLevelReward::init() {
  listItem.clear();
  for (const auto& group : ModelLevelUtil::ChangeStringToItemListArray(RewardItem))
    listItem.insert(listItem.end(), group.begin(), group.end());
}

Saved<int> ModelLevelReward::isGet() const {
  return {"Model_level_Reward__" + toText(LevelID), Store::Scrambled};
}

void ModelLevelReward::getReward() {
  // Marked before giving, so that a button which refreshes on the changed item counts already
  // finds the reward claimed.
  isGet() = 1;
  GameHelper::giveRewards(listItem);
}

ModelLevelRewardManage::ModelLevelRewardManage() {
  m_dictRewards.parse = [](ModelLevelReward& reward) { reward.init(); };
  m_dictRewards.load();
}

std::shared_ptr<ModelLevelReward> ModelLevelRewardManage::getRewardByLevel(int level) const {
  // The first row that reaches the level wins, which relies on ascending rows: with rows for 5 and
  // 10, level 6 gets that of 10.
  for (const auto& reward : m_dictRewards.rows())
    if (reward->LevelID >= level) return reward;
  return nullptr;
}
