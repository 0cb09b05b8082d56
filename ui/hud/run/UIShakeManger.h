// Shakes a panel, as when the hero's wings become stronger.
#pragma once

#include "engine/base/Singleton.h"
#include "engine/scene/Object.h"

class UIShakeManger final : public Component {
 public:
  static const Class description;
  static inline Singleton<UIShakeManger> s_instance;

  Ref<Object> m_obj;
  float m_duration = 0.5f;
  Vec3 m_strength{0};  // the farthest that it moves on each axis
  int m_vibrato = 10;
  float m_randomness = 90;

  void ShakePanel();

  void onCreated() override { s_instance = this; }
};
