// What the other does to a fighter, and the finishers of both.
#include "core/toolkit/CommonTools.h"
#include "engine/base/Clock.h"
#include "engine/base/Numbers.h"
#include "game/hero/action/Damage.h"
#include "game/hero/model/PlayerAnimatorControl.h"
#include "game/hero/model/PlayerAnimatorEvent.h"
#include "game/hero/model/PlayerModelController.h"
#include "game/pk/Duel.h"
#include "game/pk/Fighter.h"
#include "game/run/control/GameControl.h"
#include "game/skills/SkillBase.h"
#include "game/skills/SkillEnemyData.h"
#include "game/skills/SkillManage.h"
#include "ui/audio/MusicManager.h"

using enum ActionState;
using Event = PlayerAnimatorEventType;

namespace {

// A guarded blow leaves a tenth of its damage and a guarded skill three tenths; both are passed as
// the share to damage().
constexpr float kGuarded = 0.1f, kGuardedSkill = 0.3f;  // what a guard lets through
constexpr float kSkillRest = 0.9f;  // seconds; skills touch far more often than their damage is meant for
constexpr float kPatience = 1;      // seconds for a pose that may never come
constexpr float kFinisherShare = 0.33f;
constexpr float kAngerOfTry = 70;  // that is left when a finisher fails
constexpr const char* kGuardHit = "防御中受击";
constexpr const char* kGetUp = "PK受伤浮空落地起身";
constexpr const char* kRise = "倒地起身";
constexpr const char* kRush = "PK终结技试探";
constexpr const char* kFinisher = "PK终结技施展";

// How a skill throws him. Those that carry enemies about only lift a fighter.
DuelFlight::Throw throwOf(int skill) {
  switch (skill) {
    case TypeSkill::火龙卷:
    case TypeSkill::飓风:
    case TypeSkill::龙卷风:
    case TypeSkill::雷霆万钧:
    case TypeSkill::龙卷风群:
      return {2.5f, 0.3f, 3};
  }
  // Only the FSM kind of enemy data describes a throw. For anything else a default Throw is
  // returned, and throwBack decides by its top whether he flies.
  Ref<SkillEnemyData> data = SkillManage::instance->getEnemyData(skill);
  auto thrown = dynamic_cast<const SkillEnemyDataFSM*>(data.get());
  return thrown ? DuelFlight::Throw{thrown->m_maxHeight, thrown->m_distance, thrown->m_accelerate}
                : DuelFlight::Throw();
}

void say(MusicManager::Human voice) {
  if (MusicManager::instance) MusicManager::PlayHuman(voice, 0, false);
}

void sayDead() {
  if (MusicManager::instance) MusicManager::PlayOneShotGame("PK死亡音", false, 1);
}

}  // namespace

// --- his health

float Fighter::endurance() const {
  return Damage::shareInDuel(defence(), GameControl::instance->PKDefendTransValue);
}

// Defence first, then the share, and the fraction is dropped at the end: 45 points at an endurance
// of 0.8, behind a guard of 0.1, give 3.6 and so cost 3.
int Fighter::damage(float value, float share) const {
  return truncated(endurance() * float(Damage::toEnemy(value)) * share);
}

// Whoever has nothing left has lost at once, even in the air.
bool Fighter::lose(int loss) {
  // One who is already down returns false, so the duel is decided once, by the hit that takes his
  // last point. Callers that must know of his death later look at health() instead.
  if (health() <= 0) return false;
  setHealth(std::max(0, health() - loss));
  // The full loss is reported, even beyond what he had: 30 against 10 left sets 0 and reports 30.
  onLoss(loss);
  if (health() > 0) return false;
  duel().decide(other());
  return true;
}

// --- blows

bool Fighter::strike(const PlayerAttackData& key, bool) {
  // One key of a blow hits once at most; onKeyCloses clears the flag for the next key.
  if (m_hasStruck || duel().isDecided()) return false;
  Fighter& foe = other();
  // The reach is mirrored by the facing. From place 2 with distances 0.5 to 2 it covers 2.5 to 4
  // to the right, or 1.5 to 0 to the left, so stands() has to sort its two ends.
  if (!foe.stands(place() + sign() * key.minAttackDistance, place() + sign() * key.maxAttackDistance, 0.5f))
    return false;
  float value = blow() * key.damageMultiple;
  if (foe.isGuarding()) {
    // A guarded blow uses up the key as well, though the answer is false as for a miss.
    m_hasStruck = true;
    foe.guard(foe.damage(value, kGuarded));
    return false;
  }
  // The key stays unspent here, so it can still hit in a later frame, for instance when his roll
  // ends before the key closes.
  if (!foe.isOpenToBlows() || foe.height() - height() > key.maxAttackHeight) return false;
  m_hasStruck = true;
  m_hitEffects.show(key, foe.m_hitEffects);
  say(MusicManager::Human::Hurt);
  foe.model->PlayHurtEffect();
  // The loss comes before the throw because beginHurt reads his health to choose between the hurt
  // and the death clip. That is why the result of lose() can be ignored.
  foe.lose(foe.damage(value));
  foe.throwBack({key.enemyFlyHeight, key.enemyDistance, key.enemyAccelerate}, key.hurtId);
  return true;
}

