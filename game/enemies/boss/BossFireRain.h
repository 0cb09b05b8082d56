// Makes balls of fire fall on the road, to both sides of the boss.
#pragma once

#include "engine/base/Asset.h"
#include "engine/math/Math.h"
#include "engine/scene/Object.h"

struct Template;

class BossFireRain final : public Component {
 public:
  static const Class description;

  // Set by the template of the boss.
  Asset<Template> fireBall;
  float fireBallDis = 1;     // between two places
  float fireBallRange = 0;   // to each side
  float fireBallHeight = 0;  // from so high

  void Init(Vec3 middle);             // of the places
  void begin(int count, int damage);  // at different places
  void clear();
  bool isFalling() const { return !m_balls.empty(); }

 private:
  void RemoveFireBall(const Ref<Object>& ball) { std::erase(m_balls, ball); }

  std::vector<Vec3> m_places;
  std::vector<Ref<Object>> m_balls;
};
