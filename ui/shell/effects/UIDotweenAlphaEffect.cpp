// Fades a widget from one alpha to another.
#include "engine/scene/Class.h"
#include "engine/ui/Graphic.h"
#include "ui/shell/effects/UITweenEffectBase.h"

class UIDotweenAlphaEffect final : public UITweenEffectBase {
 public:
  static const Class description;

  float startAlpha = 0, targetAlpha = 0;
  Ref<Graphic> image;

 private:
  // Shows the start alpha at once, so the widget has it during the delay too, and each repeat
  // jumps back to it.
  void OnInit() override { Reset(); }
  void OnUpdate(float share) override { show(blend(startAlpha, targetAlpha, share)); }
  void Reset() override { show(startAlpha); }
  // Replaces only the alpha; the rest of the colour is read anew each time, so a tint set
  // meanwhile stays.
  void show(float alpha) { image->setColour(image->colour().withAlpha(alpha)); }
};
const Class UIDotweenAlphaEffect::description =
    Class::of<UIDotweenAlphaEffect, UITweenEffectBase>("UIDotweenAlphaEffect")
        .FIELDS(UIDotweenAlphaEffect, startAlpha, targetAlpha, image);
