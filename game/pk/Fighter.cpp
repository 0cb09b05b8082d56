/*
 * Drives one fighter of a duel as a state machine: SetState leaves the old state, clears what
 * belonged to it and calls the begin of the new one from kRules, and onFrame calls that state's
 * update. Updates move him along the road and end their state when a clip is over or when he
 * chooses something else. Afterwards he is turned to the other fighter, whom he finds through
 * Duel, and kept apart from him. prepare has to come first, as nearly everything reaches for the
 * model, and putOn then loads the blows of his weapon.
 */
#include "game/pk/Fighter.h"

#include "core/events/GameEventDispatcher.h"
#include "core/log/OstrunLog.h"
#include "engine/animation/Animator.h"
#include "engine/base/Clock.h"
#include "engine/scene/Class.h"
#include "engine/scene/Project.h"
#include "engine/scene/Template.h"
#include "game/hero/action/ModelControl.h"
#include "game/hero/camera/CameraFollow.h"
#include "game/hero/model/PlayerAnimatorControl.h"
#include "game/hero/model/PlayerAnimatorEvent.h"
#include "game/hero/model/PlayerModelController.h"
#include "game/pets/PetAnimatorControl.h"
#include "game/pets/PetControl.h"
#include "game/pets/PetModelController.h"
#include "game/pk/Duel.h"
#include "game/pk/PKAnimatorEventReceiver.h"
#include "game/pk/PKTutorial.h"
#include "game/run/control/GameControl.h"
#include "game/run/control/Master.h"
#include "game/skills/SkillHelper.h"
#include "game/skills/SkillManage.h"
#include "ui/audio/MusicManager.h"

using enum ActionState;
using Event = PlayerAnimatorEventType;

const Class Fighter::description = Class::of<Fighter>("Fighter").FIELDS(
    Fighter, runSpeed, defentMoveBackSpeed, pkRollSpeed, pkFinishRushSpeed, moveDamp, sideOffset, pkAiOffset,
    PKFinishStartTime, PKFreezeTime, PKFreezeNormalTime, doubleAttackTime, groundCircle);

// One row for a state: what starts it, and what runs in each frame. Either may be null, and then
// nothing is called. The parameter is the one given to SetState, such as the direction of a roll.
struct Fighter::Rules {
  ActionState state;
  void (Fighter::*begin)(int parameter) = nullptr;
  void (Fighter::*update)() = nullptr;
};

// SkillBQ and SkillNext have no update, so they last until somebody sets another state, as
// endSkill does. For a state without a row, such as None, rulesOf answers empty rules.
const Fighter::Rules Fighter::kRules[] = {
    {PKStart, &Fighter::show<Event::PKStart>, &Fighter::updateOpening},
    {Stand, &Fighter::beginStand, &Fighter::updateFree},
    {Run, &Fighter::beginWalk, &Fighter::updateFree},
    {DefendMoveBack, &Fighter::beginGuard, &Fighter::updateFree},
    {Attack, &Fighter::beginAttack, &Fighter::updateAttack},
    {SpecialAttack, &Fighter::beginSpecialAttack, &Fighter::updateAttack},
    {Roll, &Fighter::beginRoll, &Fighter::updateRoll},
    {Skill, &Fighter::show<Event::Skill>, &Fighter::updateSkill},
    {SkillBQ, &Fighter::show<Event::SkillBQ>},
    {SkillNext, &Fighter::show<Event::SkillNext>},
    {PKHurt, &Fighter::beginHurt, &Fighter::updateHurt},
    {PKHurtFly, &Fighter::beginFlight, &Fighter::updateFlight},
    {PKFinishStart, &Fighter::beginFinisher, &Fighter::updateFinisher},
    {PKFinishRush, &Fighter::beginRush, &Fighter::updateRush},
    {PKFinishAction, &Fighter::beginFinishAction, &Fighter::updateFinishAction},
    {PKFinishHurt, &Fighter::beginFinishHurt, &Fighter::updateFinishHurt},
    {PKDead, &Fighter::beginDead},
    {PKWin, &Fighter::beginWin, &Fighter::updateWin},
};

