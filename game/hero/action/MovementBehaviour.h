// Walks along a track, such as the arm of a boss. The track keeps the place.
#pragma once

#include "engine/math/Math.h"
#include "engine/scene/Component.h"

struct EnemyTrackInfo;

class MovementBehaviour : public Component {
 public:
  static const Class description;

  static void RefreshGroundNode(EnemyTrackInfo& track);  // after its `curIndex` has changed

  // Both answer the way forward between the old place and the new one, and stop at the ends of the track.
  static Vec3 MoveForward(EnemyTrackInfo& track, float distance);
  static Vec3 MoveBack(EnemyTrackInfo& track, float distance);

  // Where somebody looks who walks there: he turns to the next stretch while he is on this one.
  static Vec3 GetDirectionLerp(const EnemyTrackInfo& track);
  static Vec3 GetNextDirection(const EnemyTrackInfo& track);

 private:
  static bool isLast(const EnemyTrackInfo& track);
};