// Within a part of the road; `room` is the share of his own that counts.
bool Fighter::stands(float from, float to, float room) const {
  // The two stretches need only overlap. At place 3 with a sideOffset of 0.8 and a room of 0.5 he
  // fills 2.6 to 3.4.
  return std::max(from, to) >= place() - sideOffset * room &&
         std::min(from, to) <= place() + sideOffset * room;
}

bool Fighter::isOpenToBlows() const {
  // PKHurt is not excluded, so the blows of a chain can follow each other into the same hurt; only
  // in PKHurtFly is he out of reach.
  return !m_hasJustChanged && !isPKSkilling && !IsRoll() && m_state != PKHurtFly && !isOnFinisherStage();
}

void Fighter::guard(int loss) {
  if (lose(loss)) return SetState(PKDead);
  // The loss has counted already; while the clip of an earlier block runs, only the effects are
  // not started again.
  if (animator().IsName(kGuardHit)) return;
  animator().playDefendHurt();
  if (m_guardEffect) CommonTools::replayEffect(*m_guardEffect);
  if (MusicManager::instance) MusicManager::OnPKDefendSound();
  say(MusicManager::Human::defend);
}

// What is left of a skill that is over does nothing.
void Fighter::takeSkill(const SkillBase& skill, float value) {
  if (!skill.record() || duel().isDecided() || IsRoll() || m_hasJustChanged || isOnFinisherStage() ||
      m_skillRest > 0)
    return;
  // Set before the guard is looked at, so guarded touches are spaced by the same pause.
  m_skillRest = kSkillRest;
  if (isGuarding()) return guard(damage(value, kGuardedSkill));
  say(MusicManager::Human::Hurt);
  lose(damage(value));
  throwBack(throwOf(skill.m_type), 0);
}

// The loss arrives ready made: neither defence nor a share is applied, and a guard stops it
// entirely.
void Fighter::takeBullet(int loss) {
  if (duel().isDecided() || isGuarding() || IsRoll() || isOnFinisherStage() || isPKSkilling) return;
  // In the air he keeps flying; updateFlight finds his health at zero and lets him die on landing.
  if (lose(loss) && m_state != PKHurtFly) SetState(PKDead);
}

// --- being hurt

void Fighter::throwBack(const DuelFlight::Throw& hit, int kind) {
  faceOther();
  // The throw leads away from the other: at place 2 with the other at 5 it is -1. It has to begin
  // before SetState, as its height picks the state and neither begin method starts it.
  m_flight.begin(hit, place() < other().place() ? -1.f : 1.f);
  m_flight.top() > DuelFlight::kLowest ? SetState(PKHurtFly) : SetState(PKHurt, kind);
}

void Fighter::beginHurt(int kind) {
  // The dead are not held in the pose. Their death clip runs within PKHurt, so that the push back
  // is still carried out.
  m_hold = health() > 0 ? PKFreezeTime : 0;
  m_isHeld = false;
  m_hurtSpeed = 1;
  if (health() > 0) return raise(Event::Hurt, kind);
  raise(Event::PKDead_Ground);
  sayDead();
}

// Called after the hit, since beginHurt resets the speed to 1. At speed 2 a hold of 0.35 seconds
// is over in 0.175. While the pose is held, the model's own speed is left alone.
void Fighter::followBlow(float speed) {
  if (m_state != PKHurt) return;
  m_hurtSpeed = speed;
  if (!m_isHeld) model->SetAnimatorSpeed(speed);
}

void Fighter::updateHurt() {
  float seconds = Clock::delta() * m_hurtSpeed;
  holdPose(seconds);
  fly(seconds);
  bool isAlive = health() > 0;
  // Three things must be over before he moves on: the push, the hold and the clip.
  if (!m_flight.isOver() || m_hold > 0 || animator().GetCurrentStateNormalTime() < 1) {
    if (isAlive) steerHurt();
  } else if (isAlive) {
    goOn(&Fighter::afterHurt);
  } else {
    // Assigned directly, because SetState would begin PKDead and repeat the clip and the sound
    // that beginHurt has started.
    m_state = PKDead;  // he lies there already
  }
}

