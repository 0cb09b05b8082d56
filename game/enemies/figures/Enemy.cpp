/*
 * Steers one enemy from its entry to its removal, together with a behaviour graph that it talks to
 * through variables and events. Init or InitTutorial has to come first, as they find those
 * variables. Blows, bullets, skills and finishers take health through the same helper, write how
 * far and high the enemy is thrown, then raise a flag or an event for the graph. Each running
 * frame waits out the start delay, moves what the graph does not, holds the enemy inside the field
 * and ends by counting the time since its death, which may recycle it.
 */
#include "game/enemies/figures/Enemy.h"

#include "engine/animation/ClipPlayer.h"
#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "engine/graph/BehaviourGraph.h"
#include "engine/physics/Collider.h"
#include "engine/render/Camera.h"
#include "game/enemies/fields/EnemyControl.h"
#include "game/enemies/figures/EnemyDrops.h"
#include "game/enemies/figures/EnemyManager.h"
#include "game/hero/action/AttackData.h"
#include "game/hero/action/Damage.h"
#include "game/hero/action/PlayerAction.h"
#include "game/hero/camera/CameraFollow.h"
#include "game/hero/control/Healthy.h"
#include "game/hero/control/PlayerControl.h"
#include "game/obstacles/ObstacleMoveComponent.h"
#include "game/run/control/ChallengeRun.h"
#include "game/run/control/LevelModelManager.h"
#include "game/run/control/Master.h"
#include "game/run/roads/RoadIndependentCamera.h"
#include "game/run/schemes/ObstacleGroupBase.h"
#include "game/skills/SkillBase.h"
#include "game/skills/SkillEnemyData.h"
#include "game/skills/SkillHelper.h"
#include "game/skills/SkillManage.h"
#include "game/tutorial/TutorialManager.h"
#include "ui/audio/MusicManager.h"
#include "ui/hud/run/GameRunEnemyUI.h"
#include "ui/hud/run/GameRunUI.h"
#include "ui/hud/skills/GameRunEnergyUI.h"

const Class Enemy::description =
    Class::of<Enemy, EnemyBase>("Enemy")
        .FIELDS(Enemy, model, rendererObj, hitEffect, guardEffect, maxAlpha, alphaDuration, scaleMaxTime,
                scaleMinSpeed, sideOffset, rollRate, rollSideDis, lostBloodMultiple, isSkillBreakDead,
                endSkillIds, endSkillOffset, weapon, lightAttackInterval, mirrorEffects)
        .OPERATIONS(Enemy, LostPickup, PickupAngryEnergy, SetPlayerHurt);

namespace {

constexpr float kRemains = 10;  // seconds after which a dead enemy is taken away in any case
// Skills that carry an enemy for as long as they last.
constexpr int kTornadoes[] = {TypeSkill::火龙卷, TypeSkill::龙卷风移动, TypeSkill::龙卷风群};
constexpr const char* kThrownBySkill = "技能进入3";

}  // namespace

// --- life

void Enemy::InitFsm() {
  // Both Init and InitTutorial come here, in either order, and an enemy that is used again keeps
  // what was found the first time.
  if (m_fsm) return;
  m_fsm = object().get<BehaviourGraph>();
  m_graph.find(*m_fsm);
  m_look.find(rendererObj ? *rendererObj : object(), ani() ? ani()->object() : object());
  m_size.find(model);
  m_recoil.find(rendererObj);
  m_box = object().getBelow<BoxCollider>();
}

