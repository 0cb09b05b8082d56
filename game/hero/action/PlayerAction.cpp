/*
 * Runs the hero as a state machine. `SetState` refuses a request or clears up the old state, stops
 * him and calls the begin function of the new one from `kRules`; `OnUpdate` calls the matching
 * update in each frame. States that end by themselves go through `finish` to None. Hurts, rolls
 * and boss clips are timed by the animator, which may show a clip only some frames after it was
 * asked for, so their updates remember whether it has been seen. `Init` must come first, since
 * nearly everything here uses the hero, his model and its animator.
 */
#include "game/hero/action/PlayerAction.h"

#include "core/events/GameEventDispatcher.h"
#include "core/log/OstrunLog.h"
#include "engine/base/Clock.h"
#include "engine/scene/Class.h"
#include "game/enemies/boss/BossCG.h"
#include "game/hero/camera/BounceCameraEffect.h"
#include "game/hero/camera/CameraFollow.h"
#include "game/hero/camera/CameraParameterRecorder.h"
#include "game/hero/control/PlayerControl.h"
#include "game/hero/control/ShipsControl.h"
#include "game/hero/model/PlayerAnimatorControl.h"
#include "game/hero/model/PlayerAnimatorEvent.h"
#include "game/hero/model/PlayerModelController.h"
#include "game/run/control/LevelModelManager.h"
#include "game/run/roads/GroundManager.h"
#include "game/skills/SkillBase.h"
#include "game/skills/SkillManage.h"
#include "game/tutorial/TutorialManager.h"
#include "ui/audio/MusicManager.h"

using enum ActionState;
using Event = PlayerAnimatorEventType;

const Class PlayerAction::description =
    Class::of<PlayerAction, MovementBehaviour>("PlayerAction")
        .field("attackGroupId", &PlayerAction::attackGroupId, &PlayerAction::setAttackGroupId)
        .FIELDS(PlayerAction, hurt1AnimName, hurt2AnimName, specialAttackAnimName, QTEArmWeakFailAnimName,
                QTEActionAnimName, QTEHeadWeakFailAnimName, doubleAttackTime, hurtHeight, hurtDistance,
                hurtKeyframe, bounceFallAnimTime, goAnimShowTime, openAutoRun);

// A state without a row begins and goes on without any work here: whoever asked for it ends it, too.
struct PlayerAction::Rules {
  ActionState state;
  void (PlayerAction::*begin)(int parameter) = nullptr;
  void (PlayerAction::*update)() = nullptr;
};

// `Bounce` has no begin function here because a jump needs a whole arc and not one number:
// `beginBounce` does that work around `SetState`. Both kinds of blow share one update, and the
// three boss clips share both functions.
const PlayerAction::Rules PlayerAction::kRules[] = {
    {Stand, &PlayerAction::beginStand, &PlayerAction::updateStand},
    {Run, &PlayerAction::beginRun, &PlayerAction::updateRun},
    {Attack, &PlayerAction::beginAttack, &PlayerAction::updateAttack},
    {SpecialAttack, &PlayerAction::beginSpecialAttack, &PlayerAction::updateAttack},
    {Roll, &PlayerAction::beginRoll, &PlayerAction::updateRoll},
    {Hurt, &PlayerAction::beginHurt, &PlayerAction::updateHurt},
    {Dead, &PlayerAction::show<Event::Dead>},
    {Push, &PlayerAction::show<Event::Push>},
    {Skill, &PlayerAction::show<Event::Skill>},
    {SkillBQ, &PlayerAction::show<Event::SkillBQ>},
    {SkillNext, &PlayerAction::show<Event::SkillNext>},
    {CG, &PlayerAction::show<Event::CG>},
    {Bounce, nullptr, &PlayerAction::updateBounce},
    {Fall, &PlayerAction::show<Event::Fall>, &PlayerAction::updateFall},
    {WeakFail, &PlayerAction::beginBossClip, &PlayerAction::updateBossClip},
    {BossAction, &PlayerAction::beginBossClip, &PlayerAction::updateBossClip},
    {HeadWeakFail, &PlayerAction::beginBossClip, &PlayerAction::updateBossClip},
};

