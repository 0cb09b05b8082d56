// Receives whether the player has shared something with the publisher's service. So far nothing is shared there.
#pragma once

#include "core/toolkit/LateCallback.h"

class OnShareResult final : public Component {
 public:
  static const Class description;

  LateCallback<bool> callback;

  void OnResult(std::string text);
};