namespace {

constexpr float kRolling = 0.75f;        // the share of a roll in which he moves
constexpr float kLongestBlend = 0.4f;    // seconds; a clip that has not come by then will not come
constexpr float kPush = 8;               // metres a second, for two who stand in the same place
constexpr float kLeastRatio = 0.00001f;  // an animation at speed 0 would never begin
constexpr float kWayOfOpening = 2;       // metres that both leap back in it
constexpr float kCelebration = 4;        // seconds until the result
constexpr const char* kRollForward = "PK前进翻滚";
constexpr const char* kRollBackward = "PK后进翻滚";

}  // namespace

// --- who he is

Duel& Fighter::duel() const {
  return *Duel::instance;
}
Fighter& Fighter::other() const {
  return duel().otherOf(*this);
}
PlayerAnimatorControl& Fighter::animator() const {
  return *model->aniControl;
}

// May be called again: the old camera is destroyed, and receivers are added only where there are
// none. Roles count from 0, but the attack data and the effects from 1: role 2 loads data 3 and
// effects of Player_3, yet the camera PKFinish_2.
void Fighter::prepare(Object& body, int ofRole) {
  role = ofRole;
  model = body.get<PlayerModelController>();
  m_attacks = body.child(0).getOrAdd<ModelControl>();
  m_attacks->load(role + 1);
  // Makes the next putOn load the blows even if the set has the same number as before.
  m_set = -1;
  // His present height counts as the ground from now on, so he must not be in the air here.
  m_ground = object().position().y;
  if (groundCircle) m_circleHeight = groundCircle->localPosition().y;
  m_hitEffects.load(body, m_attacks->data.hurtEffectNames, m_attacks->data.hurtPosNames);
  auto effect = [&](const std::string& name) {
    return HitEffects::hidden(name.empty() ? nullptr : body.findBelow(name));
  };
  m_startEffect = effect(m_attacks->data.PKFinishStartEffectName);
  m_rushEffect = effect(m_attacks->data.PKFinishRushEffectName);
  m_guardEffect = HitEffects::hidden(model->CreatePlayerEffect("Players/Effect/All/Defend"));
  finishEffect = HitEffects::hidden(
      model->CreatePlayerEffect(fmt::format("Players/Effect/Player_{}/EndSkill", role + 1)));
  if (finishCamera) finishCamera->destroy();
  auto rig = Resources::load<Template>(fmt::format("PKFinishCamera/PKFinish_{}", role));
  finishCamera = rig ? Ref<Object>(rig->copyInactive()) : nullptr;
  for (Ref<Animator>& animated : model->modelTrans->getAllBelow<Animator>())
    if (!animated->object().get<PKAnimatorEventReceiver>())
      animated->object().add<PKAnimatorEventReceiver>().Init(role);
  body.setLayerOfAll(Project::layer("Player"));  // flashes leave it in the picture
}

void Fighter::putOn(int number) {
  model->PutOnWeapon(number);
  const ModelControlData& data = m_attacks->data;
  int set = data.setOf(number);
  // Weapons of one set share their blows. The chain then stays as it is, and only the model gets
  // the new weapon.
  if (std::exchange(m_set, set) == set) return;
  // Data made for duels goes first. If it has 2 groups, sets 0 and 1 use them and set 2 takes the
  // common data. If that has no set 2 either, the old chain stays.
  bool hasOwn = set < std::ssize(data.PKAllAttacksData);
  const auto& groups = hasOwn ? data.PKAllAttacksData : data.allAttacksData;
  const auto& specials = hasOwn ? data.PKSpecialAttackData : data.specialAttackData;
  if (set >= std::ssize(groups)) return;
  if (groups.size() > 1) model->SetInteger("attacksIndex", set);
  m_chain.load(attacks(groups[set]), set < std::ssize(specials) ? specials[set] : PlayerAttackDataArray(),
               model->object());
}

