// The chest that gives something several times a day, each time after a longer wait. The next day begins with the first gift again.
//
//   <button clicked="Chest:OnGetReward"><Online_Reward_Mananger remainTime="./Time" effect="./Glow"/></button>
#pragma once

#include "core/items/ItemManager.h"
#include "core/time/Countdown.h"
#include "engine/base/Routine.h"
#include "engine/ui/Text.h"

// A row of the table "Online_Reward_Config". Its rewards are groups of items, "2_100,1_2#3_1"; chance chooses one group.
struct OnlineRewardData {
  static const Record description;

  int index = 0;
  int time = 0;  // minutes
  std::string rewards, doubleRewards;
  int costItemID = ItemID::Diamond, costNumber = 10;  // what the double rewards cost

  ItemManager::Items getRewards() const;
  ItemManager::Items getDoubleRewards() const;
};

class Online_Reward_Mananger final : public Component {
 public:
  static const Class description;
  static constexpr const char* File_Name = "Online_Reward_Config";

  Ref<Text> remainTime;
  Ref<Object> effect;  // can be seen once the gift is ready
  std::vector<OnlineRewardData> rewardDatas;

  void OnGetReward();

  const OnlineRewardData& current() const;  // the last one again and again, when all have been claimed
  std::string timeLeft();                   // "04:59"; empty when the gift is ready
  void TrueGetNormalReward();               // the player gets the current one
  void TryeGetDoubleReward();
  bool isGetDouble() const;

  void onCreated() override;
  void onEnabled() override;

 private:
  void onGetReward2(bool isBought);
  void OnGetReward1();
  Routine show();
  void refresh();
  Countdown wait() const;
  int seconds() const { return current().time * 60; }
  int claimed() const;
  std::string keyOf(const std::string& what) const;

  std::string m_day;  // on which the chest came into sight: midnight ends no wait that the player watches
};