void Enemy::Init(const Ref<EnemyControl>& enemyControl, const Ref<ObstacleMoveComponent>& moveComponent,
                 const Callback<>& keyEnemyActive, bool isTutorial) {
  EnemyBase::Init(enemyControl, moveComponent, keyEnemyActive, isTutorial);
  InitFsm();
  m_start = {object().position(), object().localScale(), object().rotation()};
  m_size.reset();
  if (enemyControl) takeEntry(*enemyControl);
  findAttribute();
  startVariables(moveComponent, isTutorial);

  if (weapon) weapon->setActive(true);
  m_pulse.stop();
  m_pull.end();
  m_look.reset();
  m_recoil.stop();
  for (const Ref<Object>& effect : {hitEffect, guardEffect})
    if (effect) effect->setActive(false);
  mirrorItsEffects(SkillHelper::isLeft(object()));
  // Clearing m_hasLimits makes waitForFight read the limits of the field anew for this life.
  m_isActive = m_hasLimits = m_attackEnd = m_isEndSkill = m_isCalled = isDeadFadeOut = isLostBlood = false;
  m_hasLostPickup = false;
  m_deadTime = m_lightTime = 0;
  SetPushEnemyData(0, false);
  if (ani()) ani()->pose("Enter");  // or it would stand on the road until its graph begins
}

// Sets by hand what takeEntry would read from an entry, apart from the group and the lowest
// height. With activeDelay at 0 the enemy is ready in its first frame, and the emptied drop data
// keeps an earlier life from leaving anything behind.
void Enemy::InitTutorial(int enemyID, int actionID) {
  InitFsm();
  this->enemyID = enemyID;
  m_graph.actionID.set(actionID);
  lastHpRate = activeDelay = 0;
  m_openIndependentCamera = hasEndSkillMust = false;
  lostItemData = nullptr;
  lostPropData.clear();
}

void Enemy::takeEntry(const EnemyControl& entry) {
  m_graph.actionID.set(entry.data.actionID);
  m_openIndependentCamera = entry.data.openIndependentCamera;
  m_independentCameraID = entry.data.independentCameraID;
  hasEndSkillMust = entry.data.hasEndSkillMust;
  m_obstacleGroup = entry.GetObstacleGroup();
  // The height of the entry is the floor for this enemy: stayInField lifts it back whenever it
  // sinks below.
  m_minY = entry.object().position().y;
}

void Enemy::findAttribute() {
  // The copy is kept while enemyID stays the same. An unknown id leaves it empty; startVariables
  // then takes default values and hurtPlayer does nothing.
  if (m_attribute && m_attribute->enemyID == enemyID) return;
  const EnemyAttribute* found = EnemyManager::instance->GetEnemyAttribute(enemyID);
  m_attribute = found ? std::optional(*found) : std::nullopt;
}

void Enemy::startVariables(const Ref<ObstacleMoveComponent>& moveComponent, bool isTutorial) {
  const auto& level = LevelModelManager::instance;
  EnemyAttribute attribute = m_attribute.value_or(EnemyAttribute());
  // The product is cut to a whole number, 112.5 becoming 112. LastBloodRate divides by this same
  // value, so it starts at exactly 1.
  m_maxHp = int((level ? level->enemyBloodMultiple : 1) * attribute.hp);
  m_graph.health.set(m_maxHp);
  m_graph.attack.set(int((level ? level->enemyAttackMultiple : 1) * attribute.attack));
  m_graph.stamina.set(attribute.stamina);
  m_graph.maxStamina.set(attribute.stamina);

  for (const auto* flag :
       {&m_graph.isHurt, &m_graph.isHurtState, &m_graph.isRolling, &m_graph.mayDie, &m_graph.isAbsorbed,
        &m_graph.isFieldActive, &m_graph.isActiveObstacle, &m_graph.isPlayerHurt})
    flag->set(false);
  // While this is set, IgnoreEnemyHurt turns hits away, so the enemy cannot be hurt during its
  // entry.
  m_graph.isEntering.set(true);
  m_graph.isTutorial.set(isTutorial);
  m_graph.height.set(0);
  m_graph.maxHeight.set(0);
  m_graph.endSkillID.set(0);
  float z = object().position().z;
  m_graph.isInField.set(m_leftLimited <= z && z <= m_rightLimited);

  m_graph.movePath.set(moveComponent ? Ref<Object>(moveComponent->object()) : nullptr);
  if (moveComponent) m_graph.pathStart.set(moveComponent->GetStartPosition(object()));
}

