/*
 * Runs the boss fight as a state machine. SetActionState() starts the clip, camera scene and cues
 * of a state and calls its begin method from kRules; onLateFrame() then calls its update method,
 * which decides when to go on. Standing and attacking alternate until a hit passes through lose(),
 * which leads to react() for a weakness or to die(). A weakness ends in a scene or, if the hero
 * has not jumped onto the arm, in a recovery. Scenes borrow the hero through his `lead`, and their
 * update methods give him back.
 */
#include "game/enemies/boss/NianBoss.h"

#include "core/toolkit/CommonTools.h"
#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "engine/render/Camera.h"
#include "engine/scene/Class.h"
#include "game/enemies/boss/BossCameras.h"
#include "game/enemies/boss/BossCues.h"
#include "game/enemies/boss/BossFireRain.h"
#include "game/enemies/fields/EnemyControl.h"
#include "game/enemies/fields/EnemyField.h"
#include "game/enemies/figures/EnemyManager.h"
#include "game/hero/action/AttackData.h"
#include "game/hero/action/Damage.h"
#include "game/hero/action/PlayerAction.h"
#include "game/hero/camera/CameraFollow.h"
#include "game/hero/control/Healthy.h"
#include "game/hero/control/PlayerControl.h"
#include "game/pets/PetControl.h"
#include "game/run/control/ChallengeRun.h"
#include "game/run/control/Master.h"
#include "game/run/loading/SpawnManager.h"
#include "game/run/roads/GroundManager.h"
#include "game/skills/SkillBase.h"
#include "game/skills/SkillManage.h"
#include "ui/audio/MusicManager.h"
#include "ui/hud/run/GameRunBossUI.h"
#include "ui/hud/run/GameRunUI.h"

using enum NianBossState;

const Class NianBoss::description =
    Class::of<NianBoss, EnemyBase>("NianBoss")
        .FIELDS(
            NianBoss, bossAni, weakTime, headWeakTime, weakPlayerDis, playerJumpHeight, playerJumpGravity,
            wayPoints, leftHandPoint, rightHandPoint, armWeakPoint, headWeakPoint, handWidth, leftAttackPoint,
            rightAttackPoint, leftAttackRange, rightAttackRange, fireEffect, standTime, attacksKeyframe,
            attackWarningEffect, attackWarningTime, bossRenderer, maxAlpha, alphaDuration);

// What belongs to one state. `begin` may be null, but `update` is called unchecked and must be
// set. A null `clip` is for the attack, whose clip depends on its type.
struct NianBoss::Rules {
  ActionState state;
  const char* clip;
  void (NianBoss::*begin)();
  void (NianBoss::*update)();
  const char* scene = nullptr;  // the clip of the camera that films it
};

// The value of the state is the index, so the rows must keep the order of the enum.
const NianBoss::Rules NianBoss::kRules[] = {
    {出场, "QTE_出场_boss", &NianBoss::beginEntrance, &NianBoss::updateEntrance, "QTE_出场_摄像机"},
    {待机, "QTE_boss_游戏中待机", &NianBoss::beginStand, &NianBoss::updateStand},
    {攻击, nullptr, &NianBoss::beginAttack, &NianBoss::updateAttack},
    {手臂虚弱, "QTE_boss虚弱状态", &NianBoss::beginArmWeak, &NianBoss::updateArmWeak},
    {手臂虚弱恢复, "QTE_boss虚弱状态恢复", nullptr, &NianBoss::updateRecovery},
    {手臂虚弱结束QTE, "QTE_QTE1_boss", &NianBoss::beginClosing, &NianBoss::updateClosing, "QTE_QTE1_摄像机"},
    {倒地虚弱, "QTE_boss倒地状态", &NianBoss::beginHeadWeak, &NianBoss::updateHeadWeak},
    {倒地虚弱结束QTE, "QTE_QTE2_boss", &NianBoss::beginClosing, &NianBoss::updateClosing, "QTE_QTE2_摄像机"},
    {死亡, "QTE_boss死亡_boss", &NianBoss::beginDeath, &NianBoss::updateDeath, "QTE_boss死亡_摄像机"},
};

