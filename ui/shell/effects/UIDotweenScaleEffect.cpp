// Scales its object from one size to another.
#include "engine/scene/Class.h"
#include "ui/shell/effects/UITweenEffectBase.h"

class UIDotweenScaleEffect final : public UITweenEffectBase {
 public:
  static const Class description;

  float startSize = 0, targetSize = 0;

 private:
  void OnInit() override {}  // during the delay the object keeps the size that it has
  void OnUpdate(float share) override { show(blend(startSize, targetSize, share)); }
  void Reset() override { show(startSize); }
  void show(float size) { object().setLocalScale(Vec3(size)); }
};
const Class UIDotweenScaleEffect::description =
    Class::of<UIDotweenScaleEffect, UITweenEffectBase>("UIDotweenScaleEffect")
        .FIELDS(UIDotweenScaleEffect, startSize, targetSize);
