// Shows the name of the obstacles on the present road.
#pragma once

#include "engine/scene/Component.h"

class DebugLog : public Component {
 public:
  static const Class description;
  void onOverlay() override;

  // The game sets this function. None when there is no road, or nothing on it.
  static inline std::optional<std::string> (*obstacleName)() = nullptr;
};
