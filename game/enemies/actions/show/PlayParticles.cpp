// Plays an effect of the enemy from its beginning, and then puts it away.
#include "core/toolkit/CommonTools.h"
#include "engine/base/Clock.h"
#include "engine/render/ParticleSystem.h"
#include "game/enemies/actions/EnemyAction.h"

namespace {

// Waits for `delay`, plays the effects found on the object, and hides or destroys the object when
// their time is up, as the flags ask. Looping effects have no end here, so the action then stays
// until something else ends it.
class PlayParticles : public EnemyAction {
 public:
  static const ActionClass description;

  void onEnter() override {
    if (!gameObject) return finish();  // an earlier time has destroyed it
    gameObject->setActive(true);
    if (m_effects.empty()) m_effects = CommonTools::EffectsOf(*gameObject.get());
    CommonTools::StopEffect(m_effects);
    m_isLooping = std::ranges::any_of(m_effects, [](const auto& effect) { return effect->loop; });
    m_wait = delay;
    m_left = CommonTools::GetEffectTime(m_effects);
  }

  void onFrame() override {
    // A delay of 0 still passes through here: the first frame that takes it below 0 starts the
    // effect. With a delay of 0.5 and an effect of 2 seconds, the end comes about 2.5 seconds
    // after the start.
    if (m_wait >= 0) {
      m_wait -= Clock::delta();
      if (m_wait < 0) CommonTools::PlayEffect(m_effects);
    } else if (!m_isLooping) {
      m_left -= Clock::delta();
      if (m_left <= 0) putAway();
    }
  }

 private:
  void putAway() {
    finish();
    // Destroying wins when both flags are set.
    if (autoDestroy)
      gameObject->destroy();
    else if (autoInactive)
      gameObject->setActive(false);
  }

  Bound<Ref<Object>> gameObject;
  Bound<float> delay;
  Bound<bool> autoDestroy, autoInactive;

  CommonTools::Effects m_effects;
  bool m_isLooping = false;
  float m_wait = 0, m_left = 0;
};

const ActionClass PlayParticles::description =
    ActionClass::of<PlayParticles, EnemyAction>("PlayParticles")
        .FIELDS(PlayParticles, gameObject, delay, autoDestroy, autoInactive);

}  // namespace
