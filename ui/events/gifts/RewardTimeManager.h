// Chains of rewards: each can be claimed after a wait, then the next one begins, and after the last the first again. A chain has a
// number, its version, and several buttons can show the same one.
//
//   auto reward = RewardTimeManager::instance->getRewardTimeItemByVersion(0);
//   if (RewardTimeManager::instance->isReady(0)) RewardTimeManager::instance->AddRewardTimeItemByVersion(0);
#pragma once

#include <map>

#include "core/items/ItemManager.h"
#include "core/time/Countdown.h"
#include "engine/base/Lazy.h"
#include "engine/scene/Signal.h"

// A row of the table "RewardTimeAttr": one step of a chain.
struct RewardTimeItem {
  static const Record description;

  int version = 0;
  int time = 60;                             // seconds to wait for it
  std::string stringReward = "2_500#1_500";  // items and how many of each

  ItemManager::Items rewardItems() const { return ItemManager::instance->CloneItems(stringReward, '#'); }
};

class RewardTimeManager : public Entity {
 public:
  static inline Lazy<RewardTimeManager> instance;
  RewardTimeManager() { init(); }

  void initDebug() const;

  // They throw when there is no such chain.
  const RewardTimeItem& getRewardTimeItemByVersion(int version) const;
  Countdown getCountdownByVersion(int version) const;
  bool isReady(int version) const;
  void AddRewardTimeItemByVersion(int version);  // goes on to the next step

  Signal<> changed;

  std::string path() const override { return "the timed rewards"; }

 private:
  void init();
  int step(int version) const;

  std::map<int, std::vector<RewardTimeItem>> m_chains;
};
