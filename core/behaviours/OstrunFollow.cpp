/*
 * Overwrites the chosen axes of `selfVec` with the target's and writes the result back each frame,
 * in world or local space throughout.
 */
#include "core/behaviours/OstrunFollow.h"

#include "core/log/OstrunLog.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"

const Class OstrunFollow::description =
    Class::of<OstrunFollow>("OstrunFollow")
        .FIELDS(OstrunFollow, target, isGlobal, isRot, isPosX, isPosY, isPosZ)
        .operation("SetFollow", &OstrunFollow::SetFollow);

void OstrunFollow::SetFollow() {
  onFirstFrame();
  onFrame();
}

void OstrunFollow::onFirstFrame() {
  if (!target) setEnabled(false);
  // Read in the space that `onFrame` writes, since the unchosen axes keep these numbers.
  selfVec = isGlobal ? object().position() : object().localPosition();
}

void OstrunFollow::onFrame() {
  if (!target) return OstrunLog::Error("跟随目标为空");
  Vec3 there = isGlobal ? target->position() : target->localPosition();
  // With `isPosY` off, a start of (1, 5, 2) and a target at (7, 0, 9) give (7, 5, 9).
  if (isPosX) selfVec.x = there.x;
  if (isPosY) selfVec.y = there.y;
  if (isPosZ) selfVec.z = there.z;
  if (isGlobal) {
    object().setPosition(selfVec);
    if (isRot) object().setRotation(target->rotation());
  } else {
    object().setLocalPosition(selfVec);
    if (isRot) object().setLocalRotation(target->localRotation());
  }
}
