// Shows which obstacles stand on the present road. The game, which knows, installs the answer.
#pragma once

#include "engine/scene/Component.h"

class DebugLog : public Component {
 public:
  static const Class description;
  void onOverlay() override;

  static inline std::optional<std::string> (*obstacleName)() = nullptr;  // none: no road, or nothing on it
};
