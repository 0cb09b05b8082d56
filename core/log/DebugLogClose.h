// Placed in a scene, it says which logs are written from there on.
#pragma once

#include "engine/scene/Component.h"

class DebugLogClose : public Component {
 public:
  static const Class description;
  void onEnabled() override;

  bool showLog = false;     // of the whole program
  bool ShowSDKLog = false;  // of the core services
};
