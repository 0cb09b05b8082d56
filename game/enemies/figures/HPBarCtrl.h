// The health bar above somebody's head.
#pragma once

#include "engine/scene/Component.h"

class HPBarCtrl final : public Component {
 public:
  static const Class description;

  void SetInitValue(int /*curHp*/, int /*maxHp*/) {}
  void SetValue(int /*curHp*/, int /*maxHp*/) {}
};
