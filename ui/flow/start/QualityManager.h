// Fits the game to the strength of the device when it starts.
#pragma once

#include "engine/base/Global.h"
#include "engine/scene/Component.h"

class QualityManager final : public Component {
 public:
  static const Class description;

  static inline Global<bool> isLow;  // a weak device: there is no fog

  void onFirstFrame() override;
};
