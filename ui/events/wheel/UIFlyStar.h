// A star that flies somewhere as soon as it is switched on, and then is gone.
#pragma once

#include "engine/animation/Ease.h"
#include "engine/math/Math.h"
#include "engine/scene/Component.h"

class UIFlyStar final : public Component {
 public:
  static const Class description;

  void SetParams(Vec3 postion, Ease type, float time, float delay, Vec3 Scale);
  void AnimationEnd();

  void onEnabled() override;

 private:
  float delay = 0, movetime = 1;
  Vec3 targetposition{0}, changescale{1};
  Ease moveType = Ease::InCubic;
};
