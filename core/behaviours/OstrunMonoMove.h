// Components that move or turn their object at a constant speed.
#pragma once

#include "engine/base/Names.h"
#include "engine/math/Math.h"
#include "engine/scene/Component.h"

enum class Space { World, Self };
const Names& names(Space);

class OstrunMonoMove : public Component {
 public:
  static const Class description;

  Space moveSpace = Space::Self;
  Vec3 moveSpeed{0};  // units a second

  void onFrame() override;
};

class OstrunMonoRotation : public Component {
 public:
  static const Class description;

  Space rotSpace = Space::Self;
  bool isAngle = false;  // turns about `rotAxis`, not about x, y and z
  Vec3 rotSpeed{0};      // degrees a second
  Vec3 rotAxis{0};
  float rotAngle = 0;  // degrees a second

  void onFrame() override;
};
