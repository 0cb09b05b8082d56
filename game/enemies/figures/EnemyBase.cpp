/*
 * Runs the shared part of an enemy's life, from Init out of the pool to Recycle back into it.
 * Blows are tested as overlaps of intervals along the road. Reasons to stand still gather in
 * m_holds, whose callback stops and restarts the animation through Pause and Resume. Showing lost
 * health also checks whether the enemy now calls others.
 */
#include "game/enemies/figures/EnemyBase.h"

#include "engine/animation/ClipPlayer.h"
#include "engine/base/Random.h"
#include "engine/render/Camera.h"
#include "game/enemies/fields/EnemyControl.h"
#include "game/enemies/figures/EnemyManager.h"
#include "game/hero/action/AttackData.h"
#include "game/hero/control/PlayerControl.h"
#include "game/run/loading/SpawnManager.h"
#include "game/skills/SkillEnemyData.h"
#include "game/skills/SkillHelper.h"
#include "game/skills/SkillManage.h"
#include "ui/hud/run/GameRunTipsUI.h"
#include "ui/hud/run/GameRunUI.h"

const Class EnemyBase::description =
    Class::of<EnemyBase>("EnemyBase")
        .FIELDS(EnemyBase, needPlayerStop, openSkillPause, hurtOffset, deadImgName, isBoss, isBigEnemy)
        .operation("Recycle", &EnemyBase::Recycle);

void EnemyBase::Init(const Ref<EnemyControl>& enemyControl, const Ref<ObstacleMoveComponent>&,
                     const Callback<>& keyEnemyActive, bool) {
  m_keyEnemyActive = keyEnemyActive;
  if (enemyControl) {
    const EnemyControlData& entry = enemyControl->data;
    enemyID = entry.enemyID;
    lastHpRate = entry.lastHpRate;
    activeDelay = entry.activeDelay;
    lostItemData = entry.lostItemData;
    lostPropData = entry.lostPropData;
  }
  initSkill();
  // The object comes from the pool, so a hold left from its earlier life must not keep it still in
  // this one.
  m_holds.clear();
}

void EnemyBase::Recycle() {
  // OnRecycle runs while the manager still lists the enemy. It has to leave those lists before the
  // pool gets the object, or blows and skills would still reach it there.
  OnRecycle();
  if (EnemyManager::instance) EnemyManager::instance->RemoveEnemy(this);
  if (SpawnManager::instance) SpawnManager::instance->PutbackSpawnObject(object());
}

const Ref<ClipPlayer>& EnemyBase::ani() {
  if (!m_ani) m_ani = object().getBelow<ClipPlayer>();
  return m_ani;
}

// --- reasons to stand still

void EnemyBase::SkillPause() {
  if (openSkillPause) m_holds.add(Hold::Skill);
}

// A boss acts on while a skill holds it.
void EnemyBase::GamePause() {
  // When another reason already holds it, Pause is called directly, so a subclass that let that
  // earlier reason pass is asked again.
  if (m_holds.isHeld()) Pause();
  m_holds.add(Hold::Game);
}

void EnemyBase::Pause() {
  if (!ani()) return;
  for (const ClipState& clip : ani()->states()) {
    if (!clip.isPlaying() || clip.speed() <= 0) continue;
    // If clip A was stopped and B has started since, A gets its speed back before B's is saved, as
    // there is room for one clip only. A second Pause without a new clip finds speed 0, skips it
    // and keeps the saved speed. The qualified call bypasses overrides of Resume.
    EnemyBase::Resume();  // the clip that it has played before
    m_aniSpeed = clip.speed();
    m_curAniName = clip.name();
    clip.setSpeed(0);
    return;
  }
}

void EnemyBase::Resume() {
  // Taking the speed out leaves 0 behind, so a second Resume changes nothing.
  float speed = std::exchange(m_aniSpeed, 0);
  if (speed > 0) ani()->state(m_curAniName).setSpeed(speed);
}

// --- its reaction to a skill

