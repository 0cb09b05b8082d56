// A box that starts the obstacle above it when the hero enters. In an enemy field it waits for the obstacle's wave.
#pragma once

#include "engine/scene/Component.h"

class ActiveTrigger final : public Component {
 public:
  static const Class description;

  void onEnabled() override;
  void onContactEnter(Collider& other) override;
  void onContactStay(Collider& other) override { onContactEnter(other); }
};