namespace {

constexpr float kLongestBlend = 0.3f;  // seconds; a clip that has not come by then will not come
constexpr float kSlowJump = 5;         // up to this speed he only drops
constexpr float kRolling = 0.75f;      // the share of a roll in which he moves

// Relies on the order in which `ActionState` lists its values: a state put between Bounce and Push
// is locked by the button tests below, too.
bool isBetween(ActionState state, ActionState first, ActionState last) {
  return state >= first && state <= last;
}

// He can walk in this skill, and its clip goes on meanwhile. A pet shows its own.
bool isWhirling() {
  if (!SkillManage::isType(TypeSkill::龙卷风移动)) return false;
  const Ref<SkillBase>& skill = SkillManage::instance->getSkillBaseCurrent();
  return skill && !skill->isPet();
}

}  // namespace

void PlayerAction::Init() {
  m_hero = PlayerControl::instance;
  m_model = m_hero->characterModelCtrl;
  m_body = m_model->aniControl;
  m_attack.Init(*m_hero);
  // Comes after the lines above, because `SetState` already uses the attack, the hero and the
  // body.
  SetState(Stand);
  ChangeWeaponEffect(m_hero->shipsContrl->weaponId);
}

// --- changing the state

const PlayerAction::Rules& PlayerAction::rulesOf(ActionState state) {
  static const Rules none{None};
  for (const Rules& rules : kRules)
    if (rules.state == state) return rules;
  return none;
}

// Once he has begun to walk he goes on until the next frame, whatever he or a light hit asks for.
bool PlayerAction::isRefused(ActionState next) const {
  bool isLight = isOneOf(next, None, Stand, Run, Hurt);
  // Asking again for the current state changes nothing, so a second hit during Hurt doesn't start
  // the hurt anew.
  return (m_hero->stateFrameProtect && isMoveState() && isLight) || next == curState;
}

void PlayerAction::SetState(ActionState state, int parameter) {
  // Stands before the refusal, so even a refused request resets the clock of the chain.
  m_attack.resetClock();
  if (isRefused(state)) return;
  // Must run while `curState` is still the old state, since it decides by it what to clear up.
  leave();
  curState = state;
  OstrunLog::Log(RecycledText("我方状态: ").append(nameOf(state)));

  // He is stopped before the begin function runs, because `beginRun` and `beginRoll` then set a
  // speed of their own.
  m_hero->stop();
  m_body->SetFloat("MoveSpeed", 1);
  m_hero->stateFrameProtect = true;
  if (auto begin = rulesOf(state).begin) (this->*begin)(parameter);
}

void PlayerAction::force(ActionState state) {
  // Lifts only the protection of the frame; the state he is already in is still refused.
  m_hero->stateFrameProtect = false;
  SetState(state);
}

// Goes round `SetState`: nothing is cleared up and no begin function runs. For a state other than
// SkillNext only `curState` changes, without an event.
void PlayerAction::SetStateSkillNext(ActionState state, int parameter) {
  curState = state;
  if (state != SkillNext) return;
  m_hero->CurrentSpeed(0);
  raise(Event::SkillNext, parameter);
}

void PlayerAction::leave() {
  if (curState == Run) MusicManager::StopHumanLoopAudio();
  if (isOneOf(curState, Attack, SpecialAttack)) m_attack.breakOff();
  if (IsHurtState()) land();
}

void PlayerAction::finish() {
  land();
  // None lets the same state begin again, which `isRefused` would otherwise prevent.
  curState = None;
}

// Takes back the height that `fly` has added, so that a hurt broken off in the air doesn't leave
// him floating. The height is then 0, and a second call moves nothing.
void PlayerAction::land() {
  if (curHurtHeight > 0) m_hero->object().translate(-kUp * curHurtHeight);
  curHurtHeight = 0;
}

void PlayerAction::raise(PlayerAnimatorEventType type, int param1, int param2) {
  GameEventDispatcher::dispatcherEvent(*m_model, PlayerAnimatorEvent(type, param1, param2));
}

// Gives each event a function of its own with the signature that the table needs.
template <PlayerAnimatorEventType type>
void PlayerAction::show(int parameter) {
  raise(type, parameter);
}

void PlayerAction::OnUpdate() {
  if (auto update = rulesOf(curState).update) (this->*update)();
}

// --- what he can do now

