// Makes a blow look strong: the clock stands still for a moment, the camera shakes, and a `HitMark` shows the damage.
#pragma once

#include "core/pools/ObjectPool.h"
#include "engine/animation/Motion.h"
#include "engine/base/Routine.h"
#include "engine/scene/Template.h"

struct Blow;

class Impact : public Component {
 public:
  static const Class description;

  Ref<Object> camera;  // must have the local position zero, to which it returns

  void show(const Blow& blow, Vec3 place, const Asset<Template>& mark);

  void onFrame() override { m_marks.step(); }
  void onDisabled() override;

 private:
  Routine holdClock(float length);
  void shake(float weight);

  ObjectPool<Asset<Template>> m_marks{Reuse::Oldest};
  RoutineSlot m_hold;
  Motion m_shaking;
};
