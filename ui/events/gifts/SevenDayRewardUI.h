// The calendar of seven rewards: one for each of the first seven days on which the player comes.
#pragma once

#include "engine/base/Singleton.h"
#include "ui/shell/remote/IptvPanel.h"
#include "ui/shell/widgets/RewardItemUI.h"

struct SevenDayItem {
  static const Record description;
  int itemID = 0, Count = 0;
};

class SevenDayRewardUI final : public IptvPanel {
 public:
  static const Class description;
  static inline Singleton<SevenDayRewardUI> instance;
  static constexpr const char* Name = "SevenDayReward";

  static void Show();  // nothing happens when no reward is due

  std::vector<SevenDayItem> m_listRewards;                       // by day
  std::vector<Ref<RewardItemUI>> m_listSevenItemData;            // the cells
  Asset<Sprite> m_spriteBackground, m_spriteBackgroundLoginDay;  // of a cell, and of that of the day

  void OnClickGetReward();
  void OnClose() override;

  void onCreated() override { instance = this; }
  void onEnabled() override;

 private:
  void refreshData();
};