namespace {

// In the order of the attack types, since the value of m_attack picks the clip.
constexpr std::array kAttackClips = {
    "QTE_boss_左手攻击", "QTE_boss_右手攻击", "QTE_boss召唤动作", "QTE_boss_游戏中吐火动作"};
constexpr float kBetweenGroans = 1;  // seconds
constexpr float kTowardBoss = 180;   // degrees by which the hero is turned in its scenes

PlayerControl& hero() {
  return *PlayerControl::instance;
}

// Empty while there is no run UI, so callers test it before use.
Ref<GameRunBossUI> bossBar() {
  return GameRunUI::instance ? GameRunUI::instance->m_bossUI : Ref<GameRunBossUI>();
}

void letPetFollow(bool follows) {
  if (PetControl::instance) PetControl::instance->isFollowPlayer = follows;
}

}  // namespace

// --- its life

void NianBoss::Init(const Ref<EnemyControl>& enemyControl, const Ref<ObstacleMoveComponent>& moveComponent,
                    const Callback<>& keyEnemyActive, bool isTutorial) {
  EnemyBase::Init(enemyControl, moveComponent, keyEnemyActive, isTutorial);
  m_cameras = object().get<BossCameras>();
  m_cues = object().get<BossCues>();
  m_fireRain = object().get<BossFireRain>();
  if (enemyControl) maxHp = std::max(1, enemyControl->data.hp);
  curHp = maxHp;
  // updateClosing() puts the hero back to this x and y after a scene.
  m_originalPos = hero().trans->position();
  if (!hero().IsOnRoad()) m_originalPos.y = object().position().y;
  // The line of fire places runs through the boss along the road, at the x and height kept for the
  // hero.
  m_fireRain->Init({m_originalPos.x, m_originalPos.y, object().position().z});
  // The callback tests its Ref first, in case the boss is gone by the time the field asks.
  if (const auto& field = GroundManager::instance->curEnemyField)
    field->BossCreated([boss = Ref(*this)] { return boss && boss->BossPauseField(); });
  m_cameras->beginFight();
  m_cues->Init();
  m_look.find(*bossRenderer, *bossRenderer);
  m_look.reset();
  fireEffect->setActive(false);
  for (const Ref<Object>& warning : attackWarningEffect)
    if (warning) warning->setActive(false);
  // Comes last, because the entrance already uses the cameras, cues and effects prepared above.
  SetActionState(出场);
}

void NianBoss::SetBossData(const std::vector<BossAttackData>& data,
                           const std::vector<BossWeakData>& weakLastBlood) {
  m_attacks = data;
  // The first phase counts from maxHp, so Init() has to set that before.
  m_weakness.begin(weakLastBlood, maxHp);
}

bool NianBoss::BossPauseField() const {
  return actionState != 待机 && actionState != 攻击 && actionState != 倒地虚弱;
}

void NianBoss::onLateFrame() {
  if (!Master::IsGameRun()) return;
  (this->*kRules[std::size_t(actionState)].update)();
  // The update above may have changed the state, and then this reads the new clip. A clip that has
  // ended counts as 1, so cues close to its end still fall due.
  m_cues->update(isClipOver() ? 1 : m_clip.normalizedTime());
  m_look.step(Clock::delta(), maxAlpha, alphaDuration);
}

void NianBoss::SetActionState(ActionState state) {
  // An attack keeps the warning that chooseAttack() switched on; any other state ends it.
  if (state != 攻击) showWarning(false);
  if (bossBar()) bossBar()->ShowBossFinger(false, {});
  fireEffect->setActive(false);
  // Set before `begin` runs, because beginClosing() picks the hero's part by it.
  actionState = state;
  m_curTime = 0;
  const Rules& rules = kRules[std::size_t(state)];
  const char* clip = state == 攻击 ? kAttackClips.at(std::size_t(m_attack)) : rules.clip;
  m_clip = bossAni->state(clip);
  bossAni->play(clip);
  bossAni->sample();
  if (rules.scene) m_cameras->showScene(rules.scene);
  if (rules.begin) (this->*rules.begin)();
  m_cues->begin(state, m_attack);
}

bool NianBoss::isClipOver() const {
  return !m_clip.isPlaying();
}

