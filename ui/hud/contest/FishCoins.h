// The coins of a catch, on their way to the counter: they leap out of the water, and then each flies off when it likes.
#pragma once

#include "engine/scene/Object.h"

class FishCoins final : public Component {
 public:
  static const Class description;

  void fly(Vec3 from, int number);

  // Set by the layout. The original of all coins lies on the counter.
  Ref<Object> m_objectCoins, m_transformParent;
  Vec3 m_vec3RangeCoins{0};  // the box in which they appear
  float m_coinsJumpPower = 60, m_coinsJumpDuration = 0.4f;
  int m_coinsJumpNumJumpsMin = 1, m_coinsJumpNumjumpsMax = 2;
  float m_coinMoveDurationMin = 0.3f, m_coinMoveDurationMax = 0.6f, m_coinMoveDelay = 0.2f;
  float m_coinSizeMin = 0.8f, m_coinSizeMax = 1.2f;

 private:
  void flyOne(Vec3 from, bool isHeard);
  void land(const Ref<Object>& coin, bool isHeard) const;
};
