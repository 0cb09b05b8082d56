// Turns its object from its present angles to others.
#include "engine/base/Clock.h"
#include "engine/base/Curve.h"
#include "engine/scene/Class.h"
#include "ui/shell/effects/UITweenEffectBase.h"

class UIDotweenRotateEffect final : public UITweenEffectBase {
 public:
  static const Class description;

  Vec3 targetAngels{0};  // degrees; 360 more is one more turn
  bool isLocal = false;  // as the object above it counts
  bool isCurve = false;
  Curve curve;  // how far it comes in a frame of that length

 private:
  void OnInit() override { m_angles = startAngels = isLocal ? object().localEuler() : object().euler(); }
  void OnUpdate(float share) override {
    float step = isCurve ? curve.at(Clock::delta()) : Clock::delta();
    m_angles += (targetAngels - startAngels) * (step / duration);
    put(share < 1 ? m_angles : targetAngels);
  }
  void Reset() override { put(startAngels); }

  void put(Vec3 degrees) { isLocal ? object().setLocalEuler(degrees) : object().setEuler(degrees); }

  Vec3 startAngels{0}, m_angles{0};
};
const Class UIDotweenRotateEffect::description =
    Class::of<UIDotweenRotateEffect, UITweenEffectBase>("UIDotweenRotateEffect")
        .FIELDS(UIDotweenRotateEffect, targetAngels, isLocal, isCurve, curve);