void Enemy::OnRecycle() {
  // The hero has to be let go here, or he would stay pushed by an enemy that is gone.
  if (isPushEnemy && PlayerControl::instance) PlayerControl::instance->StopEnemyPush(*this, {}, 0);
  mirrorItsEffects(false);
}

void Enemy::Pause() {
  EnemyBase::Pause();
  m_fsm->setPaused(true);
}
void Enemy::Resume() {
  EnemyBase::Resume();
  m_fsm->setPaused(false);
}
void Enemy::SkillPause() {
  // A dead enemy that is already fading is left out of the pause, so that its end is not held up.
  if (!isDeadFadeOut) EnemyBase::SkillPause();
}

// --- each frame

void Enemy::onLateFrame() {
  if (!m_isActive || Master::GameState() != GameState::Running) return;
  float seconds = Clock::delta();
  if (!waitForFight(seconds)) return;
  SkillHelper::updateSkill(*this);
  m_look.step(seconds, maxAlpha, alphaDuration);
  if (m_graph.isHurtState || IsDeadState()) m_recoil.stop();  // its graph throws it about
  m_recoil.step(seconds);
  // What the pull returns for this step is added to the height, which keeps the graph's height in
  // line with where the enemy has been moved.
  if (m_graph.isAbsorbed && m_pull.isMoving())
    m_graph.height.set(m_graph.height + m_pull.step(object(), seconds));
  m_size.step(seconds, scaleMaxTime, scaleMinSpeed);
  mirrorItsEffects(SkillHelper::isLeft(object()));
  // Comes after the recoil and the pull, so that neither can carry the enemy past the limits for
  // this frame.
  stayInField();
  followScreen();
  followSkills();
  // Stays last because it may recycle the enemy, and nothing should move it after that.
  dieInTime(seconds);
}

bool Enemy::waitForFight(float seconds) {
  // With a delay of 0.5 and frames of 0.2 seconds, three frames bring it to -0.1 and the fourth
  // lets the enemy begin. Once isFieldActive is set the delay no longer matters.
  if (!m_graph.isFieldActive && activeDelay > 0) {
    activeDelay -= seconds;
    return false;
  }
  m_graph.isFieldActive.set(true);
  if (!std::exchange(m_hasLimits, true)) {
    m_leftLimited = EnemyManager::instance->GetLeftLimited(sideOffset);
    m_rightLimited = EnemyManager::instance->GetRightLimited(sideOffset);
  }
  return true;
}

void Enemy::stayInField() {
  Vec3 place = object().position();
  // An enemy that starts outside may walk in freely. Crossing a limit sets the flag, and from the
  // next frame on it is held inside.
  if (!m_graph.isInField) return m_graph.isInField.set(m_leftLimited <= place.z && place.z <= m_rightLimited);

  float left = m_leftLimited, right = m_rightLimited;
  // Only the side the pushing enemy faces gets the limit for the push; behind it its own limit
  // still holds.
  if (isPushEnemy && SkillHelper::isLeft(object()))
    left = EnemyManager::instance->GetLeftLimited(m_pushSideOffset);
  else if (isPushEnemy)
    right = EnemyManager::instance->GetRightLimited(m_pushSideOffset);
  // The hero's finisher takes room, also at the end of the field.
  if (m_graph.endSkillID == 0) place.z = std::max(left, std::min(place.z, right));
  place.y = std::max(place.y, m_minY);
  object().setPosition(place);
  if (place.y == PlayerControl::instance->trans->position().y) m_graph.height.set(0);
}

// The turn of 180 degrees is relative, so it may happen only when the side changes; a second one
// would undo the first. For the same reason m_isMirror must not be reset without turning the
// effects.
void Enemy::mirrorItsEffects(bool isMirror) {
  if (std::exchange(m_isMirror, isMirror) == isMirror) return;
  for (const Ref<Object>& effect : mirrorEffects) effect->rotate({0, 180, 0});
}

