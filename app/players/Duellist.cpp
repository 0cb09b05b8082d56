#include "app/players/Duellist.h"

#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "game/pk/Duel.h"
#include "game/pk/HeroFighter.h"
#include "game/pk/PKAIControl.h"
#include "game/pk/PKTutorial.h"

namespace {

constexpr int kReaction = 13;             // frames: a quarter of a second
constexpr float kStrikeDistance = 1.9f;   // from here his blows reach
constexpr float kDanger = 4.2f;           // from here those of the other do, with the way that they make
constexpr float kBetweenBlows = 0.12f;    // seconds between two presses
constexpr int kPress = 2, kRollEnd = 20;  // frames; two short presses in a row make him roll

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
  m_seen.push_back(look());
  if (m_seen.size() <= kReaction) return;
  Sight sight = m_seen.front();
  m_seen.pop_front();

  bool isHurt = Duel::instance->hero().curState() == ActionState::PKHurt;
  bool wantsToRoll = isHurt && !std::exchange(m_wasHurt, isHurt) && chance(manner.rolls);
  m_wasHurt = isHurt;
  if (wantsToRoll && m_rollFrame == 0) {
    m_rollFrame = 1;
    m_rollSide = sight.way;
  }
  if (m_rollFrame > 0) return roll(controls);

  bool isInDanger = sight.isAttacking && std::abs(sight.way) < kDanger;
  if (std::exchange(m_wasAttacked, isInDanger) != isInDanger) m_guards = isInDanger && chance(manner.guards);
  if (m_guards) {
    strike(controls, false);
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
  if (wanted == PKTutorialType::翻滚 && m_rollFrame == 0) {
    m_rollFrame = 1;
    m_rollSide = way;
  }
  if (m_rollFrame > 0) return roll(controls);
  controls.walk(wanted == PKTutorialType::防御 ? -way : 0);
  strike(controls, wanted == PKTutorialType::攻击);
}

void Duellist::roll(Controls& controls) {
  strike(controls, false);
  int part = (m_rollFrame - 1) / kPress;  // a pause, a press, a pause, a press, and the roll itself
  controls.walk(part == 1 || part == 3 ? m_rollSide : 0);
  if (++m_rollFrame > kRollEnd) m_rollFrame = 0;
}

void Duellist::strike(Controls& controls, bool wants) {
  m_pause -= Clock::delta();
  bool isDue = wants && m_pause <= 0;
  controls.strike(isDue);
  if (isDue) m_pause = kBetweenBlows;
}
