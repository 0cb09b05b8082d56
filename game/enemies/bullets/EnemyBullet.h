// What an enemy shoots at the hero.
#pragma once

#include "engine/math/Math.h"
#include "engine/scene/Component.h"

class EnemyBullet : public Component {
 public:
  static const Class description;

  void Init(Vec3 /*targetPos*/, int /*damage*/) {}
};