// In a level a warning has announced it.
void NianBoss::beginEntrance() {
  takeHero(::ActionState::BossAction);
  if (ChallengeRun::isOn() && bossBar()) bossBar()->ShowBossTips({});
}

void NianBoss::updateEntrance() {
  if (!isClipOver()) return;
  m_cameras->endScene();
  giveHeroBack();
  SetActionState(待机);
  if (bossBar()) bossBar()->Show(maxHp);
}

void NianBoss::beginDeath() {
  // Kept until updateDeath() gives it back, so the two must stay paired.
  hero().lead.take(Leader::Shot, *this);
  EnemyManager::instance->ClearAllEnemys();
  m_fireRain->clear();
}

void NianBoss::updateDeath() {
  if (!isClipOver() || !hero().IsUp()) return;  // the cameras fly back to him
  m_cameras->endScene();
  m_cameras->endFight();
  hero().lead.giveBack(Leader::Shot, *this);
  if (const auto& field = GroundManager::instance->curEnemyField) field->BossDead();
  Recycle();
}

// --- attacks

void NianBoss::beginStand() {
  m_isAttackReady = false;
  m_totalTime = standTime.GetValue();
}

void NianBoss::updateStand() {
  // The time stands still while balls of fire fall, so the next attack waits a full pause after
  // the last of them.
  if (m_fireRain->isFalling() || m_attacks.empty()) return;
  m_curTime += Clock::delta();
  // With 3 seconds to stand and a warning of 1, the attack is chosen at 2 and starts at 3. A
  // warning longer than the pause shows at once.
  if (!m_isAttackReady && m_curTime >= m_totalTime - attackWarningTime) chooseAttack();
  if (m_curTime >= m_totalTime) SetActionState(攻击);
}

// The last row also counts when its share is above 0 by mistake.
const BossAttackData& NianBoss::attackRow() {
  // The rows must go from high shares to low. With rows at 0.5 and 0, a rate of 0.7 takes the
  // first and 0.3 the second.
  for (const BossAttackData& row : m_attacks)
    if (row.lastHp <= LastBloodRate()) return row;
  return m_attacks.at(m_attacks.size() - 1);
}

void NianBoss::chooseAttack() {
  m_isAttackReady = true;
  const BossAttackData& row = attackRow();
  // Attack types and damages are parallel lists, so one index serves both.
  int chosen = Random::range(0, int(row.attackType.size()));
  m_attack = AttackType(row.attackType.at(chosen));
  m_damage = row.damage.at(chosen);
  showWarning(true);
}

void NianBoss::showWarning(bool show) {
  // The type serves as an index here; a short list or an empty entry just means no warning.
  auto attack = std::size_t(m_attack);
  if (attack < attackWarningEffect.size() && attackWarningEffect[attack])
    attackWarningEffect[attack]->setActive(show);
}

void NianBoss::beginAttack() {
  m_isAttacked = false;
}

void NianBoss::updateAttack() {
  auto keyframe = std::ranges::find(attacksKeyframe, m_attack, &NianBossAttackKeyframeData::attackType);
  // Without a keyframe the blow falls at the start of the clip.
  float moment = keyframe == attacksKeyframe.end() ? 0 : keyframe->keyframe;
  // m_isAttacked allows one blow per attack. The test for the end of the clip makes sure it still
  // falls when a long frame skips past the moment.
  if (!m_isAttacked && (isClipOver() || m_clip.normalizedTime() >= moment)) {
    m_isAttacked = true;
    strike();
  }
  if (isClipOver()) SetActionState(待机);
}

void NianBoss::strike() {
  switch (m_attack) {
    case AttackType::左手拍地板:
      return slap(*leftAttackPoint, leftAttackRange);
    case AttackType::右手拍地板:
      return slap(*rightAttackPoint, rightAttackRange);
    case AttackType::扔火球: {
      const std::vector<int>& count = attackRow().fireBallCount;
      // The upper end of the range is left out, hence the + 1: counts of 2 and 4 give 2, 3 or 4
      // balls.
      return m_fireRain->begin(Random::range(count.at(0), count.at(1) + 1), m_damage);
    }
    case AttackType::喷火:
      // Nothing is hurt here. The harm comes through OnFireAttackHurt() while this attack lasts,
      // and the next SetActionState() puts the fire out.
      fireEffect->setActive(true);
      CommonTools::PlayEffect(*fireEffect);
  }
}

