#include "core/behaviours/OstrunMonoMove.h"

#include "engine/base/Clock.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"

const Names& names(Space) {
  static const Names table{{"World", Space::World}, {"Self", Space::Self}};
  return table;
}

const Class OstrunMonoMove::description =
    Class::of<OstrunMonoMove>("OstrunMonoMove")
        .field("moveSpace", &OstrunMonoMove::moveSpace)
        .field("moveSpeed", &OstrunMonoMove::moveSpeed);

const Class OstrunMonoRotation::description =
    Class::of<OstrunMonoRotation>("OstrunMonoRotation")
        .field("rotSpace", &OstrunMonoRotation::rotSpace)
        .field("isAngle", &OstrunMonoRotation::isAngle)
        .field("rotSpeed", &OstrunMonoRotation::rotSpeed)
        .field("rotAxis", &OstrunMonoRotation::rotAxis)
        .field("rotAngle", &OstrunMonoRotation::rotAngle);

void OstrunMonoMove::onFrame() {
  Vec3 way = moveSpeed * Clock::delta();
  moveSpace == Space::Self ? object().translateLocal(way) : object().translate(way);
}

void OstrunMonoRotation::onFrame() {
  Quat turn = isAngle ? Quat::fromAxis(rotAxis, rotAngle * Clock::delta())
                      : Quat::fromEuler(rotSpeed * Clock::delta());
  if (rotSpace == Space::Self)
    object().setLocalRotation(object().localRotation() * turn);
  else
    object().setRotation(turn * object().rotation());
}
