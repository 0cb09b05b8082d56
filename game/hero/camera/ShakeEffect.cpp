/*
 * Throws an object to random places around its remembered one, while rate and strength change
 * evenly from their first to their last values. The Show methods pack their arguments into a
 * Shake, start decides whether it may run, and the routine makes the jumps and puts the object
 * back.
 */
#include "game/hero/camera/ShakeEffect.h"

#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "engine/scene/Class.h"
#include "game/run/control/Master.h"

const Class ShakeEffect::description =
    Class::of<ShakeEffect>("ShakeEffect")
        .FIELDS(ShakeEffect, m_shakeTarget, m_shakeDurationDefault, m_shakeRateDefault, m_shakeStrenthDefault,
                m_isGame);

void ShakeEffect::init() {
  // Only the first call stores the place. Otherwise enabling the component again could take a
  // shaken position for it.
  if (!std::exchange(m_isInit, true)) m_originalPos = m_shakeTarget->localPosition();
}

void ShakeEffect::ShowShakeEffect() {
  ShowShakeEffect(m_shakeDurationDefault, m_shakeRateDefault, m_shakeRateDefault, m_shakeStrenthDefault,
                  m_shakeStrenthDefault, false);
}
void ShakeEffect::ShowShakeEffect(float duration, float rate, float rateFinish, float strength,
                                  float strengthFinish, bool isBreak) {
  start({duration, rate, rateFinish, Vec3(strength), Vec3(strengthFinish), false}, isBreak);
}
void ShakeEffect::ShowShakeEffect(float duration, float rate, float rateFinish, Vec3 strength,
                                  Vec3 strengthFinish, bool isBreak) {
  start({duration, rate, rateFinish, strength, strengthFinish, true}, isBreak);
}

void ShakeEffect::start(const Shake& shake, bool isBreak) {
  // Without isBreak a shake that comes during another is dropped, not queued.
  if (isBreak || !m_shaking.isRunning()) m_shaking.start(*this, &ShakeEffect::shake, shake);
}

void ShakeEffect::HideShakeEffect() {
  if (!m_shaking.isRunning()) return;
  m_shaking.stop();
  // A stopped routine does not reach its last line, so the place must be set back here.
  m_shakeTarget->setLocalPosition(m_originalPos);
}

Routine ShakeEffect::shake(Shake shake) {
  float time = 0, lastJump = 0;
  // A duration of 0 skips the loop, so the division below never meets it.
  while (time < shake.duration) {
    if (!m_isGame || Master::IsGameRun()) {
      time += Clock::delta();
      float progress = time / shake.duration;
      float rate = shake.rate + (shake.rateFinish - shake.rate) * progress;
      // A rate of 20 means a jump every 0.05 seconds, but at most one a frame; a rate of 0 means
      // none.
      if (rate != 0 && time >= lastJump + 1 / rate) {
        lastJump = time;
        m_shakeTarget->setLocalPosition(m_originalPos + jump(shake, progress));
      }
    }
    co_await nextFrame();
  }
  m_shakeTarget->setLocalPosition(m_originalPos);
}

Vec3 ShakeEffect::jump(const Shake& shake, float progress) const {
  // From 0.3 to 0, half of the time gives 0.15.
  Vec3 most = shake.strength + (shake.strengthFinish - shake.strength) * progress;
  if (!shake.isPerAxis) return Random::inUnitSphere() * most;
  Vec3 offset{0};
  for (int axis = 0; axis < 3; ++axis) offset[axis] = Random::range(-most[axis], most[axis]);
  return offset;
}