void Fighter::showPet(bool isShown) const {
  if (pet) pet->object().setActive(isShown);
}

void Fighter::showCircle(bool isShown) const {
  if (groundCircle) groundCircle->setActive(isShown);
}

void Fighter::setPaused(bool isPaused) const {
  auto pause = [isPaused](AnimatorControl& control) {
    isPaused ? control.GamePauseAnimator() : control.GameResumeAnimator();
  };
  pause(animator());
  // Wings and pet have animators of their own, which would go on moving in a pause.
  if (model->CheckWingShow()) pause(*model->wingControl);
  if (pet && pet->petModelCtrl) pause(*pet->petModelCtrl->aniControl);
}

// --- changing the state

const Fighter::Rules& Fighter::rulesOf(ActionState state) {
  static const Rules none{None};
  for (const Rules& rules : kRules)
    if (rules.state == state) return rules;
  return none;
}

// The winner of a duel stands still as long as the last blow is seen in slow motion.
void Fighter::SetState(ActionState next, int parameter) {
  if (hasWin && duel().isSlow() && next != Stand) return;
  // Asking for the present state again does nothing, except for a new hit, which has to start the
  // hurt or the throw anew.
  if (next == m_state && !isOneOf(next, PKHurt, PKHurtFly)) return;
  // Must come before m_state changes, since leave judges by the state he is still in.
  leave(next);
  m_state = next;
  const char* side = this == &duel().opponent() ? "敌方状态: " : "我方状态: ";
  OstrunLog::Log(RecycledText(side).append(nameOf(next)));
  // Counts changes instead of comparing states, so a caller can tell that something has begun even
  // when the same state was entered again.
  ++m_changes;
  m_hasJustChanged = true;
  m_hasClip = false;
  m_time = m_speed = m_moveSpeed = 0;
  animator().SetFloat("MoveSpeed", 1);
  onStateBegins();
  if (auto begin = rulesOf(next).begin) (this->*begin)(parameter);
}

void Fighter::leave(ActionState next) {
  m_chain.resetClock();
  if (isOneOf(m_state, Attack, SpecialAttack)) m_chain.breakOff();
  model->SetAnimatorSpeed(1);
  if (isHurt()) {
    animator().FreezeResumeAnimator();
    // From one hit to the next he keeps his height, and the flight raises him from there. Any
    // other state puts him on the ground at once.
    if (!isOneOf(next, PKHurt, PKHurtFly)) {
      m_flight.land();
      fly(0);
    }
  }
  m_hasStruck = false;
  for (const Ref<Object>& effect : {m_startEffect, m_rushEffect})
    if (effect) effect->setActive(false);
}

void Fighter::raise(PlayerAnimatorEventType type, int param1, int param2) const {
  GameEventDispatcher::dispatcherEvent(*model, PlayerAnimatorEvent(type, param1, param2));
}

template <PlayerAnimatorEventType type>
void Fighter::show(int parameter) {
  raise(type, parameter);
}

void Fighter::onFrame() {
  m_hasJustChanged = false;
  if (!model || !Master::IsGameRun()) return;
  float seconds = Clock::delta();
  m_time += seconds;
  rollDelayTimer = std::max(0.f, rollDelayTimer - seconds);
  m_skillRest = std::max(0.f, m_skillRest - seconds);
  if (duel().isOn() && !PKTutorial::instance->isOn() && growsAngry())
    angerPower = std::min(100.f, angerPower + seconds * 10 / 6 * (1.5f - 0.5f * healthShare()));
  if (auto update = rulesOf(m_state).update) (this->*update)();
  if (isOneOf(m_state, Stand, Run, DefendMoveBack)) faceOther();
  // Comes last, so that it corrects the place which the update has given him in this frame.
  if (!isOnFinisherStage()) keepApart();
}

