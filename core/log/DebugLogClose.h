// Switches the logs on or off when a scene that holds it begins.
#pragma once

#include "engine/scene/Component.h"

class DebugLogClose : public Component {
 public:
  static const Class description;
  void onEnabled() override;

  bool showLog = false;     // `OstrunLog`
  bool ShowSDKLog = false;  // `Log`
};
