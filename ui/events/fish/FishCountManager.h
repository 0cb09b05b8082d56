// When a shoal of fish comes in a contest, as its scene says.
#pragma once

#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"

class FishCountManager final : public Component {
 public:
  static const Class description;
  static inline Singleton<FishCountManager> instance;

  static bool game_isShoalOfFish();  // each question is for the next moment

  std::vector<int> m_fishCount;  // the questions that are answered with yes, from 1 on

  void onCreated() override { instance = this; }
};
