/*
 * Leads through the steps by moving a cover, the highlighted objects and a finger under the
 * parents that each step names. curStep is the step to show next, so the one on screen is curStep
 * - 1. init starts from the first step, and Hide puts curStep past the last.
 */
#include "core/guide/GuidManager.h"

#include "core/log/OstrunLog.h"

const Record GuidStep::description =
    Record::of<GuidStep>("GuidStep")
        .FIELDS(
            GuidStep, vec3Finger, vec3Guid, transformParentFinger, transformParnetHighLight, listHighLight);

const Class GuidManager::description =
    Class::of<GuidManager>("GuidManager")
        .FIELDS(GuidManager, spFinger, m_objectShelter, steps)
        .OPERATIONS(GuidManager, Hide, SetEnd);

void GuidManager::init() {
  m_objectShelter->setActive(false);
  curStep = 0;
}

bool GuidManager::ShowNextStep() {
  if (isGuidFinished()) {
    Hide();
    return false;
  }
  const GuidStep& step = steps[curStep];
  m_objectShelter->setActive(true);
  placeOnTop(*m_objectShelter, step.transformParnetHighLight);
  if (step.vec3Guid != Vec3(0)) {
    m_objectShelter->setLocalPosition(step.vec3Guid);
    OstrunLog::Log(m_objectShelter->localPosition());
  }
  // Moved after the cover, so they become later siblings than it and lie above it.
  for (const Ref<Object>& highlighted : step.listHighLight)
    placeOnTop(*highlighted, step.transformParnetHighLight);
  if (spFinger) {
    placeOnTop(*spFinger, step.transformParentFinger);
    spFinger->setLocalPosition(step.vec3Finger);
    OstrunLog::Log("vec3Finger", step.vec3Finger);
  }
  // With three steps, the last one leaves curStep at 3: isGuidFinished is then true while that
  // step is still shown.
  ++curStep;
  return true;
}

bool GuidManager::ShowStep(int step) {
  if (step < 0 || step >= int(steps.size())) {
    Hide();
    return false;
  }
  curStep = step;
  return ShowNextStep();
}

void GuidManager::Hide() {
  curStep = int(steps.size());
  SetEnd();
}

void GuidManager::SetEnd() {
  // As a child of the cover, the finger disappears with it.
  if (spFinger) spFinger->setParent(m_objectShelter);
  m_objectShelter->setActive(false);
}

bool GuidManager::covers(const Object& widget) const {
  // Before a step has been shown, nothing is covered. After that only widgets below a highlighted
  // object are free, so an empty list covers them all.
  if (!isGuiding() || curStep == 0) return false;
  return std::ranges::none_of(steps.at(curStep - 1).listHighLight, [&widget](const Ref<Object>& highlighted) {
    return highlighted && widget.isBelow(*highlighted);
  });
}

void GuidManager::placeOnTop(Object& object, const Ref<Object>& parent) {
  object.setParent(*parent);
  object.makeLastSibling();
}
