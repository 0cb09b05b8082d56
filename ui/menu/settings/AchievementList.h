// A list that a finger drags up and down, and that glides back when it was dragged too far.
#pragma once

#include "engine/base/Routine.h"
#include "engine/math/Math.h"
#include "engine/scene/Object.h"

class AchievementList final : public Component {
 public:
  static const Class description;

  Ref<Object> trans;  // what moves; this object without another one
  Vec3 targetPos{0};
  float maxHeight = 800;    // of what stands on it
  float panelHeight = 680;  // of what can be seen
  bool isRegisterHeight = false, isFixed = false;

  void OnDrag(Vec2 delta) { targetPos.y += delta.y; }
  void OnPress(bool isPressed);
  Routine generalCollider(float height);

  void onCreated() override;
  void onFrame() override;
};
