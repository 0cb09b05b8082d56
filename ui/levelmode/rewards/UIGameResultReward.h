// What a level has brought: the rewards of its stars, what it dropped, a way to a lucky reward, and what VIPs get beside them.
// A chest on the result opens it, once after each victory: VIPs could claim their reward each time.
#pragma once

#include "engine/base/Routine.h"
#include "engine/base/Singleton.h"
#include "ui/levelmode/levels/LevelRecords.h"
#include "ui/shell/remote/IptvPanel.h"
#include "ui/shell/widgets/Counts.h"

class ButtonPayConfig;
class RewardItemUI;
class Text;
class TweenAnimation;
class UIProgress;
struct ItemCountChangeEvent;

class UIGameResultReward final : public IptvPanel {
 public:
  static const Class description;
  static constexpr const char* c_name = "UIGameResultReward";
  using Items = ItemManager::Items;
  using Cells = std::vector<Ref<RewardItemUI>>;

  // The way to the lucky reward goes on `from` one place `to` another.
  static void Show(const GameOverMessage& message, const Items& dropList, const Items& luckyList, int from,
                   int to);

  void init(const GameOverMessage& message, const Items& dropList, const Items& luckyList, int from, int to);
  void Refresh();
  void OnClickVIP();
  void OnClose() override;

  // Set by the layout, which has the first cell of each row.
  Cells m_listRewardItem0, m_listRewardItem1, m_listRewardItem2, m_listRewardDropProbality, m_listRewardLucky,
      m_listRewardVIP;
  std::string m_stringRewardFormat = GameHelper::kCountFormat;
  float m_intervalX = 0;  // from cell to cell
  Ref<Object> m_objectLuckyReward;
  std::vector<Ref<TweenAnimation>> m_listAnimatorReceived;  // a mark for each star
  Ref<UIProgress> m_progressLucky;
  Ref<Text> m_textSlider, m_textVIP;
  Ref<ButtonPayConfig> m_buttonVIP;
  std::string m_stringReceive, m_stringUpgrade, m_stringReceived;  // claim, buy the level, claimed already
  float m_FTimeProgress = 1;                                       // seconds
  Ref<Object> m_model;                                             // the treasure

  void onCreated() override { instance = this; }

 private:
  static inline Singleton<UIGameResultReward> instance;

  void RefreshReward();
  Routine RefreshSlider();
  Routine RefreshAnimation();
  void RefreshLuckyReward();
  void RefreshSliderReward(int value);
  void RefreshVIP();
  void onCountChanged(const ItemCountChangeEvent& event);
  void callback_vipReward();

  GameOverMessage m_message;
  Items m_listDropItem, m_listItemLucky;
  int m_ISliderFrom = 0, m_ISliderTo = 0;
  int m_VIPLevelGet = 0;  // whose reward is shown; 0 until the player is a VIP
  int m_soldLevel = 0;    // of VIP, which brings its reward with it; 0 for none
};
