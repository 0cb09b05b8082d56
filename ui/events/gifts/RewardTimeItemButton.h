// Shows the present reward of a chain with the wait for it, and gives it to the player.
//
//   <copy of="UI/Widgets/TimedReward" position="-500 -200"><at path="." m_version="1"/></copy>
#pragma once

#include "engine/animation/TweenAnimation.h"
#include "ui/shell/widgets/RewardItemUI.h"

class Slider;
class UITimer;
struct RewardTimeItem;

class RewardTimeItemButton final : public Component {
 public:
  static const Class description;

  Ref<UITimer> m_timer;
  Ref<Slider> m_slider;  // fills while the player waits
  int m_version = 0;     // the chain
  std::vector<Ref<RewardItemUI>> m_listReward;
  Ref<Object> m_rewardButton;              // grey if there was a wait when the reward was first shown
  std::vector<Ref<Object>> m_listNotShow;  // can be seen once the reward is there
  Ref<TweenAnimation> m_tweenAnimation;    // plays for each new reward
  int m_payPos = 0;                        // from where packages are bought: a `PayPosCustom`

  void init(const RewardTimeItem& reward);  // shows the chain of this row
  void OnClickGetReward();

  // Packages that may stand beside the reward.
  void OnClickPackageCompanion();
  void OnClickPackageRole();
  void OnClickPackagePet();
  void OnClickActivity();  // one of them that the player lacks

  void onEnabled() override;
  void onDisabled() override;

 private:
  void Refresh();
  void RefreshTime();
  void RefreshRewardButton();
  void RefreshReward();
  void RefreshNotShow(bool show);
  void onSecond(int left);
};