void NianBoss::slap(const Object& point, float range) {
  // Measures along z alone, so the hero's height and his side of the road make no difference.
  if (std::abs(point.position().z - hero().trans->position().z) <= range)
    hero().OnHurt(object(), HurtType::后退受伤, float(m_damage));
}

void NianBoss::OnFireAttackHurt() {
  // Fire that still touches him after the attack has ended does no harm.
  if (actionState == 攻击 && m_attack == AttackType::喷火)
    hero().OnHurt(object(), HurtType::后退受伤, float(m_damage));
}

// --- weak

void NianBoss::beginArmWeak() {
  m_isPlayerJump = false;
  hero().playerAction->SetTrackInfo({.curGroundNodes = wayPoints});
}

void NianBoss::updateArmWeak() {
  pointAtArm();
  // Neither the jump nor the weak time begins before the clip has ended and no skill is running.
  if (!isClipOver() || SkillManage::isSkill()) return;
  float way = hero().trans->position().z - wayPoints.at(0)->position().z;
  bool isNear = std::abs(way) <= weakPlayerDis && !hero().playerAction->IsForceHurtState();
  if (!m_isPlayerJump && isNear && hero().lead.isFreeFor(Leader::Jump)) letHeroJump();
  // The weak time stands still while he is in the air, so the scene cannot cut off his jump.
  if (hero().playerAction->IsBounceState()) return;
  // The scene is looked up here, before endWeakness() moves m_weakness on to the next phase.
  endWeakness(weakTime, m_isPlayerJump ? closingScene() : 手臂虚弱恢复);
}

// A hand shows the player from where his hero can climb up.
void NianBoss::pointAtArm() const {
  Ref<Camera> camera = Camera::main();
  if (camera && bossBar())
    bossBar()->ShowBossFinger(!m_isPlayerJump, camera->toScreen(wayPoints.at(0)->position()));
}

void NianBoss::endWeakness(float duration, ActionState next) {
  m_curTime += Clock::delta();
  // The next state may be a scene that needs the hero, so this waits beyond the duration until he
  // can be taken.
  if (m_curTime < duration || !hero().lead.isFreeFor(Leader::Entrance)) return;
  // Health lost during the weakness counts too: the next phase starts from what is left.
  m_weakness.next(curHp);
  SetActionState(next);
}

// So high that he can reach the way point, and then down to it.
void NianBoss::letHeroJump() {
  m_isPlayerJump = true;
  m_fireRain->clear();
  letPetFollow(false);
  // updateClosing() lets them go on again, and the pet as well.
  EnemyManager::instance->PauseAllEnemysByBoss();
  Vec3 from = hero().trans->position(), to = wayPoints.at(0)->position();
  // Rising 5 at a gravity of 10 takes 1 second. If the point is 1.8 above him, falling the other
  // 3.2 takes 0.8, so he flies 1.8 seconds and starts at a speed of 10. If the point is higher
  // than playerJumpHeight, he rises right to it and `fall` is 0.
  float rise = std::max(playerJumpHeight, to.y - from.y), fall = rise - (to.y - from.y);
  float rising = std::sqrt(2 * rise / playerJumpGravity), falling = std::sqrt(2 * fall / playerJumpGravity);
  hero().playerAction->BounceToPosition(
      from, to, rising + falling, rising * playerJumpGravity, playerJumpGravity);
}

void NianBoss::updateRecovery() {
  if (isClipOver()) SetActionState(待机);
}

void NianBoss::beginHeadWeak() {
  m_fireRain->clear();
}

void NianBoss::updateHeadWeak() {
  // Here the hero needs no jump, so a closing scene follows in any case.
  if (isClipOver()) endWeakness(headWeakTime, closingScene());
}

NianBoss::ActionState NianBoss::closingScene() const {
  return m_weakness.scene() == NianBossWeakSuccessType::手臂虚弱结束QTE ? 手臂虚弱结束QTE : 倒地虚弱结束QTE;
}

