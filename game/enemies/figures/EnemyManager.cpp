/*
 * Keeps the enemies that are in play and passes on to them what concerns several at once: blows,
 * skills, pulls, finishers and pauses. enemyList holds them all, while m_hurtList holds those that
 * the current blow may still hit; InitEnemyHurtList refills it and EnemysHurt takes from it. Walks
 * that call into enemies go through each, because an enemy may leave the lists during its own
 * call.
 */
#include "game/enemies/figures/EnemyManager.h"

#include "core/toolkit/CommonTools.h"
#include "engine/base/Console.h"
#include "engine/scene/Class.h"
#include "game/enemies/bullets/EnemyBullet.h"
#include "game/enemies/fields/EnemyField.h"
#include "game/enemies/figures/Enemy.h"
#include "game/hero/action/ModelControl.h"
#include "game/hero/camera/CameraFollow.h"
#include "game/hero/control/PlayerControl.h"
#include "game/run/control/LevelModelManager.h"
#include "game/run/roads/GroundManager.h"
#include "game/skills/TypeSkill.h"

const Class EnemyManager::description =
    Class::of<EnemyManager>("EnemyManager")
        .FIELDS(EnemyManager, maxEnemyCount, isAbsorbCenter, lostBloodTextOffset, maxLostBloodTextOffset,
                lostCoinDis, seekDistance, outScreenOffset, endSkillRate, endSkillRange);

namespace {

constexpr int kAreaSkill = TypeSkill::未命名技能;

float heroZ() {
  return PlayerControl::instance->trans->position().z;
}
float fromHero(const EnemyBase& enemy) {
  return enemy.object().position().z - heroZ();
}

// In a lesson the player learns his own blows. An enemy that a skill still carries would not stay for a finisher.
bool canBeFinished(Enemy& enemy) {
  return !enemy.CheckDead() && !enemy.IgnoreEnemyHurt() && !enemy.IsTutorialEnemy() &&
         enemy.IType() == EnemyBase::kNoSkill;
}

}  // namespace

template <class Act>
void EnemyManager::each(Act&& act) const {
  // The index moves on only if the enemy is still in its place. If B of A, B, C is recycled in its
  // call, C slides to index 1 and is next, so nobody is skipped. The local reference keeps the
  // enemy alive until the comparison is done.
  for (std::size_t i = 0; i < enemyList.size();) {
    Ref<EnemyBase> enemy = enemyList[i];
    if (enemy) act(*enemy);
    if (i < enemyList.size() && enemyList[i] == enemy) ++i;
  }
}

template <class Act>
void EnemyManager::eachOrdinary(Act&& act) const {
  each([&](EnemyBase& one) {
    if (Enemy* enemy = dynamic_cast<Enemy*>(&one)) act(*enemy);
  });
}

// --- members

void EnemyManager::AddEnemy(const Ref<EnemyBase>& enemy) {
  enemyList.push_back(enemy);
  // Whoever appears in the middle of a blow can still be hit by it.
  m_hurtList.push_back(enemy);
}

void EnemyManager::RemoveEnemy(const Ref<EnemyBase>& enemy) {
  std::erase(enemyList, enemy);
  std::erase(m_hurtList, enemy);
}

void EnemyManager::DestoryAllEnemyBullets() {
  // The member is emptied before the first bullet is destroyed, so changes to m_bullets on the way
  // cannot disturb this loop.
  for (const Ref<EnemyBullet>& bullet : std::exchange(m_bullets, {}))
    if (bullet) bullet->object().destroy();
}

void EnemyManager::FieldActiveAllEnemys() {
  eachOrdinary([](Enemy& enemy) { enemy.FieldActive(); });
}

void EnemyManager::ClearAllEnemys() {
  eachOrdinary([](Enemy& enemy) { enemy.Recycle(); });
}

bool EnemyManager::CheckAllEnemysDeadState() const {
  // An empty list counts as all dead. An enemy whose class keeps the default IsDeadState holds the
  // answer at false.
  return std::ranges::all_of(enemyList, [](const Ref<EnemyBase>& enemy) { return enemy->IsDeadState(); });
}

void EnemyManager::CheckEnemyOutScreen(bool& left, bool& right) const {
  left = right = false;
  each([&](EnemyBase& enemy) {
    if (enemy.CheckDead()) return;
    float z = enemy.object().position().z;
    if (z < CameraFollow::instance->leftScreenSide - outScreenOffset)
      left = true;
    else if (z > CameraFollow::instance->rightScreenSide + outScreenOffset)
      right = true;
  });
}

const EnemyAttribute* EnemyManager::GetEnemyAttribute(int enemyID) {
  auto found = std::ranges::find(m_attributes, enemyID, &EnemyAttribute::enemyID);
  if (found != m_attributes.end()) return &*found;
  // The set lets each unknown enemyID be reported once, however often it is asked for.
  if (m_withoutAttributes.insert(enemyID).second)
    Console::error("怪物属性未获取: the enemyAttributes of the level have no enemyID {}", enemyID);
  return nullptr;
}

