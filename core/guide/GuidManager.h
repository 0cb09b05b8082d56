// Leads the player through a panel: a dark cover hides all but what the present step wants pressed, and a
// finger points there.
//
//   guide->init();
//   guide->ShowNextStep();                       // false when no step is left
//   if (guide->isGuiding() && guide->isCurStep(1)) guide->Hide();
#pragma once

#include "engine/scene/Class.h"
#include "engine/scene/Object.h"

struct GuidStep {
  Vec3 vec3Finger{0};
  Vec3 vec3Guid{0};  // new place of the cover; zero leaves the cover where it is
  Ref<Object> transformParentFinger;
  Ref<Object> transformParnetHighLight;  // becomes the parent of the cover and of the highlighted objects
  std::vector<Ref<Object>> listHighLight;
  static const Record description;
};

class GuidManager : public Component {
 public:
  static const Class description;

  Ref<Object> spFinger;         // may be missing
  Ref<Object> m_objectShelter;  // the cover
  std::vector<GuidStep> steps;

  void init();
  bool ShowNextStep();
  bool ShowStep(int step);
  void Hide();    // ends the whole guide
  void SetEnd();  // hides the guide; the same step comes again next time

  bool isGuidFinished() const { return curStep >= int(steps.size()); }
  bool isCurStep(int step) const { return step == curStep; }
  bool isGuiding() const { return m_objectShelter->isActive(); }
  bool covers(const Object& widget) const;  // the present step wants something else pressed

 private:
  static void placeOnTop(Object& object, const Ref<Object>& parent);

  int curStep = 0;  // the step to show next
};
