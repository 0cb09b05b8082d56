// A blow that does not stop an enemy still rocks it: its figure leans away from the hero and comes back.
#pragma once

#include "engine/scene/Object.h"

class EnemyRecoil {
 public:
  void find(const Ref<Object>& figure);  // may be none
  void start(float direction);           // along its own forward axis: -1 when it is hit from the front
  void stop();
  void step(float seconds);

 private:
  void show(float strength);

  Ref<Object> m_figure;
  Vec3 m_place{0};
  Quat m_rotation;
  float m_direction = 0;
  float m_time = 0;  // seconds that are left
};
