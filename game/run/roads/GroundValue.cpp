// Keeps a road together with its object, for whoever lays out a scene. The game does not read it.
#include "engine/scene/Class.h"
#include "game/run/roads/Ground.h"

class GroundValue final : public Component {
 public:
  static const Class description;

  Ref<Ground> ground;
  Ref<Object> groundObj;
};
const Class GroundValue::description =
    Class::of<GroundValue>("GroundValue").FIELDS(GroundValue, ground, groundObj);