// His circle stays on the ground when he is in the air.
void Fighter::onLateFrame() {
  if (!groundCircle || !groundCircle->isActive()) return;
  Vec3 place = groundCircle->localPosition();
  float height = m_circleHeight + m_ground - object().position().y;
  if (place.y != height) groundCircle->setLocalPosition({place.x, height, place.z});
}

// What a fighter or his player chooses ends the present step, and may be the same again. Whoever chooses nothing stands.
void Fighter::goOn(void (Fighter::*choose)()) {
  leave(None);
  // With None as his state he may choose the one he was just in, which SetState would otherwise
  // ignore.
  m_state = None;
  int changes = m_changes;
  (this->*choose)();
  if (changes == m_changes) SetState(Stand);
}

// --- what he can do now

bool Fighter::IsAttackState() const {
  return isOneOf(m_state, Attack, SpecialAttack, PKFinishStart, PKFinishRush, PKFinishAction);
}
bool Fighter::CheckPKFinish() const {
  return isOneOf(m_state, PKFinishStart, PKFinishRush) || isOnFinisherStage();
}
bool Fighter::isOnFinisherStage() const {
  return isOneOf(m_state, PKFinishAction, PKFinishHurt);
}
bool Fighter::isHurt() const {
  return isOneOf(m_state, PKHurt, PKHurtFly);
}
bool Fighter::isFree() const {
  return isOneOf(m_state, Stand, Run, DefendMoveBack) && !isPKSkilling;
}

bool Fighter::CheckSpecialAttack() {
  if (!isFree()) return false;
  SetState(SpecialAttack);
  return true;
}

bool Fighter::CheckPKFinishAttack() {
  if (!isFree() || angerPower < 100 || SkillManage::isSkill()) return false;
  SetState(PKFinishStart);
  return true;
}

// Out of a guard he rolls back.
bool Fighter::UsePKRoll() {
  // A roll also gets him out of PKHurt, but not out of a throw, not without health, and not while
  // the other one's skill goes on.
  bool isHurt = m_state == PKHurt && health() > 0 && !other().isPKSkilling;
  if (!isReadyToRoll() || !(isHurt || isFree())) return false;
  roll(isGuarding() ? -1 : 1);
  return true;
}

void Fighter::roll(int direction) {
  SetState(Roll, direction);
  // SetState may have refused the roll of a winner, and then no delay begins.
  if (IsRoll()) rollDelayTimer = GameControl::instance->PKRollDelay;
}

// --- where he is

float Fighter::place() const {
  return object().position().z;
}
float Fighter::distance() const {
  return std::abs(other().place() - place());
}
float Fighter::room() const {
  return sideOffset + other().sideOffset - pkAiOffset;
}
bool Fighter::isLeft() const {
  return SkillHelper::isLeft(object());
}
void Fighter::turn(bool toLeft) {
  SkillHelper::setLeft(object(), toLeft);
}

void Fighter::faceOther() {
  float way = other().place() - place();
  if (way == 0 || (way < 0) == isLeft()) return;
  turn(way < 0);
  onTurned();
}

void Fighter::setPlace(float z) {
  Vec3 place = object().position();
  object().setPosition({place.x, place.y, z});
}

void Fighter::walk() {
  if (m_speed == 0) return;
  m_moveSpeed = blend(m_moveSpeed, m_speed, Clock::delta() * moveDamp);
  // In a guard both speeds are below 0, so the ratio is not: -1 of -2 plays the clip at half its
  // pace while he moves back.
  float ratio = m_moveSpeed / m_speed;
  animator().SetFloat("MoveSpeed", ratio == 0 ? kLeastRatio : ratio);
  setPlace(place() + sign() * m_moveSpeed * Clock::delta());
}

