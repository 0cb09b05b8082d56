/*
 * Lets the player's buttons and gear lead a fighter. Health, defence and attack are read from
 * Healthy and kept there, so this class holds no copy. Each frame the double press is worked out
 * first, then Fighter::onFrame calls the steering that uses it, and at the end the held key is
 * cleared and the panel refreshed.
 */
#include "game/pk/HeroFighter.h"

#include "engine/base/Clock.h"
#include "engine/scene/Class.h"
#include "game/hero/control/Healthy.h"
#include "game/hero/control/PlayerControl.h"
#include "game/hero/control/ShipsControl.h"
#include "game/pets/PetControl.h"
#include "game/pk/Duel.h"
#include "game/pk/DuelCaster.h"
#include "game/pk/PKTutorial.h"
#include "game/run/control/GameControl.h"
#include "game/run/control/Master.h"
#include "ui/pk/fight/PKGameRunPanel.h"
#include "ui/shell/panels/UIManager.h"

const Class HeroFighter::description = Class::of<HeroFighter, Fighter>("HeroFighter");

namespace {

constexpr int kTaughtBlows = 3;

}  // namespace

void HeroFighter::init() {
  m_control = object().get<PlayerControl>();
  m_control->setEnabled(false);  // here only its buttons and its gear count
  const ShipsControl& gear = *m_control->shipsContrl;
  prepare(*gear.Player, gear.playerId);
  Healthy::instance->Init();
  // Needs Healthy to be initialised, since maxHP is copied from it.
  takeGear();
  caster = object().getOrAdd<DuelCaster>();
}

void HeroFighter::takeGear() {
  const ShipsControl& gear = *m_control->shipsContrl;
  maxHP = Healthy::instance->maxHP;
  pet = gear.isHavePet ? PetControl::instance : Ref<PetControl>();
  int number = gear.weaponId;
  // The exchange stores the new number in any case. The second test covers the first call, when
  // the number may equal the default weapon 1 though no attacks are set yet.
  if (std::exchange(weapon, number) != number || !hasAttacks()) putOn(number);
}

int HeroFighter::health() const {
  return Healthy::instance->HealthyValue();
}
void HeroFighter::setHealth(int value) {
  Healthy::instance->HealthyValue(value);
}
int HeroFighter::defence() const {
  return Healthy::instance->GetDefend();
}
float HeroFighter::blow() const {
  return Healthy::instance->GetAttackValue(float(Healthy::instance->GetAttack()), true).value;
}

void HeroFighter::onLoss(int loss) {
  if (FightHud::current) FightHud::current->OnPlayerDropBlood(loss);
}
void HeroFighter::tell(const char* news) {
  if (UIManager::instance) UIManager::instance->showAlertTip(news);
}

void HeroFighter::turn(bool toLeft) {
  toLeft ? m_control->TurnLeft() : m_control->TurnRight();
}

// --- the player's buttons

bool HeroFighter::acceptsButtons() const {
  return Master::IsGameRun() && duel().isOn();
}

void HeroFighter::onFrame() {
  if (Master::IsGameRun() && m_control) {
    m_isDouble = m_doublePress.update(m_control->holdKeyType, Clock::delta());
    // steer() runs only while he is free, so the roll out of a hurt is asked for here.
    if (m_isDouble && curState() == ActionState::PKHurt) UsePKRoll();
  }
  Fighter::onFrame();
  if (!m_control) return;
  // Cleared after use: a button that is still held must set it again before the next frame, or he
  // stands.
  m_control->holdKeyType = HoldDirKey::None;
  if (!PKGameRunPanel::instance || !Master::IsGameRun()) return;
  PKGameRunPanel::instance->SetRollCDTime(rollDelayTimer, GameControl::instance->PKRollDelay);
  PKGameRunPanel::instance->SetEnegyPoint(angerPower);
}

// Away from the opponent he backs off with his guard up.
void HeroFighter::steer() {
  HoldDirKey held = m_control->holdKeyType;
  if (held == HoldDirKey::None) return SetState(ActionState::Stand);
  // Left of the opponent, the left key leads away; right of him, the right key does. At 2 against
  // 5, Left compares true with true and he guards.
  bool isAway = (held == HoldDirKey::Left) == (place() < other().place());
  if (m_isDouble && !isPKSkilling && isReadyToRoll()) return roll(isAway ? -1 : 1);
  SetState(isAway ? ActionState::DefendMoveBack : ActionState::Run);
}

void HeroFighter::CheckDoubleAttack() {
  if (isFree()) return SetState(ActionState::Attack);
  if (curState() != ActionState::Attack || !chain().hasClip() || chain().isNextQueued()) return;
  // A press counts only near the end of the blow, by default in its last 0.3 seconds; earlier ones
  // are dropped, not remembered.
  float left = chain().timeLeft();
  if (left >= 0 && left <= doubleAttackTime) chain().queueNext();
}

// In the lessons one press shows him what a chain is.
void HeroFighter::steerBlow() {
  bool isTaught = PKTutorial::instance->isOn() && chain().next() + 1 < kTaughtBlows;
  if (isTaught && chain().hasClip() && !chain().isNextQueued()) chain().queueNext();
}

void HeroFighter::afterBlows() {
  // Gear changed during the chain is taken up now, when its blows are over.
  takeGear();
}