// First waits for the hurt clip to reach the share PKFreezeNormalTime, then freezes it there; only
// from then on does m_hold run down.
void Fighter::holdPose(float seconds) {
  if (m_hold <= 0) return;
  if (m_isHeld) {
    m_hold -= seconds;
    if (m_hold <= 0) animator().FreezeResumeAnimator();
  } else if (animator().IsTag("Hurt") && animator().GetCurrentStateNormalTime() >= PKFreezeNormalTime) {
    m_isHeld = true;
    animator().FreezePauseAnimator();
    animator().SetAnimAtTime(PKFreezeNormalTime);
  } else if (m_time > kPatience) {
    // Gives up the hold when the clip has not got there in time; otherwise updateHurt would wait
    // for m_hold for ever.
    m_hold = 0;
  }
}

void Fighter::fly(float seconds) {
  float way = m_flight.advance(seconds);
  Vec3 place = object().position();
  object().setPosition({place.x, m_ground + height(), place.z + way});
}

void Fighter::beginFlight(int) {
  m_isFalling = m_isUp = false;
  raise(Event::HurtFlyUp);
  duel().cheer(*this);
}

void Fighter::updateFlight() {
  // The second half of the state, after the landing: he no longer moves and only the clip of
  // getting up counts.
  if (m_isUp) {
    if (health() <= 0) return SetState(PKDead, 1);  // a bullet has met him while he got up
    if (isClipOver(kGetUp)) goOn(&Fighter::afterFall);
    return;
  }
  fly(Clock::delta());
  auto [left, right] = duel().sides();
  // Only the edge he flies towards counts, with his half room kept free: with the left side at 0
  // and a sideOffset of 0.8 he bounces at 0.8.
  bool isAtEdge = m_flight.direction() < 0 ? place() <= left + sideOffset : place() >= right - sideOffset;
  if (m_flight.isMoving() && isAtEdge) m_flight.bounce();
  // The exchange lets the event out only once, in the first frame past the top.
  if (m_flight.hasPassedTop() && !std::exchange(m_isFalling, true)) raise(Event::HurtFlyFall);
  if (!m_flight.isOver()) return;
  if (health() <= 0) return SetState(PKDead, 1);
  m_isUp = true;
  m_time = 0;
  animator().Play(kGetUp);
}

void Fighter::beginDead(int fall) {
  raise(Event::PKDead_Ground, fall);
  sayDead();
}

// --- finishers

void Fighter::beginFinisher(int) {
  // Paid at the start, so a try that never catches the other has its price too; beginFinishAction
  // takes the rest.
  angerPower = kAngerOfTry;
  model->PlayPKFinishStart();
  if (m_startEffect) m_startEffect->setActive(true);
  if (MusicManager::instance) MusicManager::PKUtimateStart();
}

void Fighter::updateFinisher() {
  if (m_time >= PKFinishStartTime) SetState(PKFinishRush);
}

void Fighter::beginRush(int) {
  m_speed = pkFinishRushSpeed;
  model->PlayPKFinishRush();
  if (m_rushEffect) m_rushEffect->setActive(true);
}

void Fighter::updateRush() {
  if (isClipOver(kRush)) return endRush("终结技没有抓住对方，发动失败！");
  setPlace(place() + sign() * m_speed * Clock::delta());
  Fighter& foe = other();
  // A roll only postpones the catch: the rush goes on and can still get him afterwards. With 0.8
  // for both, they meet when their places are 1.6 apart.
  if (foe.IsRoll() || !foe.stands(place(), place() + sign() * sideOffset, 1)) return;
  if (!foe.isGuarding()) return SetState(PKFinishAction);
  // No loss, but the block is shown and heard.
  foe.guard(0);
  endRush("终结技被对方防御，发动失败！");
}

void Fighter::endRush(const char* news) {
  faceOther();
  tell(news);
  SetState(Stand);
}

void Fighter::beginFinishAction(int) {
  angerPower = 0;
  duel().finisher.begin(*this);
  model->PlayPKFinishAction();
}

void Fighter::updateFinishAction() {
  if (!isClipOver(kFinisher)) return;
  SetState(Stand);
  animator().Play("Stand");
  duel().finisher.end();
  // The finisher costs health only here, after its clip and with the performer standing again.
  other().takeFinisher();
}

void Fighter::beginFinishHurt(int performer) {
  m_isUp = false;
  raise(Event::PKFinishHurt, performer);
}

void Fighter::takeFinisher() {
  m_isUp = true;
  // He stays in the same state, so the clip and time of the suffering are cleared by hand before
  // isClipOver judges the rise.
  m_hasClip = false;
  m_time = 0;
  // A fixed share of maxHP that ignores defence: 330 of 1000.
  if (lose(int(kFinisherShare * float(maxHP))))
    SetState(PKDead, 1);
  else
    animator().Play(kRise);
}

void Fighter::updateFinishHurt() {
  // Until takeFinisher sets m_isUp he just waits, however long the performer's clip takes.
  if (m_isUp && isClipOver(kRise)) goOn(&Fighter::afterFall);
}
