// Shows the gift for a level, and gives it to the player when he is there.
//
//   button->init(ModelLevelRewardManage::instance->getRewardByLevel(level), level);
#pragma once

#include "engine/animation/TweenAnimation.h"
#include "ui/levelmode/rewards/ModelLevelReward.h"

class RewardItemUI;
class Text;

class ModelLevelRewardButton final : public Component {
 public:
  static const Class description;

  // Set by the layout.
  Ref<Object> m_objectButton;  // grey while there is nothing to claim
  Ref<Text> m_textButton;
  std::string m_stringGet, m_stringGetNot;      // its words once it was claimed, and before
  std::vector<Ref<RewardItemUI>> m_listReward;  // the layout has the first one
  float m_FOffset = 0;                          // from one to the next
  Ref<TweenAnimation> m_tweenAnimation;         // may be missing

  void init(std::shared_ptr<ModelLevelReward> reward, int level);
  void Refresh();
  void OnClickGet();

  void onEnabled() override;

 private:
  bool m_isGet() const { return m_reward->LevelID == m_level; }  // the player is there
  void onCountChanged();

  std::shared_ptr<ModelLevelReward> m_reward;
  int m_level = 0;
};
