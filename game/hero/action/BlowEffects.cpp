/*
 * Looks up the named objects of a blow below the model and parks them far above the scene, still
 * active. `begin` starts the delays, `advance` brings each effect to its place when its delay is
 * over, and `fade` parks them all together once the longest has played. `release` undoes the
 * parking, so that the model is whole again for another set.
 */
#include "game/hero/action/BlowEffects.h"

#include "engine/animation/Animator.h"
#include "engine/base/Console.h"
#include "engine/render/ParticleSystem.h"
#include "game/hero/action/AttackData.h"

namespace {

constexpr Vec3 kParkingPlace{0, 1000, 0};
constexpr float kAtOnce = 0.016f;  // seconds; a shorter delay counts as none

}  // namespace

BlowEffects::BlowEffects(Object& model, const PlayerAttackDataArray& blow) {
  for (std::size_t i = 0; i < blow.effectName.size(); ++i) {
    const std::string& name = blow.effectName[i];
    if (name.empty()) continue;
    Ref<Object> object = model.findBelow(name);
    if (!object) {
      Console::error("Player attack effect error: {}", name);
      continue;
    }
    object->setActive(true);
    float delay = i < blow.effectDelayTimes.size() ? blow.effectDelayTimes[i] : 0;
    // The place must be noted before `park` moves the object away.
    m_effects.push_back({object, object->getAllBelow<ParticleSystem>(), object->getAllBelow<Animator>(),
                         object->localPosition(), delay, 0});
  }
  park();
}

void BlowEffects::begin() {
  for (Effect& effect : m_effects) {
    effect.left = effect.delay;
    if (effect.left <= kAtOnce) show(effect);
  }
}

void BlowEffects::advance(float seconds) {
  // An effect that already shows has 0 left, which keeps it from starting twice.
  for (Effect& effect : m_effects)
    if (effect.left > 0 && (effect.left -= seconds) <= 0) show(effect);
}

void BlowEffects::show(Effect& effect) {
  effect.left = 0;
  effect.object->setLocalPosition(effect.place);
  // The longest effect counts: with 0.5 s left, a new one of 0.8 s makes it 0.8.
  m_shownFor = std::max(m_shownFor, CommonTools::PlayEffect(effect.particles));
  for (const Ref<Animator>& animator : effect.animators) animator->rebind();
}

void BlowEffects::fade(float seconds) {
  if (m_shownFor > 0 && (m_shownFor -= seconds) <= 0) park();
}

void BlowEffects::setSpeed(float speed) {
  for (Effect& effect : m_effects)
    for (const Ref<ParticleSystem>& particles : effect.particles) particles->playbackSpeed = speed;
}

void BlowEffects::park() {
  m_shownFor = 0;
  for (Effect& effect : m_effects) effect.object->setPosition(kParkingPlace);
}

void BlowEffects::release() {
  m_shownFor = 0;
  for (Effect& effect : m_effects) {
    effect.object->setLocalPosition(effect.place);
    effect.object->setActive(false);
  }
}
