/*
 * In each late frame of a run the bounce state of the hero selects a goal, and `moveTo` brings the
 * offset of `target` closer to it. A change of state can first start a delay, during which the
 * offset rests. `moveTo` alters the speeds inside `m_data`, so `SetEffectData` has to supply fresh
 * ones for each bounce.
 */
#include "game/hero/camera/BounceCameraEffect.h"

#include "engine/base/Clock.h"
#include "engine/scene/Class.h"
#include "game/hero/action/PlayerAction.h"
#include "game/hero/control/PlayerControl.h"
#include "game/run/control/Master.h"

const Class BounceCameraEffect::description =
    Class::of<BounceCameraEffect>("BounceCameraEffect").field("target", &BounceCameraEffect::target);

namespace {

enum Flight { None, Rising, Falling };  // as `PlayerAction::GetBounceState` answers

}  // namespace

void BounceCameraEffect::onCreated() {
  instance = this;
  m_originalPos = target->localPosition();
}

void BounceCameraEffect::SetEffectData(const BounceCameraEffectData& data) {
  m_data = data;
}

void BounceCameraEffect::onLateFrame() {
  if (!Master::IsGameRun() || !PlayerControl::instance) return;
  int before = std::exchange(m_curState, PlayerControl::instance->playerAction->GetBounceState());
  if (m_curState != before) {
    bool hasLanded = before == Falling && m_curState == Flight::None;
    bool isAtTop = before == Rising && m_curState == Falling;
    // Changes other than landing and passing the top clear the delay, so a new rise starts at once
    // even if an old delay was still running.
    m_curDelay = hasLanded ? m_data.downDelay : isAtTop ? m_data.upDelay : 0;
  }
  if (m_curState == Flight::None && m_curOffset == 0) return;
  if (m_curDelay > 0) {
    m_curDelay -= Clock::delta();
    return;
  }
  if (m_curState == Rising)
    moveTo(m_data.near, m_data.inSpeed, m_data.inAccelerate);
  else if (m_curState == Falling)
    moveTo(m_data.far, m_data.outSpeed, m_data.outAccelerate);
  else
    moveTo(0, m_data.restoreSpeed, m_data.restoreAccelerate);
}

void BounceCameraEffect::moveTo(float offset, float& speed, float accelerate) {
  float time = Clock::delta();
  float way = std::abs(speed * time + accelerate / 2 * time * time);
  speed -= accelerate * time;
  m_curOffset = moveTowards(m_curOffset, offset, way);
  // The place is worked out anew from the original local position, so offsets don't add up from
  // frame to frame and the movement of the parent is kept.
  target->setPosition(target->parent()->toWorld(m_originalPos) + kRight * m_curOffset);
}
