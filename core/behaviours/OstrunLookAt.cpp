/*
 * Settles on a target in the first frame, then faces its position anew in each frame.
 */
#include "core/behaviours/OstrunLookAt.h"

#include "engine/render/Camera.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"

const Class OstrunLookAt::description =
    Class::of<OstrunLookAt>("OstrunLookAt")
        .field("target", &OstrunLookAt::target)
        .operation("SetLook", &OstrunLookAt::SetLook);

void OstrunLookAt::SetLook() {
  onFirstFrame();
  onFrame();
}

void OstrunLookAt::onFirstFrame() {
  // The camera is a fallback: a target already set stays, and a camera once taken is kept.
  if (Ref<Camera> camera = Camera::main(); !target && camera) target = camera->object();
  if (!target) setEnabled(false);
}

void OstrunLookAt::onFrame() {
  if (target) object().lookAt(target->position());
}
