// Knows which colliders touch, and tells the components on their objects.
#pragma once

#include "engine/physics/Collider.h"

class Contacts {
 public:
  static void step();

  // When a collider is only switched off, its contacts end with the next step. A destroyed collider no longer exists
  // then, so its contacts end at once.
  static void end(const Collider& collider);

 private:
  static bool isOn(const Ref<Collider>& collider, std::uint32_t activation);
};
