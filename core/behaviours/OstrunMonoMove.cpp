/*
 * Scales a speed by the time since the last frame, so that movement and turning do not depend on
 * the frame rate.
 */
#include "core/behaviours/OstrunMonoMove.h"

#include "engine/base/Clock.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"

const Names& names(Space) {
  static const Names table{{"World", Space::World}, {"Self", Space::Self}};
  return table;
}

const Class OstrunMonoMove::description =
    Class::of<OstrunMonoMove>("OstrunMonoMove").FIELDS(OstrunMonoMove, moveSpace, moveSpeed);

const Class OstrunMonoRotation::description =
    Class::of<OstrunMonoRotation>("OstrunMonoRotation")
        .FIELDS(OstrunMonoRotation, rotSpace, isAngle, rotSpeed, rotAxis, rotAngle);

void OstrunMonoMove::onFrame() {
  Vec3 way = moveSpeed * Clock::delta();
  moveSpace == Space::Self ? object().translateLocal(way) : object().translate(way);
}

void OstrunMonoRotation::onFrame() {
  // At 90 degrees a second, a frame of 0.02 seconds turns by 1.8 degrees.
  Quat turn = isAngle ? Quat::fromAxis(rotAxis, rotAngle * Clock::delta())
                      : Quat::fromEuler(rotSpeed * Clock::delta());
  // The order of the product matters: on the right, the turn is about the object's own axes, on
  // the left about the world's.
  if (rotSpace == Space::Self)
    object().setLocalRotation(object().localRotation() * turn);
  else
    object().setRotation(turn * object().rotation());
}
