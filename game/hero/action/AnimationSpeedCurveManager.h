// How fast a blow plays, from its begin to its end: blows name one of these curves by its number, from 1 on.
#pragma once

#include "engine/base/Curve.h"
#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"

class AnimationSpeedCurveManager final : public Component {
 public:
  static const Class description;
  static inline Singleton<AnimationSpeedCurveManager> instance;

  std::vector<Curve> curves;

  void onCreated() override { instance = this; }
};
