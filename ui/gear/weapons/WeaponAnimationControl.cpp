/*
 * Plays the upgrade animation of a weapon, then its tweens and particles, and at last tells
 * whoever waits. PlayWeaponAnimator() starts it all and hands the rest to the routine finish(),
 * which watches the animator over several frames. When TransitionsPanel is running, callBack is
 * tied to its WaitAnimation(), so the panel closes with the end of the animation.
 */
#include "ui/gear/weapons/WeaponAnimationControl.h"

#include "core/log/OstrunLog.h"
#include "core/toolkit/CommonTools.h"
#include "core/toolkit/LimitedWait.h"
#include "engine/animation/Animator.h"
#include "engine/render/ParticleSystem.h"
#include "ui/gear/weapons/TransitionsPanel.h"
#include "ui/shell/panels/UIManager.h"

const Class WeaponAnimationControl::description =
    Class::of<WeaponAnimationControl>("WeaponAnimationControl")
        .FIELDS(WeaponAnimationControl, m_delay, m_particle, m_particlemDelay, m_isPlayParticle, m_step)
        .operation("PlayWeaponAnimator", &WeaponAnimationControl::PlayWeaponAnimator);

namespace {

constexpr const char* kGrowing = "武器升级";

}  // namespace

void WeaponAnimationControl::onEnabled() {
  m_animator = object().getBelow<Animator>();
  m_tweens = object().getAllBelow<TweenAnimation>();
  // Tweens wait until playTweens() decides whether they may run.
  for (const Ref<TweenAnimation>& tween : m_tweens) tween->pause();
}

void WeaponAnimationControl::PlayWeaponAnimator(bool isPlay) {
  if (m_animator) m_animator->setEnabled(isPlay);
  if (!isPlay) playTweens();
  if (m_animator && isPlay) m_animator->play(kGrowing);
  if (m_animator) m_animator->setTrigger("upgrade");
  auto panel = TransitionsPanel::instance.get();
  if (panel && panel->isRunning()) callBack = {*panel, &TransitionsPanel::WaitAnimation};
  m_finishing.start(*this, &WeaponAnimationControl::finish);
}

// The second weapon of a line stands still while the panel of weapons is hidden.
void WeaponAnimationControl::playTweens() {
  OstrunLog::Log("m_step", m_step);
  Ref<Object> panel = UIManager::instance ? UIManager::instance->GetPanel("WeaponUI") : nullptr;
  // A panel that does not exist at all does not hold the tweens back.
  bool isStill = m_step == 2 && panel && !panel->isActive();
  for (const Ref<TweenAnimation>& tween : m_tweens) isStill ? tween->pause() : tween->restart();
}

Routine WeaponAnimationControl::finish() {
  // The animator needs a frame to enter the state just asked for; checked at once, it could still
  // report the old one and end the wait.
  co_await nextFrame();
  co_await untilOrTooLong([this] {
    // Any other state, or no running animator, counts as over. With m_delay at 0.8 the wait ends
    // at 80 percent of the animation; values above 1 act as 1.
    return !m_animator || !m_animator->isRunning() || m_animator->current().name != kGrowing ||
           m_animator->current().normalizedTime >= clamp01(m_delay);
  });
  playTweens();
  if (m_isPlayParticle && m_particle) m_particle->setActive(true);
  co_await seconds(m_particlemDelay);
  // Particles are switched off only when somebody is called back; otherwise they stay on.
  if (!callBack) co_return;
  if (m_particle) m_particle->setActive(false);
  callBack.fire();
}

void WeaponAnimationControl::AdaptEffectScale(const Ref<Object>& effect) {
  if (!effect || !effect->isActive()) return;
  auto systems = effect->getAllBelow<ParticleSystem>();
  for (const Ref<ParticleSystem>& system : systems) {
    float size = effect->scale().x;
    // The values are multiplied in place: at a scale of 2, a start size of 3 becomes 6.
    system->startSize *= size;
    system->startSpeed *= size;
    system->radius *= size;
    system->pull *= size;
  }
  OstrunLog::Log("delay", CommonTools::PlayEffect(systems));
}