bool PlayerAction::IsAttackState() const {
  return isOneOf(curState, Attack, EndSkill, SpecialAttack);
}
bool PlayerAction::IsForceHurtState() const {
  // Narrower than `updateHurt`, which throws him back for any kind but 0.
  return curState == Hurt && m_hurtKind == 1;
}
bool PlayerAction::IsPlayerCanDead() const {
  return !IsForceHurtState() && !isOneOf(curState, Bounce, Fall) && !isBounceToBoss;
}
bool PlayerAction::LockButtonState() const {
  return isOneOf(curState, Hurt, Dead, Roll) || isBetween(curState, Bounce, Push) ||
         SkillManage::isSkillLockMove() || BossCG::s_isLockPlayer();
}
// Differs from `LockButtonState` in leaving out the tests for Hurt and Dead.
bool PlayerAction::SkillLockButtonState() const {
  return IsRoll() || isBetween(curState, Bounce, Push) || SkillManage::isSkillLockMove() ||
         BossCG::s_isLockPlayer();
}
bool PlayerAction::CantPlayerHurt() const {
  return isOneOf(curState, CG, Bounce, Fall, WeakFail, EndSkill, BossAction, HeadWeakFail, Push, Roll) ||
         isBounceToBoss;
}

// --- standing and running

void PlayerAction::beginStand(int) {
  if (!isWhirling()) raise(Event::Stand);
  m_standTime = goAnimShowTime;
}

void PlayerAction::updateStand() {
  const auto& roads = GroundManager::instance;
  const auto& level = LevelModelManager::instance;
  // Once the arrow has shown, the time is used up and this line returns until he stands anew, so
  // it shows once for each stand. An active field, a finished level, pushing or a tutorial only
  // pauses the countdown.
  if (m_standTime <= 0 || !roads || roads->hasFieldActive || (level && level->isLevelFinish)) return;
  if (m_hero->isPush() || TutorialManager::instance->isTutorial) return;
  m_standTime -= Clock::delta();
  if (m_standTime <= 0) roads->ShowGoAnimation();
}

void PlayerAction::beginRun(int) {
  if (!isBounceToBoss) {
    m_hero->CurrentSpeed(m_hero->runSpeed);
    if (MusicManager::instance) MusicManager::PlayHuman(MusicManager::Human::walk, 0, true);
  }
  if (!isWhirling()) raise(Event::Run);
}

// On the back of a boss he has no speed of his own.
void PlayerAction::updateRun() {
  // Off the boss this does nothing, so it can be called in any run.
  UpdateRunOnBoss(m_hero->runSpeed * Clock::delta());
}

void PlayerAction::StartAutoRun() {
  if (!openAutoRun) return;
  m_isAutoRunning = true;
  m_hero->lead.take(Leader::NextRoad, *GroundManager::instance);
  if (IsAttackState()) return;  // a chain of blows leads into the run
  SetState(Run);
  m_hero->TurnRight();
}

void PlayerAction::EndAutoRun() {
  // Without an auto run the state stays untouched, so a call at the wrong time doesn't break off
  // what he is doing.
  if (std::exchange(m_isAutoRunning, false)) SetState(Stand);
}

// --- blows

void PlayerAction::beginAttack(int) {
  m_attack.begin();
  // The event carries the group of the chain, so it is read after `begin`.
  raise(Event::Attack, m_attack.group());
}

void PlayerAction::beginSpecialAttack(int) {
  m_attack.beginSpecial(specialAttackAnimName);
  raise(Event::SpecialAttack, m_hero->shipsContrl->weaponId);
}

void PlayerAction::updateAttack() {
  m_attack.update();
}

// --- hits that he takes

void PlayerAction::beginHurt(int kind) {
  m_hurtKind = kind;
  m_isThrown = m_hasHurtClip = false;
  m_hurtTime = 0;
  // An empty knockback counts as over, so a flinch ends by its clip alone.
  m_knockback = {};
  raise(Event::Hurt, kind);
}

void PlayerAction::updateHurt() {
  const std::string& clip = m_hurtKind != 0 ? hurt2AnimName : hurt1AnimName;
  // Tried in each frame until it succeeds, because the length of the clip can be read only once
  // the animator plays it or blends into it.
  if (m_hurtKind != 0 && !m_isThrown) beginKnockback(clip);
  if (!m_knockback.isOver()) fly();

  m_hurtTime += Clock::delta();
  bool isShown = m_body->IsName(clip);
  // A clip that has been seen counts as missing as soon as it is gone; one that was never seen
  // gets 0.3 seconds to appear. Without this a clip that never comes would hold him in Hurt.
  bool isMissing = !isShown && !m_body->IsName(clip, true) && (m_hasHurtClip || m_hurtTime > kLongestBlend);
  m_hasHurtClip = m_hasHurtClip || isShown;
  // Even when the clip is over or missing, he stays in Hurt until the throw has ended.
  if (m_knockback.isOver() && (isMissing || (isShown && m_body->GetCurrentStateNormalTime() >= 1))) finish();
}

