// Leads the player through a panel: a dark cover hides all but what the present step wants pressed, and a
// finger points there.
//
//   guide->init();
//   guide->ShowNextStep();                       // false when there is none left
//   if (guide->isGuiding() && guide->isCurStep(1)) guide->Hide();
#pragma once

#include "engine/scene/Class.h"
#include "engine/scene/Object.h"

struct GuidStep {
  Vec3 vec3Finger{0};
  Vec3 vec3Guid{0};  // of the cover; zero leaves it where it is
  Ref<Object> transformParentFinger;
  Ref<Object> transformParnetHighLight;  // takes the cover and what is above it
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
  void Hide();    // for good
  void SetEnd();  // the same step comes again next time

  bool isGuidFinished() const { return curStep >= int(steps.size()); }
  bool isCurStep(int step) const { return step == curStep; }
  bool isGuiding() const { return m_objectShelter->isActive(); }

 private:
  static void placeOnTop(Object& object, const Ref<Object>& parent);

  int curStep = 0;  // the next one to show
};
