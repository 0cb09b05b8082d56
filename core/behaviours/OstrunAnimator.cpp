/*
 * Starts the state `anim` from the fraction `time` and brings the animator up to date in the same
 * call.
 */
#include "core/behaviours/OstrunAnimator.h"

#include "core/log/OstrunLog.h"
#include "engine/animation/Animator.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"

const Class OstrunAnimator::description =
    Class::of<OstrunAnimator>("OstrunAnimator")
        .FIELDS(OstrunAnimator, anim, time)
        .operation("PlayAnim", &OstrunAnimator::PlayAnim);

void OstrunAnimator::PlayAnim() {
  Ref<Animator> animator = object().get<Animator>();
  if (!animator) return OstrunLog::Error("找不到动画控制器");
  animator->play(anim, time);
  // A step of zero adds nothing to the chosen time.
  animator->step(0);
}