void PlayerAction::beginKnockback(const std::string& clip) {
  bool isNext = m_body->IsName(clip, true);
  if (!isNext && !m_body->IsName(clip)) return;
  m_isThrown = true;
  float length = isNext ? m_body->GetNextStateTotalTime() : m_body->GetCurrentStateTotalTime();
  bool fliesUp = m_hurtType == int(HurtType::后退击飞受伤);
  // A clip of 0.8 seconds with `hurtKeyframe` 0.5 makes him fly for 0.4. Only one hurt type gives
  // height; with the others he slides along the ground.
  m_knockback.begin(
      length * hurtKeyframe, m_isHurtLeft ? -hurtDistance : hurtDistance, fliesUp ? hurtHeight : 0);
  m_hero->CurrentSpeed(m_knockback.speed() * m_hero->sign());
}

void PlayerAction::fly() {
  m_knockback.advance(Clock::delta());
  m_hero->CurrentSpeed(m_knockback.speed() * m_hero->sign());
  // Sums the same rises by which the object moves, so `land` can take back exactly that height.
  curHurtHeight += m_knockback.rise();
  m_hero->object().translate(kUp * m_knockback.rise());
}

// --- rolling

// After a roll nobody would see any more that he whirls.
bool PlayerAction::UsePKRoll() {
  if (!isOneOf(curState, Stand, Run) || isWhirling()) return false;
  // Can't be refused here: Roll is not a light state, and he is in Stand or Run. So the answer
  // true holds.
  SetState(Roll);
  return true;
}

void PlayerAction::beginRoll(int) {
  m_hero->CurrentSpeed(m_hero->pkRollSpeed);
  m_body->FreezeResumeAnimator();
  // The roll is timed by its clip, so a speed left over from before would change how far he gets.
  m_model->SetAnimatorSpeed(1);
  m_body->Play("PK前进翻滚");
  m_hasRollClip = m_body->IsTag("PKRoll");
}

void PlayerAction::updateRoll() {
  bool isShown = m_body->IsTag("PKRoll");
  m_hasRollClip = m_hasRollClip || isShown;
  float time = m_body->GetCurrentStateNormalTime();
  // With a clip of 1 second and a speed of 8 he covers about 6, and spends the last quarter in
  // place.
  if (isShown && time < kRolling) m_hero->move(m_hero->CurrentSpeed() * Clock::delta());
  // Before the tag has been seen its absence means that the clip is still to come; afterwards it
  // means that the roll is over.
  if (m_hasRollClip && (!isShown || time > 1)) {
    m_model->SetAnimatorSpeed(1);
    finish();
  }
}

// --- jumps

void PlayerAction::BounceToPosition(
    const Ref<CameraParameterRecorder>& recorder, bool isCameraMode, const BounceCameraEffectData* cameraData,
    Vec3 start, Vec3 target, float speed, float gravity, float delay) {
  if (SkillManage::instance) SkillManage::instance->ClearSkill();
  // Without a way over the ground or without speed this is zero, infinite or not a number;
  // `Jump::begin` then drops time and climb, and he lands at once.
  float seconds = length({target.x - start.x, 0, target.z - start.z}) / speed;
  // The climb that gravity brings back to the target's height in just that time. For 10 over the
  // ground and 2 up, at speed 10 and gravity 20, he flies 1 second and starts upward at 2 + 10 =
  // 12.
  float climb = speed > kSlowJump ? (target.y - start.y) / seconds + seconds * gravity / 2 : 0;
  beginBounce({start, target, seconds, climb, gravity, delay});
  m_recorder = recorder;
  m_isBounceCameraMode = isCameraMode;
  isBounceToBoss = false;
  if (isCameraMode && cameraData && BounceCameraEffect::instance)
    BounceCameraEffect::instance->SetEffectData(*cameraData);
}

void PlayerAction::BounceToPosition(Vec3 start, Vec3 target, float totalTime, float speedY, float gravity) {
  beginBounce({start, target, totalTime, speedY, gravity});
  // Without a recorder `landAtOnce` leaves the camera as it is, and `isBounceToBoss` makes
  // `endBounce` set him up on the track.
  m_recorder = nullptr;
  m_isBounceCameraMode = false;
  isBounceToBoss = true;
}

