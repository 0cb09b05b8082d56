// The size of an enemy's model, which grows and shrinks smoothly.
#pragma once

#include "engine/scene/Object.h"

class EnemySize {
 public:
  void find(const Ref<Object>& model);  // may be none
  void reset();                         // to the size that it had in the template

  void setTarget(float scale);
  // So many seconds pass. Growing takes `growTime` seconds, shrinking goes at `shrinkSpeed`.
  void step(float seconds, float growTime, float shrinkSpeed);

 private:
  Ref<Object> m_model;
  float m_first = 1, m_now = 1, m_target = 1;
  float m_growSpeed = 0;  // 0: it does not grow now
};