void Enemy::followScreen() {
  m_graph.leftSide.set(CameraFollow::instance->leftScreenSide);
  m_graph.rightSide.set(CameraFollow::instance->rightScreenSide);
  m_graph.upSide.set(CameraFollow::instance->upScreenSide);
}

// While the hero plays a finisher on another enemy, all who are on their feet look on.
void Enemy::followSkills() {
  bool isFinisher = PlayerControl::instance->playerAction->IsEndSkillState();
  // An endSkillID left standing would also keep stayInField from holding the enemy between its
  // limits, so it goes back to 0 together with m_isCalled.
  if (m_isCalled && !isFinisher) SetSkillEndID(0, false);  // something has held one of them up
  // Whoever takes part in the finisher, called or already in it, must not be paused, or the
  // finisher would stand still.
  if (isFinisher && !m_isEndSkill && !m_isCalled && !m_graph.isHurtState && !IsDeadState()) SkillPause();
  if (!isFinisher && !SkillManage::isSkill()) SkillResume();
}

void Enemy::dieInTime(float seconds) {
  if (skillCurHP() > 0) return;
  // The graph may let it die only after the hurt state or the finisher has ended. The clock below
  // runs meanwhile, so these cannot put off the removal.
  if (!m_graph.isHurtState && !m_isEndSkill) m_graph.mayDie.set(true);  // whatever has killed it
  m_deadTime += seconds;
  if (m_deadTime < kRemains) return;
  if (!isDeadFadeOut) {  // skills have kept it in the air until now
    LostPickup();
    PickupAngryEnergy();
  }
  Recycle();
}

// --- hits

bool Enemy::IgnoreEnemyHurt() {
  return m_graph.isRolling || !m_graph.isFieldActive || !m_graph.isInField || m_graph.isEntering ||
         isBossPause() || isPushEnemy || isDeadFadeOut;
}

// Returns whether the blow has landed; an ignored or guarded one gives false. Tutorial enemies
// skip the test for ignoring and lose no health, except that in the attack lesson the last blow of
// an attack sets it to 0.
bool Enemy::OnHurt(const PlayerAttackData& attackData, bool attackEnd, int) {
  if (!IsTutorialEnemy() && IgnoreEnemyHurt()) return false;
  // Tested before any damage, so a guarded blow costs neither health nor stamina and throws
  // nobody.
  if (stops(*PlayerControl::instance->trans)) {
    stopBlow();
    return false;
  }
  bool isLesson = IsTutorialEnemy() && TutorialManager::instance->IsTeaching(TypeTeaching::Attacks);
  isLostBlood = !IsTutorialEnemy() && skillCurHP() > 0;
  if (isLostBlood || isLesson) {
    Healthy::Hit hit = Healthy::instance->GetAttackValue(Healthy::instance->GetAttack(), true);
    int damage = weakened(hit.value * attackData.damageMultiple);
    if (isLostBlood) lose(damage);
    if (isLesson && attackEnd) m_graph.health.set(0);
    LostBloodUI(object(), damage, hit.isCrit);
  }
  if (isLostBlood) {
    if (attackData.enemyRoll && skillCurHP() > 0) rollAway();
    loseEndurance();
  }

  // The attack that killed it is over. Later blows still count as landed, but do not throw it
  // again.
  if (m_attackEnd) return true;
  if (CheckDead()) {
    // If the deadly blow is not the last of its attack, this stays false and the following blows
    // go on throwing the body until the last one.
    m_attackEnd = attackEnd;
    m_graph.mayDie.set(true);
  }
  flash();
  showHit(hitEffect);
  // The knock is written before the pulse raises isHurt, so that the graph starts the throw with
  // the values of this blow.
  takeKnock(attackData);
  m_pulse.start(*this, &Enemy::pulse);
  return true;
}

