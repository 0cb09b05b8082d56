// A finisher takes both fighters to a stage of its own, high above the fight, where the clip and the camera of its performer show it.
// Then they are back where they stood.
#pragma once

#include "engine/base/Ref.h"
#include "engine/math/Math.h"

class Fighter;

class PKFinisher {
 public:
  void begin(Fighter& performer);
  void end();

 private:
  struct Place {
    Vec3 position{0}, scale{1};
  };
  void show(bool isOn) const;

  Ref<Fighter> m_performer;  // none between two finishers
  Place m_places[2];         // of the performer and of the other
};