void PlayerAction::beginBounce(const Jump::Arc& arc) {
  m_hero->lead.take(Leader::Jump, *this, [this] { landAtOnce(); });
  SetState(Bounce);
  m_hero->object().setPosition(arc.start);
  // Runs even if `SetState` has refused because he is already in Bounce, so a second throw in the
  // air replaces the first arc.
  m_jump.begin(arc);
  m_isBouncing = m_isBounceEnding = false;
  m_jump.way().z >= 0 ? m_hero->TurnRight() : m_hero->TurnLeft();
}

void PlayerAction::updateBounce() {
  if (m_jump.waits(Clock::delta())) return;
  // Raised once, in the first frame after the delay; until then he waits at the start.
  if (!std::exchange(m_isBouncing, true)) raise(Event::Bounce);
  bool isShort = m_jump.arc().seconds < bounceFallAnimTime;
  m_hero->object().translate(m_jump.advance(Clock::delta()));
  // With the default of 0.433 a jump of 1 second begins its landing clip after about 0.567. A jump
  // shorter than that clip does without it.
  if (!m_isBounceEnding && !isShort && m_jump.secondsLeft() <= bounceFallAnimTime) {
    m_isBounceEnding = true;
    raise(Event::FallGround);
  }
  if (m_jump.isOver()) endBounce();
}

void PlayerAction::endBounce() {
  landAtOnce();
  m_hero->lead.giveBack(Leader::Jump, *this);
  SetState(Stand);
  // Needs the track from `SetTrackInfo`, whose direction he is turned to.
  if (isBounceToBoss) standOnBoss();
}

void PlayerAction::landAtOnce() {
  // The summed steps miss the target's height a little: at gravity 20 and steps of 0.02, a jump of
  // 1 second ends about 0.2 too low. Setting the place removes that.
  m_hero->object().setPosition(m_jump.arc().target);
  if (m_recorder) m_recorder->RestoreCameraParam();
}

int PlayerAction::GetBounceState() const {
  if (!IsBounceState() || !m_isBounceCameraMode) return 0;
  // During the delay the climb is still the one at the start, so a jump that will rise already
  // answers 1.
  return m_jump.isRising() ? 1 : 2;
}

// --- the back of a boss

void PlayerAction::SetTrackInfo(const EnemyTrackInfo& track) {
  // A copy: as he walks, the index and offset move on in this one only.
  m_track = track;
  RefreshGroundNode(m_track);
}

// The track leads to the left of the screen, and he is mirrored so that his chest stays turned to the audience.
void PlayerAction::standOnBoss() {
  CameraFollow::instance->InitBosssCamera();
  Object& hero = m_hero->object();
  hero.setRotation(Quat::looking(m_track.moveDir));
  m_hero->TurnRight();
  hero.setLocalScale({-1, hero.localScale().y, 1});
}

bool PlayerAction::UpdateRunOnBoss(float distance) {
  if (!isBounceToBoss) return false;
  // `MoveBack` answers the way forward, so walking left needs the minus.
  Vec3 step = m_hero->IsDirectLeft() ? -MoveBack(m_track, distance) : MoveForward(m_track, distance);
  m_hero->object().translate(step);
  // The camera makes the same step, which keeps its distance to him.
  CameraFollow::instance->bossCamera->translate(step);
  m_hero->object().setRotation(Quat::looking(GetDirectionLerp(m_track)));
  return true;
}

// --- falls, and the scenes of a boss

void PlayerAction::updateFall() {
  // The end of the clip alone is not enough: while he is still moved automatically he stays in
  // Fall.
  if (!m_hero->isAutoMove() && m_body->CheckAnimatorLastStateFinished()) finish();
}

void PlayerAction::beginBossClip(int) {
  m_hasBossClip = false;
  // `SetState` has already changed `curState`, so it tells which of the three scenes begins.
  m_bossClip =
      curState == WeakFail ? QTEArmWeakFailAnimName
      : curState == BossAction
          ? QTEActionAnimName
          : QTEHeadWeakFailAnimName;
  m_model->PlayOpenning(m_bossClip);
  m_hero->TurnRight();
  isBounceToBoss = false;
  // Takes back the mirroring from `standOnBoss`, as he is now off its back.
  m_hero->object().setLocalScale({1, m_hero->object().localScale().y, 1});
}

void PlayerAction::updateBossClip() {
  m_hasBossClip = m_hasBossClip || m_body->IsName(m_bossClip);
  // Until the clip has been seen, a finished state may belong to the clip before it, and would end
  // the scene too early.
  if (!m_hasBossClip || !m_body->CheckAnimatorLastStateFinished()) return;
  // Removes the turn that the track gave him.
  m_hero->object().setLocalRotation(Quat::none());
  finish();
}
