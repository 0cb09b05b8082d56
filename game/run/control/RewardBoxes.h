// The two boxes that fall at the end of a level. Blows open them, and so does a finger.
#pragma once

#include <array>

#include "engine/base/Ref.h"
#include "engine/base/Routine.h"

class GameLevelReward;
class LevelModelManager;
class Object;
struct PlayerAttackData;

class RewardBoxes {
 public:
  void fall();
  Routine untilEmpty(Ref<LevelModelManager> level);
  void strike(const PlayerAttackData& blow);
  void openTouched();  // by a finger
  void beginBlow();    // a new one may hit them again
  void remove();

 private:
  static Ref<GameLevelReward> show(const Ref<Object>& box, bool needPush);

  std::array<Ref<GameLevelReward>, 2> m_boxes;  // a gold one and one of copper; either may be missing
};
