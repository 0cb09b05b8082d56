// A white flash over the whole screen, the panel "WhiteScreenUI". What shall change unseen is changed in its middle.
#pragma once

#include "engine/base/Callback.h"

struct WhiteScreenUI {
  static void Show(const Callback<>& middle, const Callback<>& end) {
    middle();
    end();
  }
};
