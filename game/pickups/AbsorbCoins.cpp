#include "engine/scene/Class.h"

namespace {

// Marks a group of pickups that the hero is to draw to himself from afar. Nobody reads it yet.
class AbsorbCoins final : public Component {
 public:
  static const Class description;

  float activeDis = 0;
};

const Class AbsorbCoins::description =
    Class::of<AbsorbCoins>("AbsorbCoins").field("activeDis", &AbsorbCoins::activeDis);

}  // namespace