// Unlike a blow, a bullet ignores the guard and brings no knock of its own, and it starts the
// pulse only when it kills.
void Enemy::OnHurtBullet(const Ref<Object>& target, int damage) {
  if (IgnoreEnemyHurt() || CheckDead()) return;
  damage = weakened(float(damage));
  lose(damage);
  LostBloodUI(*target, damage, false);
  PlayerControl::instance->playerAction->CheckCurHurtEnemy(*this);
  if (CheckDead()) {
    // Already hurt or finished off, it needs no new pulse; dieInTime sets mayDie once the hurt
    // state is over.
    if (m_graph.isHurtState || m_attackEnd) return;
    m_graph.mayDie.set(true);
    m_pulse.start(*this, &Enemy::pulse);
  }
  loseEndurance();
  flash();
}

// --- skills

bool Enemy::OnHurtSkill(int type, const Ref<SkillBase>& skill, const Ref<Object>& tf, bool isLastAttack) {
  bool isLesson = IsTutorialEnemy() && TutorialManager::instance->IsTeachingSkill();
  // A tornado that already carries the enemy does not catch it a second time.
  bool isCarried = IType() == type && std::ranges::find(kTornadoes, type) != std::end(kTornadoes);
  bool isInFinisher = m_isCalled || m_isEndSkill;  // what an earlier skill has left would break it off
  // One skill at a time holds an enemy: another type is refused until IType is back at kNoSkill. A
  // skill lesson gets past IgnoreEnemyHurt, but not past the other conditions.
  if ((IgnoreEnemyHurt() && !isLesson) || IDataSelf().m_isDurationDontHurt || isCarried || isInFinisher ||
      (IType() != kNoSkill && IType() != type))
    return false;

  // The peak becomes the present height and the rest goes to 0, so that the throw of an earlier
  // blow does not go on under the skill.
  m_graph.maxHeight.set(std::max<float>(0, m_graph.height));
  m_graph.distance.set(0);
  m_graph.gravity.set(0);
  m_graph.accelerate.set(0);
  m_skillBase = skill;
  m_isLastAttack = isLastAttack;
  IDataSelf().m_stringFinishEvent = skill->m_stringFinishEvent;
  reactTo(type, tf);
  ignoreSkills(skill->m_durationDontHurt);
  if (type == kNoSkill) return true;

  ISetLock(true);
  // A dead enemy enters the skill state only if isSkillBreakDead allows it.
  if (isSkillBreakDead || !CheckDead()) m_fsm->raise("进入被技能攻击");
  ISetLock(false);
  return true;
}

// Runs beside its caller. OnHurtSkill refuses every skill while the flag is up, so a second
// countdown cannot start and end the first one early.
Routine Enemy::ignoreSkills(float duration) {
  IDataSelf().m_isDurationDontHurt = true;
  co_await seconds(duration);
  IDataSelf().m_isDurationDontHurt = false;
}

void Enemy::SkillLostBlood() {
  if (!m_skillBase || !m_skillBase->record()) return;
  Healthy::Hit hit = Healthy::instance->GetSkillAttackValue(*m_skillBase->record(), false);
  bool isLesson = IsTutorialEnemy() && TutorialManager::instance->IsTeachingSkill();
  // In a lesson one hit takes all the health, while the number on screen remains that of the hit.
  // Otherwise 80 health and a hit of 25.9 leave 55. Stamina plays no part here.
  lose(isLesson ? skillCurHP() : int(hit.value));
  LostBloodUI(object(), int(hit.value), hit.isCrit);
  if (!isLesson) PlayerControl::instance->RefreshCombo(1);
  if (CheckDead()) m_graph.mayDie.set(true);
  PlayerControl::instance->playerAction->CheckCurHurtEnemy(*this);
  // The throw replaces the finish event that OnHurtSkill took from the skill, provided that the
  // graph knows it. SetSkillState later raises whichever is stored.
  bool isThrown = m_isLastAttack || (m_skillBase && m_skillBase->m_isHitFly && CheckDead());
  if (isThrown && m_fsm->hasEvent(kThrownBySkill)) IDataSelf().m_stringFinishEvent = kThrownBySkill;
}