void NianBoss::beginClosing() {
  if (SkillManage::instance) SkillManage::instance->ClearSkill();
  EnemyManager::instance->PauseAllEnemysByBoss();
  takeHero(actionState == 手臂虚弱结束QTE ? ::ActionState::WeakFail : ::ActionState::HeadWeakFail);
}

void NianBoss::updateClosing() {
  // The clips of the boss and the camera may differ in length; the longer one counts.
  if (!isClipOver() || m_cameras->isScenePlaying()) return;
  letPetFollow(true);
  EnemyManager::instance->ResumeAllEnemysByBoss();
  m_cameras->endScene();
  // If the scene did not have him, he is left where he is.
  if (giveHeroBack()) {
    placeHero({m_originalPos.x, m_originalPos.y, object().position().z}, 0);
    CameraFollow::instance->UpdateCameraMove();  // it has followed him already, while he was turned
    CameraFollow::instance->UpdateScreenSide();
  }
  // A deadly hit during a weakness can lead here as well, and the death then follows the scene.
  SetActionState(CheckDead() ? 死亡 : 待机);
}

// Whatever he does ends first, so he is not in the air any more.
void NianBoss::takeHero(::ActionState part) {
  // If he cannot be had, the scene runs without him.
  if (!hero().lead.take(Leader::Entrance, *this)) return;
  hero().playerAction->SetState(part);
  placeHero(object().position(), kTowardBoss);
}

bool NianBoss::giveHeroBack() {
  bool hadHero = hero().lead.giveBack(Leader::Entrance, *this);
  if (hadHero) hero().playerAction->SetState(::ActionState::None);
  return hadHero;
}

void NianBoss::placeHero(Vec3 place, float turn) {
  hero().trans->setPosition(place);
  hero().trans->setLocalRotation(Quat::fromAxis(kUp, turn));
}

// --- hits

bool NianBoss::IgnoreEnemyHurt() {
  return actionState == 出场 || actionState == 手臂虚弱结束QTE || actionState == 倒地虚弱结束QTE;
}

// From its arm the hero can reach the weak point there.
bool NianBoss::CheckEnemyHurt(const PlayerAttackData& attackData, int& hurtId) {
  if (actionState != 手臂虚弱 || !m_isPlayerJump) return EnemyBase::CheckEnemyHurt(attackData, hurtId);
  // Stands for the weak point at the arm: OnHurt() then shows the damage there instead of looking
  // up a hit point.
  hurtId = -1;
  // A signed distance in the direction he faces: a point 2 in front gives 2, the same point behind
  // him -2, which a minimum of 0 or more rules out.
  float ahead = dot(hero().GetForwardDirect(), armWeakPoint->position() - hero().trans->position());
  return ahead >= attackData.minAttackDistance && ahead <= attackData.maxAttackDistance;
}

bool NianBoss::OnHurt(const PlayerAttackData& attackData, bool, int hurtId) {
  if (!canBeHurt()) return false;
  Healthy::Hit hit = Healthy::instance->GetAttackValue(Healthy::instance->GetAttack(), true);
  int damage = Damage::toEnemy(hit.value * attackData.damageMultiple);
  Vec3 place = armWeakPoint->position();
  // The index refers to hitPoints() of the present state, so this has to happen before lose(),
  // which can change the state.
  if (hurtId >= 0) {
    place = object().position();
    place.z = hitPoints().at(hurtId)->position().z;
  }
  LostBloodUI(place, damage, hit.isCrit);
  lose(damage);
  return true;
}

void NianBoss::OnHurtBullet(const Ref<Object>& target, int damage) {
  if (!canBeHurt()) return;
  damage = Damage::toEnemy(float(damage));
  LostBloodUI(*target, damage, false);
  lose(damage);
  ShowLostBloodUI();
}

bool NianBoss::OnHurtSkill(int, const Ref<SkillBase>& skill, const Ref<Object>&, bool) {
  if (!canBeHurt()) return false;
  // A skill without a record does no damage, but the answer is still true.
  if (skill->record()) takeSkill(*skill->record());
  return true;
}

