// Moves its object from where it stands to another place.
#include "engine/base/Clock.h"
#include "engine/base/Curve.h"
#include "engine/scene/Class.h"
#include "ui/shell/effects/UITweenEffectBase.h"

class UIDotweenMoveEffect final : public UITweenEffectBase {
 public:
  static const Class description;

  Vec3 targetPos{0};
  bool isLocal = false;  // as the object above it counts
  Curve m_curve{
      .keys = {{0, 0, 1, 1}, {1, 1, 1, 1}}};  // local moves: how far it comes in a frame of that length

 private:
  void OnInit() override { startPos = place(); }
  void OnUpdate(float share) override {
    float step = isLocal ? m_curve.at(Clock::delta()) : Clock::delta();
    put(share < 1 ? place() + (targetPos - startPos) * (step / duration) : targetPos);
  }
  void Reset() override { put(startPos); }

  Vec3 place() const { return isLocal ? object().localPosition() : object().position(); }
  void put(Vec3 position) { isLocal ? object().setLocalPosition(position) : object().setPosition(position); }

  Vec3 startPos{0};
};
const Class UIDotweenMoveEffect::description =
    Class::of<UIDotweenMoveEffect, UITweenEffectBase>("UIDotweenMoveEffect")
        .FIELDS(UIDotweenMoveEffect, targetPos, isLocal, m_curve);