void Enemy::SkillLostBloodFly(const SkillEnemyDataFSM& data) {
  // The peak may not lie below the enemy: at height 3 a skill with a peak of 2 still gives 3.
  m_graph.maxHeight.set(std::max<float>(m_graph.height, data.m_maxHeight));
  m_graph.gravity.set(data.m_gravity);
  m_graph.distance.set(data.m_distance);
  m_graph.accelerate.set(data.m_accelerate);
  m_pulse.start(*this, &Enemy::pulse);
  SkillLostBlood();
}

void Enemy::SetSkillState() {
  m_fsm->raise(IDataSelf().m_stringFinishEvent);
}

void Enemy::SetSkillMaxHeight(float height) {
  m_graph.height.set(0);
  m_graph.maxHeight.set(height);
}

// --- its guard

void Enemy::SetGuard(bool isUp) {
  m_isGuarding = isUp;
  // Reset on raising and on lowering, so the count belongs to a single guard.
  m_stoppedBlows = 0;
}

bool Enemy::stops(const Object& attacker) const {
  // Positive when the attacker stands on the side the enemy faces. Enemy at z 10, hero at 12:
  // facing +1 gives 2 and the blow is stopped, facing -1 gives -2 and it lands. On the same z it
  // lands too.
  float ahead = (attacker.position().z - object().position().z) * GetForwardDirect().z;
  return m_isGuarding && ahead > 0;
}

void Enemy::stopBlow() {
  ++m_stoppedBlows;
  showHit(guardEffect);
  if (MusicManager::instance) MusicManager::OnPKDefendSound();
}

// --- what hits have in common

int Enemy::weakened(float damage) const {
  // The multiple holds as long as stamina is left. As loseEndurance comes after the damage, an
  // enemy with stamina 3 takes three hits with lostBloodMultiple and the fourth with 1.
  return Damage::toEnemy(damage, m_graph.stamina > 0 ? lostBloodMultiple : 1);
}

void Enemy::lose(int damage) {
  // Stops at 0, so a loss of 25 from 10 health leaves 0 and no negative value reaches the graph or
  // the health bar.
  m_graph.health.set(std::max(0, m_graph.health - damage));
}

void Enemy::loseEndurance() {
  m_graph.stamina.set(std::max(0, m_graph.stamina - 1));
}

void Enemy::rollAway() {
  float z = object().position().z;
  // Only near an edge: with limits 0 and 20 and rollSideDis 3, z 18 is 2 away and may roll, z 10
  // may not. A rollRate of 0.3 lets about three in ten do so. While rolling it cannot be hit.
  if (std::min(z - m_leftLimited, m_rightLimited - z) <= rollSideDis)
    m_graph.isRolling.set(Random::range(0.0f, 1.0f) < rollRate);
}

void Enemy::takeKnock(const PlayerAttackData& attackData) {
  // In the air a weaker blow must not lower the peak: at height 2 a fly height of 1 keeps 2, while
  // on the ground it gives 1.
  m_graph.maxHeight.set(m_graph.height > 0 ? std::max<float>(m_graph.height, attackData.enemyFlyHeight)
                                           : attackData.enemyFlyHeight);
  m_graph.gravity.set(attackData.enemyFlyGravity);
  m_graph.distance.set(attackData.enemyDistance);
  m_graph.accelerate.set(attackData.enemyAccelerate);
}

void Enemy::showHit(const Ref<Object>& effect) {
  if (effect) {
    // Switched off first, since an effect that is still active from the last hit would not start
    // again.
    effect->setActive(false);
    effect->setActive(true);
  }
  Vec3 away = PlayerControl::instance->GetRelativeForwardDirect(object());
  // Turns the direction into one seen from the enemy: a z of 1 with the enemy facing -1 gives -1,
  // a recoil backwards.
  m_recoil.start(away.z * GetForwardDirect().z);
}

