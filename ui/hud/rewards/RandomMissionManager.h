// One task at a time: to come so far in a run. The first one gives a pet. So far no kind of run sets tasks.
#pragma once

#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"

enum class RandomMissionType { None, Pipkin, TresureBox, CoinBag, PropItem, PlayerRank };

class RandomMissionManager final : public Component {
 public:
  static const Class description;
  static inline Singleton<RandomMissionManager> instance;

  RandomMissionType curMissionType = RandomMissionType::None;
  int targetDistance = 0;
  int pipkinDistance = 3000;

  void Initialize();  // a new run
  void GetRandomMission();
  void UpdateDistance(float distance);
  void CompleteMission();
  bool IsCompletedPipkin() const;  // the player has the pet

  void onCreated() override;
};
