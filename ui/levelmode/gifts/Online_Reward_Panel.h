// Shows what the daily chest has now: a reward that costs nothing, and a larger one beside it for diamonds.
#pragma once

#include "core/items/ItemManager.h"
#include "engine/base/Singleton.h"
#include "ui/hud/cards/LevelDropItemUI.h"
#include "ui/shell/remote/IptvPanel.h"

class Button;
class Online_Reward_Mananger;

class Online_Reward_Panel final : public IptvPanel {
 public:
  static const Class description;
  static inline Singleton<Online_Reward_Panel> instance;
  static constexpr const char* Name = "Online_Reward_Panel";

  static void Show(Online_Reward_Mananger& manager, int depth);  // -1: in front of all others

  std::vector<LevelDropItemUI> normalRewards, doubleRewards;
  Ref<Text> remainTime, m_labelTips;                // the time that is left, or that there is none
  Ref<Object> m_objectFirstTime, m_objectNotFirst;  // the first double reward costs nothing
  Ref<Text> m_labelDiomandNumber;
  Ref<Image> m_spriteCostKind;
  Ref<Button> m_take;

  void OnClickNormalRewards();
  void OnClickDoubleRewards();
  void OnClickClose();
  void OnClose() override { OnClickClose(); }

  void onCreated() override { instance = this; }
  void onEnabled() override;
  void onFrame() override;

 private:
  Online_Reward_Mananger& rules();
  void RefreshRewards();
  void onPaid(bool isPaid);
  void takeDouble();

  Ref<Online_Reward_Mananger> manager;            // the chest that has opened the panel
  ItemManager::Items m_rewards, m_doubleRewards;  // as they are shown: chance may choose others next time
  bool m_isFilled = false;
};
