/*
 * Moves a knob with the finger and turns its offset from home into a direction on the ground.
 * OnDrag shifts the knob and walks the hero at once; onFrame then pulls the knob back within its
 * reach and writes MovePosiNorm, which others can read.
 */
#include "ui/hud/touch/JoystackCc.h"

#include "core/log/OstrunLog.h"
#include "core/toolkit/EventTriggerListener.h"
#include "engine/input/Input.h"
#include "engine/scene/Class.h"
#include "ui/flow/doors/WQUIInterface.h"

const Class JoystackCc::description =
    Class::of<JoystackCc>("JoystackCc")
        .FIELDS(JoystackCc, MoveMaxDistance, ActiveMoveDistance)
        .operation("MiouseDown", &JoystackCc::MiouseDown);

void JoystackCc::onCreated() {
  EventTriggerListener::Get(object())->onDrag = {
      *this, [this](const Ref<Object>&, const Pointer& pointer) { OnDrag(pointer); }};
}

void JoystackCc::onFirstFrame() {
  Origin = object().localPosition();
}

void JoystackCc::OnDrag(const Pointer& pointer) {
  OstrunLog::Log("===OnDrag====", pointer.delta.x, pointer.delta.y);
  pointer.delta.x > 0 ? WQUIInterface::instance->MoveToRight() : WQUIInterface::instance->MoveToLeft();
  object().setLocalPosition(object().localPosition() + Vec3(pointer.delta, 0));
}

void JoystackCc::onFrame() {
  Vec3 way = object().localPosition() - Origin;
  // With a reach of 80, an offset of (120, 160) has the length 200 and is cut to (48, 64).
  if (length(way) >= MoveMaxDistance) {
    way = normalized(way) * MoveMaxDistance;
    object().setLocalPosition(Origin + way);
  }
  Vec3 direction = normalized(way);
  // The knob's y becomes z on the ground. An offset of exactly ActiveMoveDistance still gives
  // zero.
  MovePosiNorm = length(way) > ActiveMoveDistance ? Vec3(direction.x, 0, direction.y) : Vec3(0);
}

void JoystackCc::MiouseDown() {
  const auto& touches = Input::touches();
  // The test for an empty list has to come first, as front() needs an element.
  if (touches.empty() || touches.front().phase != Touch::Phase::Moved) object().setLocalPosition(Origin);
}