void EnemyBase::initSkill() {
  m_skillData.m_isDurationDontHurt = false;
  SkillHelper::setSkillType(*this, kNoSkill);
  ISetLock(false);
}

// The whirls draw it to the hero, or to the piece that has touched it.
void EnemyBase::reactTo(int type, const Ref<Object>& piece) {
  m_skillPiece = piece;
  auto data = SkillManage::instance ? SkillManage::instance->getEnemyData(type) : nullptr;
  if (auto* whirl = dynamic_cast<const SkillEnemyDataHLJ*>(data.get())) {
    m_skillData.m_FskillRange = whirl->m_range;
    bool isOfHero = type == TypeSkill::火龙卷 || !piece;
    m_skillData.m_vec3Position = isOfHero ? PlayerControl::instance->trans->position() : piece->position();
  }
  SkillHelper::setSkillType(*this, type);
}

void EnemyBase::ChangeSkillState() {
  initSkill();
  SetSkillState();
}

void EnemyBase::ISetLock(bool isLocked) {
  m_isLockSkill = isLocked;
  // A lock lifts the hold of a skill, but unlocking does not put it back.
  if (isLocked) SkillResume();
}

// --- hits

bool EnemyBase::CheckEnemyHurt(const PlayerAttackData& attackData, int& hurtId) {
  hurtId = -1;
  Vec3 hero = PlayerControl::instance->trans->position();
  // Only height above the hero counts; an enemy below him passes this test however deep it is.
  if (object().position().y - hero.y > attackData.maxAttackHeight) return false;

  bool isLeft = PlayerControl::instance->IsDirectLeft();
  // The reach is mirrored when he looks left: at z 10 with distances 1 to 3 it covers 11 to 13, or
  // 7 to 9. A box from 12.5 to 14 is hit by the first, since 12.5 <= 13. Touching ends count, and
  // the first box that overlaps wins.
  float from = hero.z + (isLeft ? -attackData.maxAttackDistance : attackData.minAttackDistance);
  float to = hero.z + (isLeft ? -attackData.minAttackDistance : attackData.maxAttackDistance);
  std::span<const float> min = getMinZ(), max = getMaxZ();
  for (std::size_t box = 0; box < min.size() && hurtId < 0; ++box)
    if (std::max(from, min[box]) <= std::min(to, max[box])) hurtId = int(box);
  return hurtId >= 0;
}

Vec3 EnemyBase::GetShootPosition(const Ref<Object>& trans) const {
  float facing = SkillHelper::isLeft(*trans) ? -1.0f : 1.0f;
  return trans->position() + trans->forward() * (hurtOffset.z * facing) + trans->right() * hurtOffset.x +
         trans->up() * hurtOffset.y;
}

void EnemyBase::LostBloodUI(const Object& trans, int lostBlood, bool isCrit) {
  const auto& manager = EnemyManager::instance;
  float aside = Random::range(manager->lostBloodTextOffset, manager->maxLostBloodTextOffset);
  if (!SkillHelper::isLeft(trans)) aside = -aside;
  LostBloodUI(trans.position() + trans.forward() * aside, lostBlood, isCrit);
}

void EnemyBase::LostBloodUI(Vec3 position, int lostBlood, bool isCrit) {
  // While a scene is shown from elsewhere, nobody sees numbers.
  if (Ref<Camera> camera = Camera::main(); camera && GameRunUI::instance) {
    Vec3 point = camera->toScreen(position);
    if (isCrit)
      GameRunUI::instance->m_tipsUI->ShowNumberFlyingCrit(lostBlood, point);
    else
      GameRunUI::instance->MonsterFlyToBlood(
          point, lostBlood, camera->toScreen(PlayerControl::instance->trans->position()));
  }
  // Runs even if no digits were shown. It reads the health that is left, so the loss must be taken
  // off before the digits are asked for.
  CheckKeyFrameActive();
}

void EnemyBase::CheckKeyFrameActive() {
  if (m_keyEnemyActive && LastBloodRate() <= lastHpRate) m_keyEnemyActive.fire();
}