// --- the hero's blows

void EnemyManager::InitEnemyHurtList() {
  // Has to run before each new blow, since EnemysHurt removes whoever was hit and would not find
  // them again.
  m_hurtList = enemyList;
  if (LevelModelManager::instance) LevelModelManager::instance->InitRewardBoxHurt();
}

Refs<EnemyBase> EnemyManager::EnemysHurt(const PlayerAttackData& attackData, bool attackEnd) {
  Refs<EnemyBase> hurt;
  for (std::size_t i = 0; i < m_hurtList.size();) {
    Ref<EnemyBase> enemy = m_hurtList[i];
    int box = -1;
    if (enemy && !enemy->CheckEnemyHurt(attackData, box)) {
      ++i;
      continue;
    }
    // It leaves the list before OnHurt, which may recycle it, and also when it ignores the hit, so
    // one blow that is tested over several frames reaches it once. The next enemy slides to index
    // i, which therefore stays.
    std::erase(m_hurtList, enemy);
    if (enemy && enemy->OnHurt(attackData, attackEnd, box)) hurt.push_back(enemy);
  }
  return hurt;
}

bool EnemyManager::CheckPlayerStop(const PlayerAttackData& attackData) const {
  int box = -1;
  // Searches enemyList rather than m_hurtList, so an enemy that this blow has already hit still
  // stops the hero.
  return std::ranges::any_of(enemyList, [&](const Ref<EnemyBase>& enemy) {
    return enemy->needPlayerStop && !enemy->CheckDead() && enemy->CheckEnemyHurt(attackData, box);
  });
}

void EnemyManager::AllEnemysEnterDead(bool attackEnd) {
  eachOrdinary([&](Enemy& enemy) { enemy.EnterDeadState(attackEnd); });
}

int EnemyManager::GetDirectionEnemyMost() const {
  int sum = 0;
  eachOrdinary([&](Enemy& enemy) {
    float way = fromHero(enemy);
    // Three on the right and one on the left give 2; a negative sum means more on the left, and 0
    // a balance or nobody.
    if (!enemy.CheckDead() && enemy.IsInField() && std::abs(way) <= seekDistance) sum += way > 0 ? 1 : -1;
  });
  return sum;
}

void EnemyManager::UpdateAbsorbEnemy() {
  eachOrdinary([&](Enemy& enemy) {
    if (m_pullArea.reaches(enemy.object().position().z) &&
        enemy.StartAbsorb(m_pullArea.data(), m_pullArea.target()))
      m_pullArea.takeNext();
  });
}

void EnemyManager::AbsorbEnemyEnd() {
  eachOrdinary([](Enemy& enemy) { enemy.EndAbsorb(); });
}

// --- finishers

// An enemy that must take one does so in any case. Of the others the first in range takes it, by a chance that depends on
// how often there was none although somebody was in range.
bool EnemyManager::UpdateEndSkill() {
  if (GroundManager::instance->curEnemyField && GroundManager::instance->curEnemyField->HasBoss()) {
    m_missedFinishers = 0;
    return false;
  }
  // One draw serves the whole call, not one for each enemy. The size is tested first, so an empty
  // endSkillRate never draws.
  bool isDrawn = m_missedFinishers < int(endSkillRate.size()) &&
                 Random::range(0.0f, 1.0f) < endSkillRate.at(m_missedFinishers);
  // Orders the list itself from left to right, so this must not run inside a walk over enemyList.
  std::ranges::sort(enemyList, {}, [](const Ref<EnemyBase>& enemy) { return fromHero(*enemy); });

  bool isSomebodyInRange = false;
  Ref<Enemy> chosen;
  int chosenID = 0;
  for (const Ref<EnemyBase>& one : enemyList) {
    Enemy* enemy = dynamic_cast<Enemy*>(one.get());
    if (!enemy || !canBeFinished(*enemy)) continue;
    float ahead = PlayerControl::instance->IsDirectLeft() ? -fromHero(*enemy) : fromHero(*enemy);
    int id = GetEndSkillRangeID(*enemy, ahead);
    if (id == 0) continue;
    isSomebodyInRange = true;
    if (enemy->hasEndSkillMust && enemy->SetSkillEndID(id, true)) {
      m_missedFinishers = 0;
      return true;
    }
    // Asks with 0 and without an event whether it would accept. The real number follows after the
    // loop, because an enemy further on that must take a finisher still goes first.
    if (isDrawn && !chosen && enemy->SetSkillEndID(0, false)) {
      chosen = enemy;
      chosenID = id;
    }
  }
  if (chosen) {
    chosen->SetSkillEndID(chosenID, true);
    m_missedFinishers = 0;
    return true;
  }
  if (isSomebodyInRange) countMissedFinisher();
  return false;
}

