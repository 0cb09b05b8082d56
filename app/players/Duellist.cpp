/*
 * Turns a delayed view of the opponent into steps and blows. In each frame a roll comes first,
 * then guarding, then walking up and striking. Chances are drawn once per hit or attack and kept,
 * not drawn again in each frame. The lessons skip the delay and the chances and follow the
 * tutorial's wish.
 */
#include "app/players/Duellist.h"

#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "game/pk/Duel.h"
#include "game/pk/HeroFighter.h"
#include "game/pk/PKAIControl.h"
#include "game/pk/PKTutorial.h"

namespace {

constexpr float kStrikeDistance = 1.9f;  // from here his blows reach
constexpr float kDanger = 4.2f;          // from here those of the other do, with the way that they make
constexpr float kBetweenBlows = 0.12f;   // seconds between two presses

bool chance(float rate) {
  return Random::range(0.f, 1.f) < rate;
}

}  // namespace

Duellist::Sight Duellist::look() {
  const Fighter& foe = Duel::instance->opponent();
  return {foe.place() - Duel::instance->hero().place(), foe.IsAttackState(),
          foe.curState() == ActionState::PKHurtFly};
}

void Duellist::act(const DuelManner& manner, Controls& controls) {
  if (!Duel::instance->isOn()) return controls.letGo();
  const Sight* seen = m_reaction.see(look());
  if (!seen) return;
  Sight sight = *seen;

  // His own pain is read directly, without the delay that the view of the opponent has.
  bool isHurt = Duel::instance->hero().curState() == ActionState::PKHurt;
  bool wantsToRoll = isHurt && !std::exchange(m_wasHurt, isHurt) && chance(manner.rolls);
  // The exchange above is skipped while he is not hurt, so this line clears the flag for the next
  // hit.
  m_wasHurt = isHurt;
  if (wantsToRoll && !m_roll.isOn()) m_roll.begin(sight.way);
  if (m_roll.isOn()) return roll(controls);

  bool isInDanger = sight.isAttacking && std::abs(sight.way) < kDanger;
  if (std::exchange(m_wasAttacked, isInDanger) != isInDanger) m_guards = isInDanger && chance(manner.guards);
  if (m_guards) {
    strike(controls, false);
    // Guarding means walking away: with an attacker 3 to the right, he walks to the left.
    return controls.walk(-sight.way);
  }
  bool isNear = std::abs(sight.way) < kStrikeDistance;
  controls.walk(manner.walks && !isNear && !sight.isDown ? sight.way : 0);
  strike(controls, manner.strikes && isNear && !sight.isDown);
}

// A new player does what he is told.
void Duellist::learn(Controls& controls) {
  PKTutorialType wanted = PKTutorial::instance->pkType();
  float way = look().way;
  if (wanted == PKTutorialType::翻滚 && !m_roll.isOn()) m_roll.begin(way);
  if (m_roll.isOn()) return roll(controls);
  controls.walk(wanted == PKTutorialType::防御 ? -way : 0);
  strike(controls, wanted == PKTutorialType::攻击);
}

void Duellist::roll(Controls& controls) {
  strike(controls, false);
  m_roll.goOn(controls);
}

void Duellist::strike(Controls& controls, bool wants) {
  // Needs a call in each frame to count down. With frames of 0.05 s the pause goes 0.12, 0.07,
  // 0.02, -0.03, and the frames in between release the button.
  m_pause -= Clock::delta();
  bool isDue = wants && m_pause <= 0;
  controls.strike(isDue);
  if (isDue) m_pause = kBetweenBlows;
}