void Enemy::flash() {
  CheckDead() ? m_look.stopFlash() : m_look.flash();
}

// An enemy that the blow has not stopped does not roll away either, or nobody could hit it any more.
Routine Enemy::pulse() {
  m_graph.isHurt.set(true);
  // One frame lets the graph see isHurt, the second lets it enter the hurt state before
  // isHurtState is read.
  co_await nextFrame();
  m_graph.isHurt.set(false);
  co_await nextFrame();
  if (!m_graph.isHurtState) m_graph.isRolling.set(false);
}

// An enemy that a skill still carries comes down by itself.
void Enemy::PlayerResurrectHurt() {
  // Throws the enemy with the knock of the hero's last attack but takes no health; before any
  // attack nothing happens.
  const PlayerAttackData* last = PlayerControl::instance->playerAction->GetLastAttackData();
  if (!last || IgnoreEnemyHurt() || CheckDead() || IType() != kNoSkill) return;
  takeKnock(*last);
  m_fsm->raise("进入受伤状态");
}

void Enemy::OnHurtEndSkill(int damage) {
  // The bar gets the health before and after the loss, 80 and then 50 for a damage of 30. A dead
  // enemy loses nothing more, yet the number still appears.
  if (!CheckDead()) {
    ShowLostBloodUI();
    lose(damage);
    ShowLostBloodUI();
  }
  LostBloodUI(object(), damage, false);
}

void Enemy::EnterDeadState(bool attackEnd) {
  if (attackEnd || !CheckDead()) return;
  // Counts the attack as over although its last blow has not come, so that OnHurt throws the body
  // no further.
  m_attackEnd = true;
  m_graph.mayDie.set(true);
}

void Enemy::OnLightAttackHurt(bool isEnter) {
  // The first touch hurts at once, later ones after the interval. With 0.5 and frames of 0.2
  // seconds three calls bring the time to 0.6 and the fourth hurts.
  if (!isEnter && m_lightTime < lightAttackInterval) {
    m_lightTime += Clock::delta();
    return;
  }
  m_lightTime = 0;
  if (hurtPlayer(HurtType::普通受伤)) SetPlayerHurt(true);
}

void Enemy::AttackPlayer(HurtType hurtType) {
  hurtPlayer(hurtType);
}

bool Enemy::hurtPlayer(HurtType hurtType) {
  return m_attribute && PlayerControl::instance->OnHurt(object(), hurtType, float(m_attribute->attack));
}

void Enemy::ShowLostBloodUI() {
  if (GameRunUI::instance)
    GameRunUI::instance->m_enemyUI->ShowEnemy(skillCurHP(), m_maxHp, deadImgName, object());
}

// --- death

// A skill can throw it up once more after it has fallen.
void Enemy::LostPickup() {
  if (IsTutorialEnemy() || std::exchange(m_hasLostPickup, true)) return;
  Vec3 from = object().position();
  // Hands over the place of the body and the point below it on the ground: at height 2, one 2
  // lower.
  EnemyDrops::scatter(lostItemData ? *lostItemData : EnemyLostItemData(), lostPropData, from,
                      from - kUp * m_graph.height.get());
}

// Every call adds energy and progress again, so it must come once per death; dieInTime calls it
// only if the fading has not begun.
void Enemy::PickupAngryEnergy() {
  if (GameRunUI::instance) {
    Vec3 place = CameraFollow::instance->GetMainCamera()->toScreen(object().position());
    if (m_attribute)
      GameRunUI::instance->m_energyUI->AddEnergyPoint(
          m_attribute->minAngryEnergy, m_attribute->maxAngryEnergy, place);
    if (ChallengeRun::isOn()) GameRunUI::instance->ShowPoints(ChallengeRun::kPoints, place);
  }
  if (LevelModelManager::instance && !IsTutorialEnemy())
    LevelModelManager::instance->SetEnemyProgress(enemyID);
}