// Whoever gains more than one at a time does not skip the last chance, which is the best.
void EnemyManager::countMissedFinisher() {
  int last = int(endSkillRate.size()) - 1, gain = PlayerControl::instance->modelControl->data.finisherGain;
  // With four rates last is 3: a gain of 2 leads from 0 to 2, then to 3 instead of 4, and only a
  // miss at 3 starts again at 0. An empty list gives last -1 and the count stays 0.
  m_missedFinishers = m_missedFinishers >= last ? 0 : std::min(m_missedFinishers + gain, last);
}

int EnemyManager::GetEndSkillRangeID(const Enemy& enemy, float dis) const {
  // Finishers count from 1 and ranges from 0. The upper end is excluded, so with ranges 1 to 2 and
  // 2 to 3 a distance of 2 belongs to the second. Where ranges overlap, the lowest number that
  // fits the enemy wins.
  for (std::size_t i = 0; i < endSkillRange.size(); ++i)
    if (enemy.HasEndSkillID(int(i) + 1) && endSkillRange[i].min <= dis && dis < endSkillRange[i].max)
      return int(i) + 1;
  return 0;
}

// --- others

Ref<EnemyBase> EnemyManager::GetNearestEnemy(float distance, Ref<Object>& enemyTarget) const {
  Ref<EnemyBase> nearest;
  float least = std::numeric_limits<float>::infinity();
  each([&](EnemyBase& enemy) {
    Ref<Object> target = enemy.GetShootTarget();
    if (enemy.CheckDead() || enemy.IgnoreEnemyHurt() || !target) return;
    float way = std::abs(target->position().z - heroZ());
    if (way >= least) return;
    least = way;
    nearest = enemy;
    // Written for each nearer candidate before the distance is tested, so enemyTarget means
    // something only when an enemy is returned.
    enemyTarget = target;
  });
  return least <= distance ? nearest : nullptr;
}

void EnemyManager::EnemySkillHurt(const Ref<SkillBase>& skill, const Ref<Object>& tf, Vec3 point,
                                  float distance, bool isLastAttack) {
  each([&](EnemyBase& enemy) {
    // Only the distance along the road counts, and an enemy exactly at the limit is hit.
    if (std::abs(enemy.object().position().z - point.z) <= distance)
      enemy.OnHurtSkill(kAreaSkill, skill, tf, isLastAttack);
  });
}

void EnemyManager::AllEnemysResurrectHurt(const Ref<EnemyBase>& enemy) {
  each([&](EnemyBase& one) {
    if (&one != enemy.get()) one.PlayerResurrectHurt();
  });
}

// One place for each thing that is dropped, with gaps between them, on both sides of the enemy.
RecycledList<Vec3> EnemyManager::GetLostCoinTargets(Vec3 position, int coinCount) const {
  // Rounding down to an even number gives slots 0 to last, an odd number of them, with one left
  // over when coinCount is even.
  int last = coinCount / 2 * 2;
  RecycledList<int> slots = CommonTools::RandomRange(0, last);
  // For 5 things at z 10 and lostCoinDis 1 this is 5. Slot 0 then covers 5 to 6, slot 2 covers 9
  // to 10 and slot 4 covers 13 to 14. Slots are two distances apart and the random part fills at
  // most one, so a gap of one remains.
  float first = position.z - lostCoinDis * (last + 1);
  RecycledList<Vec3> targets;
  for (int i = 0; i < coinCount; ++i)
    targets.push_back(
        {position.x, position.y, first + lostCoinDis * (2 * slots[i] + Random::range(0.0f, 1.0f))});
  return targets;
}

// --- pauses

void EnemyManager::PauseAllEnemys() {
  each([](EnemyBase& enemy) { enemy.GamePause(); });
}
void EnemyManager::ResumeAllEnemys() {
  each([](EnemyBase& enemy) { enemy.GameResume(); });
}

void EnemyManager::PauseAllEnemysBySkill(const Ref<EnemyBase>& enemy) {
  each([&](EnemyBase& one) {
    // The enemy left out is not held; with none given, all are. Resuming takes away only the
    // skill's hold, so a pause of the game outlasts it.
    if (&one != enemy.get()) one.SkillPause();
  });
}
void EnemyManager::ResumeAllEnemysBySkill(const Ref<EnemyBase>& enemy) {
  each([&](EnemyBase& one) {
    if (&one != enemy.get()) one.SkillResume();
  });
}

void EnemyManager::PauseAllEnemysByBoss() {
  eachOrdinary([](Enemy& enemy) { enemy.BossPause(); });
  // New enemies would not have the hold that was just set, so the field makes none until the boss
  // lets go.
  if (GroundManager::instance->curEnemyField) GroundManager::instance->curEnemyField->stopEnemyCreate = true;
}
void EnemyManager::ResumeAllEnemysByBoss() {
  eachOrdinary([](Enemy& enemy) { enemy.BossResume(); });
  if (GroundManager::instance->curEnemyField) GroundManager::instance->curEnemyField->stopEnemyCreate = false;
}
