// Lets the player try out roles that he does not own. So far there are no trials.
#pragma once

#include "engine/base/Lazy.h"

class OnTrialManager {
 public:
  static inline Lazy<OnTrialManager> instance;
  static constexpr int kRole = 1;

  void ClearOnTrial() {}
  void OnTrialEnd(int /*type*/) {}
};