// --- state

float Enemy::LastBloodRate() {
  return m_maxHp > 0 ? float(skillCurHP()) / m_maxHp : 0;
}

std::span<const float> Enemy::getMinZ() {
  // The span points at this member, so its value changes with the next call; without a box the
  // enemy counts as a single point.
  m_minZ = m_box ? m_box->bounds().min.z : object().position().z;
  return {&m_minZ, 1};
}
std::span<const float> Enemy::getMaxZ() {
  m_maxZ = m_box ? m_box->bounds().max.z : object().position().z;
  return {&m_maxZ, 1};
}

Vec3 Enemy::GetForwardDirect() const {
  return object().forward() * (SkillHelper::isLeft(object()) ? -1.0f : 1.0f);
}

void Enemy::ResetTransform() {
  object().setPosition(m_start.position);
  object().setRotation(m_start.rotation);
  object().setLocalScale(m_start.scale);
}

// --- finishers

bool Enemy::SetSkillEndID(int id, bool sendEvt) {
  if (!m_graph.endSkillID.isFound()) return false;
  m_graph.endSkillID.set(id);
  // An id set without the event does not count as a call, so followSkills may still pause the
  // enemy. False is returned only when the graph has no such variable.
  m_isCalled = sendEvt && id > 0;
  if (m_isCalled) m_fsm->raise("终结技入口");
  return true;
}

bool Enemy::HasEndSkillID(int id) const {
  return std::ranges::find(endSkillIds, id) != endSkillIds.end();
}

Ref<Object> Enemy::GetEndSkillStartPoint() const {
  return m_graph.endSkillID > 0
             ? PlayerControl::instance->endSkillStartPoints.at(m_graph.endSkillID - 1)
             : nullptr;
}
Ref<Object> Enemy::GetEndSkillEndPoint() const {
  return m_graph.endSkillID > 0
             ? PlayerControl::instance->endSkillEndPoints.at(m_graph.endSkillID - 1)
             : nullptr;
}

int Enemy::StartEndSkill() {
  if (weapon) weapon->setActive(false);
  // Takes over from m_isCalled, so followSkills neither clears the id nor pauses the enemy. It
  // holds until Init.
  m_isEndSkill = true;
  m_isCalled = false;
  return m_graph.endSkillID;
}

// --- what moves it besides its graph

bool Enemy::StartAbsorb(const EnemyAbsorbData& absorbData, Vec3 target) {
  if (m_graph.isAbsorbed) return false;
  m_graph.isAbsorbed.set(true);
  // An enemy in the air is marked as absorbed but not pulled, unless isAbsorbCenter is set. The
  // target keeps the enemy's own x, so it is not drawn across the road.
  if (EnemyManager::instance->isAbsorbCenter || m_graph.height == 0.0f)
    m_pull.begin(object(), {object().position().x, target.y, target.z}, absorbData.accelerate);
  return true;
}

void Enemy::EndAbsorb() {
  m_graph.isAbsorbed.set(false);
  m_pull.end();
}

void Enemy::SetPushEnemyData(float sideOffset, bool isPushEnemy) {
  // The offset does not fall below the enemy's own: with sideOffset 1, a push of 0.5 gives 1 and a
  // push of 2 gives 2.
  m_pushSideOffset = std::max(sideOffset, this->sideOffset);
  this->isPushEnemy = isPushEnemy;
}

void Enemy::ShowIndependentCamera(const GraphVariable<bool>& isPlaying) {
  // The group and the camera id come from takeEntry; InitTutorial switches the camera off.
  if (!m_openIndependentCamera || !m_obstacleGroup) return;
  if (auto camera = m_obstacleGroup->GetRoadIndependentCamera(m_independentCameraID))
    camera->TriggerResult(object().position(), isPlaying);
}
