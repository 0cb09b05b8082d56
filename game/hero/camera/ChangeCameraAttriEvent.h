// Asks for another view of the hero. Nobody does so yet.
#pragma once

#include "core/events/GameEvent.h"
#include "engine/math/Math.h"

// One constructor gives delta and leaves both factors at 1 and lookHeight at 0; the other gives
// those three and leaves delta at zero. So every field has a value, whichever was used.
struct ChangeCameraAttriEvent : GameEvent {
  static constexpr const char* Tag = "CHANGE_CAMERA_ATTRI_EVT";
  ChangeCameraAttriEvent(float shiftAngle, Vec3 delta)
      : GameEvent(Tag), shiftAngle(shiftAngle), delta(delta) {}
  ChangeCameraAttriEvent(float shiftAngle, float heightMulti, float distanceMulti, float lookHeight)
      : GameEvent(Tag),
        shiftAngle(shiftAngle),
        heightMulti(heightMulti),
        distanceMulti(distanceMulti),
        lookHeight(lookHeight) {}

  float shiftAngle;
  Vec3 delta{0};
  float heightMulti = 1, distanceMulti = 1, lookHeight = 0;
};
