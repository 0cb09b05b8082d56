// The part of an enemy's attack that hurts: after a delay it flies forward, stays for a moment and vanishes.
#pragma once

#include "engine/scene/Component.h"

class ColliderMove : public Component {
 public:
  static const Class description;

  Ref<Object> effect;  // vanishes with it
  float delay = 0, moveTime = 0, endTime = 0;
  float moveSpeed = 0;

  void onEnabled() override;
  void onFrame() override;
  void onContactEnter(Collider& other) override;

 private:
  Ref<Collider> m_collider;
  bool m_showEffect = false;
  float m_curTime = 0;
};