void NianBoss::Pause() {
  EnemyBase::Pause();
  m_cameras->Pause();
}
void NianBoss::Resume() {
  EnemyBase::Resume();
  m_cameras->Resume();
}

void NianBoss::takeSkill(const SkillConfig& skill) {
  Healthy::Hit hit = Healthy::instance->GetSkillAttackValue(skill, false);
  LostBloodUI(object(), int(hit.value), hit.isCrit);
  hero().RefreshCombo(1);
  lose(int(hit.value));
  ShowLostBloodUI();
}

void NianBoss::lose(int damage) {
  // Stops at 0, so a blow greater than the health left does not make it negative.
  curHp = std::max(0, curHp - damage);
  if (CheckDead()) {
    m_look.stopFlash();
    die();
  } else {
    m_look.flash();
    MusicManager::PlayThing(MusicManager::StoneType::Hurt, kBetweenGroans, false);
    react();
  }
}

void NianBoss::react() {
  // One weakness cannot start inside another. If a new phase falls due during the recovery, the
  // first hit afterwards brings it on.
  if (actionState == 手臂虚弱 || actionState == 手臂虚弱恢复 || actionState == 倒地虚弱) return;
  if (auto weak = m_weakness.isDue(curHp))
    SetActionState(*weak == NianBossWeakType::手臂虚弱 ? 手臂虚弱 : 倒地虚弱);
}

// If it dies while it is weak, it falls in the scene that ends this, unless the hero cannot have his part in it.
void NianBoss::die() {
  // The arm weakness counts here only once he has jumped; before that he is not at the arm, and
  // the death follows at once.
  bool isWeak = actionState == 倒地虚弱 || (actionState == 手臂虚弱 && m_isPlayerJump);
  SetActionState(isWeak && hero().lead.isFreeFor(Leader::Entrance) ? closingScene() : 死亡);
}

void NianBoss::ShowLostBloodUI() {
  if (bossBar()) bossBar()->RefreshBlood(curHp);
}

// While one hand strikes, only the other one can be hit, and none while the beast uses fire.
Refs<Object> NianBoss::hitPoints() const {
  // The body comes first in every state. The order matters: hurt ids are indices into this list,
  // and getMinZ() and getMaxZ() follow it.
  Refs<Object> points{object()};
  bool isAttack = actionState == 攻击;
  if (!isAttack || m_attack == AttackType::右手拍地板) points.push_back(leftHandPoint);
  if (!isAttack || m_attack == AttackType::左手拍地板) points.push_back(rightHandPoint);
  if (actionState == 倒地虚弱) points.push_back(headWeakPoint);
  return points;
}

// The lower edges of the hit points: one at z 10 with a handWidth of 2 spans 9 to 11. The result
// is a view of m_minZ and good until the next call; getMaxZ() fills a list of its own, so both can
// be held together.
std::span<const float> NianBoss::getMinZ() {
  return edges(m_minZ, -handWidth / 2);
}
std::span<const float> NianBoss::getMaxZ() {
  return edges(m_maxZ, handWidth / 2);
}

std::span<const float> NianBoss::edges(std::vector<float>& list, float offset) const {
  list.clear();
  for (const Ref<Object>& point : hitPoints()) list.push_back(point->position().z + offset);
  return list;
}

// What is nearest to the hero. A pet also shoots at the hands while the beast uses fire.
Ref<Object> NianBoss::GetShootTarget() {
  if (actionState == 出场 || actionState == 手臂虚弱 || actionState == 手臂虚弱结束QTE) return {};
  Refs<Object> points{object()};
  if (actionState != 攻击 || m_attack != AttackType::左手拍地板) points.push_back(leftHandPoint);
  if (actionState != 攻击 || m_attack != AttackType::右手拍地板) points.push_back(rightHandPoint);
  if (actionState == 倒地虚弱) points.push_back(headWeakPoint);
  float heroZ = hero().trans->position().z;
  // The body is in the list in any case, so there is a minimum to take. It also wins a tie, as it
  // comes first.
  return *std::ranges::min_element(
      points, {}, [=](const Ref<Object>& point) { return std::abs(point->position().z - heroZ); });
}
