// A person whom the hero must protect. There is nobody yet.
#pragma once

#include "engine/scene/Component.h"

class ProtectedNpc final : public Component {
 public:
  static const Class description;

  void Init(int /*hp*/, int /*defend*/) {}
  void OnHurt(int /*damage*/) {}
  void Resurrection() {}
};
