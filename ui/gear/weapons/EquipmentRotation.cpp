// Turns a thing on display.
#include "engine/base/Clock.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"

class EquipmentRotation final : public Component {
 public:
  static const Class description;

  // Scaled by the frame's time, the turn about the y axis adds up to 100 a second at any frame
  // rate.
  void onFrame() override { object().rotateLocal({0, Clock::delta() * 100, 0}); }
};
const Class EquipmentRotation::description = Class::of<EquipmentRotation>("EquipmentRotation");
