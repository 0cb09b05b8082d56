#include "ui/levelmode/rewards/ModelLevelReward.h"

#include "engine/base/Numbers.h"
#include "ui/levelmode/levels/ModelLevelUtil.h"
#include "ui/shell/panels/UIManager.h"

const Record ModelLevelReward::description =
    Record::of<ModelLevelReward>("ModelLevelReward")
        .field("LevelID", &ModelLevelReward::LevelID)
        .field("RewardItem", &ModelLevelReward::RewardItem);

void ModelLevelReward::init() {
  listItem.clear();
  for (const auto& group : ModelLevelUtil::ChangeStringToItemListArray(RewardItem))
    listItem.insert(listItem.end(), group.begin(), group.end());
}

Saved<int> ModelLevelReward::isGet() const {
  return {"Model_level_Reward__" + toText(LevelID), Store::Scrambled};
}

void ModelLevelReward::getReward() {
  isGet() = 1;
  std::string tip = "恭喜您获得:";
  for (const auto& item : listItem) {
    ItemManager::instance->AddItem(item->itemId, item->Count());
    tip += item->name + "X" + toText(item->Count()) + "\n";
  }
  UIManager::instance->showAlertTip(tip);
}

ModelLevelRewardManage::ModelLevelRewardManage() {
  m_dictRewards.parse = [](ModelLevelReward& reward) { reward.init(); };
  m_dictRewards.load();
}

std::shared_ptr<ModelLevelReward> ModelLevelRewardManage::getRewardByLevel(int level) const {
  for (const auto& reward : m_dictRewards.rows())
    if (reward->LevelID >= level) return reward;
  return nullptr;
}
