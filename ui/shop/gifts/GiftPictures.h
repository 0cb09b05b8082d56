// Flat pictures of what is in gifts, from content/petegg. Each shows them on the `SpriteRenderer` beside it.
#pragma once

#include "engine/scene/Component.h"

class DefaultRoleModel final : public Component {
 public:
  static const Class description;
  int roleId = 0;
  void BindRole(int roleId, int skinIndex);  // by his item; any other number shows the gift of roles
};

class DefaultRiderModel final : public Component {
 public:
  static const Class description;
  int riderId = 0;
  void BindPet(int riderId);  // the same for what can be ridden
};

class GiftController final : public Component {
 public:
  static const Class description;
  void SetSprite(const std::string& name);
};
