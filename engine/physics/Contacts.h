// Who touches whom, and who has been told of it.
#pragma once

#include "engine/physics/Collider.h"

class Contacts {
 public:
  static void step();

  // Contacts of a collider that was only switched off end with the next step. One that is destroyed could not
  // be handed to the other side then, so its contacts end at once.
  static void end(const Collider& collider);

 private:
  static bool isOn(const Ref<Collider>& collider, std::uint32_t activation);
};