// Both stay in the picture, and on their side of the other. Whoever has rolled past him is pushed out of his place.
void Fighter::keepApart() {
  auto [left, right] = duel().sides();
  // clamp needs its limits in order, also when the visible stretch is narrower than he is.
  float from = left + sideOffset, to = std::max(from, right - sideOffset);
  float z = std::clamp(place(), from, to);
  const Fighter& foe = other();
  bool passes = IsRoll() || foe.IsRoll() || isPKSkilling || foe.isPKSkilling || foe.isOnFinisherStage();
  float way = z - foe.place();
  if (!passes && std::abs(way) < room() && height() <= 0 && foe.height() <= 0) {
    // If both stand in one place, the hero goes down the road and the opponent up. The same answer
    // for both would keep them together.
    float side = way < 0 || (way == 0 && &foe == &duel().opponent()) ? -1.f : 1.f;  // never the same
    z = std::clamp(moveTowards(z, foe.place() + side * room(), kPush * Clock::delta()), from, to);
  }
  if (z != place()) setPlace(z);
}

// --- standing, walking, guarding

// A whirl that he takes along goes on while he walks.
bool Fighter::isWhirling() const {
  return isPKSkilling && SkillManage::isType(TypeSkill::龙卷风移动);
}

void Fighter::beginStand(int) {
  if (!isWhirling()) raise(Event::Stand);
}
void Fighter::beginWalk(int) {
  m_speed = runSpeed;
  if (!isWhirling()) raise(Event::Run);
}
void Fighter::beginGuard(int) {
  m_speed = -defentMoveBackSpeed;
  raise(Event::DefendMoveBack);
}

void Fighter::updateFree() {
  if (hasWin && !duel().isSlow()) return SetState(PKWin);
  int changes = m_changes;
  duel().isOn() ? steer() : SetState(Stand);
  // steer may have begun another state. Its speed is not used before that state has its own
  // update.
  if (changes == m_changes) walk();
}

// A skill may have moved him, up too. Whoever has walked with it still shows it.
void Fighter::endSkill() {
  if (isHurt() || isOnFinisherStage()) return;
  fly(0);
  if (!isOneOf(m_state, Skill, SkillBQ, SkillNext, Stand, Run, DefendMoveBack)) return;
  // During a whirl no Stand event was raised, so Stand has to be entered anew even if he is in it.
  // DuelCaster::onEnd has ended the skill before it calls this, and so beginStand raises the event
  // again.
  m_state = None;
  SetState(Stand);
}

void Fighter::updateSkill() {
  if (isWhirling() && duel().isOn()) steer();
}

// --- blows

void Fighter::beginAttack(int) {
  faceOther();
  m_chain.begin();
  m_chain.takeGroup();
  m_withoutClip = 0;
  raise(Event::Attack, m_chain.group());
}

void Fighter::beginSpecialAttack(int) {
  faceOther();
  m_chain.beginSpecial("SpecialAttack");
  m_withoutClip = 0;
  if (MusicManager::instance)
    MusicManager::PlayOneShotGame(GameControl::instance->PKSpecialAttackMusicName, false, role);
  raise(Event::SpecialAttack, weapon);
}

void Fighter::updateAttack() {
  int changes = m_changes;
  switch (m_chain.advance(Clock::delta())) {
    case AttackChain::Course::Held:
      return walk();
    case AttackChain::Course::BlowOver:
      // Another blow needs a queued press and a blow that is left in the chain. A special attack
      // is over after its one blow.
      if (m_state == SpecialAttack || !m_chain.isNextQueued() || !m_chain.hasNext()) return endAttack();
      beginNextBlow();
      break;
    case AttackChain::Course::Free:
      break;
  }
  m_chain.play(Clock::delta());
  // Playing the blow may have changed his state, and what follows is only for an attack that still
  // goes on.
  if (changes != m_changes) return;
  m_withoutClip = m_chain.hasClip() ? 0 : m_withoutClip + Clock::delta();
  // Without its clip the attack might have no end, so after 0.4 seconds in a row without one it is
  // given up.
  if (m_withoutClip > kLongestBlend) return endAttack();
  if (m_state == Attack) steerBlow();
  if (changes == m_changes) walk();
}

