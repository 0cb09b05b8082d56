// Stands on a panel whose lower edge is taken, where tips are on all others: as long as it is on top, they come so much higher.
#pragma once

#include "engine/scene/Component.h"

class TipsAbove final : public Component {
 public:
  static const Class description;

  float height = 0;
};