void Fighter::beginNextBlow() {
  model->SetInteger("attackId", m_chain.next());
  // At blow 0 the chain starts from its beginning and may take another group, whose number the
  // animator has to learn.
  if (m_chain.next() == 0 && m_chain.takeGroup()) raise(Event::Attack, m_chain.group());
  m_chain.beginNext();
  m_hasStruck = false;
}

void Fighter::endAttack() {
  faceOther();
  goOn(&Fighter::afterBlows);
}

AnimatorControl& Fighter::body() {
  return animator();
}
void Fighter::setModelSpeed(float speed) {
  model->SetAnimatorSpeed(speed);
  other().followBlow(speed);
}
void Fighter::onBlowBegins(int blow) {
  if (MusicManager::instance) MusicManager::PalyRoleAttack(role, blow);
}
void Fighter::onBlowEnds() {
  if (m_chain.isClosed()) other().onOtherSpent();
}
void Fighter::shakeCamera(int shakeId) {
  if (CameraFollow::instance) CameraFollow::instance->ShowSmoothCameraShake(shakeId);
}

// --- rolling

void Fighter::beginRoll(int direction) {
  m_rollDirection = direction;
  animator().FreezeResumeAnimator();
  model->SetAnimatorSpeed(1);
  animator().Play(direction > 0 ? kRollForward : kRollBackward);
}

void Fighter::updateRoll() {
  bool isShown = animator().IsTag("PKRoll");
  m_hasClip = m_hasClip || isShown;
  float time = animator().GetCurrentStateNormalTime();
  if (isShown && time < kRolling)
    setPlace(place() + sign() * float(m_rollDirection) * pkRollSpeed * Clock::delta());
  // The roll is over when its clip was seen and has gone or run out. If the clip has not come
  // after 0.4 seconds he stops waiting, or he would stay in the roll.
  bool isOver = m_hasClip ? !isShown || time > 1 : m_time > kLongestBlend;
  if (!isOver) return;
  // He may have rolled past the other one, who is then behind him.
  faceOther();
  SetState(Stand);
}

// --- the opening, and the end

void Fighter::open() {
  faceOther();
  SetState(PKStart);
}

bool Fighter::isClipOver(std::string_view clip) {
  bool isShown = animator().IsName(clip);
  m_hasClip = m_hasClip || isShown;
  if (isShown) return animator().GetCurrentStateNormalTime() >= 1;
  // A clip that was seen and has gone counts as over, since it can be left between two frames
  // without reaching its end. One that never came ends the wait after 0.4 seconds, unless the
  // second question still finds it.
  return m_hasClip || (m_time > kLongestBlend && !animator().IsName(clip, true));
}

// In the clip they leap back, and now they stand there.
void Fighter::updateOpening() {
  if (!isClipOver("PK开场")) return;
  SetState(Stand);
  setPlace(place() - sign() * kWayOfOpening);
  // Changes the pose at once. A blend out of the leap would add the way of the clip to the one his
  // place has just been given.
  animator().Play("Stand");
  showPet(true);
  showCircle(true);
}

void Fighter::beginWin(int) {
  // The last blow has slowed the game down, and his celebration is to run at the usual pace. A
  // freeze or a changed speed of his own animator must go as well, or the clip would stand still
  // or drag.
  GameControl::instance->RestoreTimeScale();
  animator().FreezeResumeAnimator();
  model->SetAnimatorSpeed(1);
  raise(Event::PKWin);
}

void Fighter::updateWin() {
  if (m_time < kCelebration) return;
  // Starting the clock again keeps showResult from being called in each frame. As long as he stays
  // in this state it is called again after every 4 seconds.
  m_time = 0;
  duel().showResult();
}
