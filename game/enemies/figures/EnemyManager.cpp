#include "game/enemies/figures/EnemyManager.h"

#include "engine/scene/Class.h"

const Class EnemyManager::description = Class::of<EnemyManager>("EnemyManager");

void EnemyManager::AddEnemy(const Ref<EnemyBase>&) {}
void EnemyManager::RemoveEnemy(const Ref<EnemyBase>&) {}
void EnemyManager::AddEnemyBullet(const Ref<EnemyBullet>&) {}
void EnemyManager::RemoveEnemyBullet(const Ref<EnemyBullet>&) {}
void EnemyManager::DestoryAllEnemyBullets() {}
void EnemyManager::FieldActiveAllEnemys() {}
void EnemyManager::ClearAllEnemys() {}
bool EnemyManager::CheckAllEnemysDeadState() const {
  return true;
}
void EnemyManager::CheckEnemyOutScreen(bool& left, bool& right) const {
  left = right = false;
}
void EnemyManager::InitEnemyAttributes(const std::vector<EnemyAttribute>&) {}
const EnemyAttribute* EnemyManager::GetEnemyAttribute(int) const {
  return nullptr;
}
void EnemyManager::InitEnemyHurtList() {}
std::vector<Ref<EnemyBase>> EnemyManager::EnemysHurt(const PlayerAttackData&, bool) {
  return {};
}
bool EnemyManager::CheckPlayerStop(const PlayerAttackData&) const {
  return false;
}
void EnemyManager::AllEnemysEnterDead(bool) {}
int EnemyManager::GetDirectionEnemyMost() const {
  return 0;
}
void EnemyManager::InitAbsorbEnemy(const EnemyAbsorbData&) {}
void EnemyManager::UpdateAbsorbEnemy() {}
void EnemyManager::AbsorbEnemyEnd() {}
bool EnemyManager::UpdateEndSkill() {
  return false;
}
Ref<EnemyBase> EnemyManager::GetNearestEnemy(float, Ref<Object>&) const {
  return {};
}
void EnemyManager::EnemySkillHurt(const Ref<SkillBase>&, const Ref<Object>&, Vec3, float, bool) {}
void EnemyManager::AllEnemysResurrectHurt(const Ref<EnemyBase>&) {}
std::vector<Vec3> EnemyManager::GetLostCoinTargets(Vec3, int) const {
  return {};
}
void EnemyManager::PauseAllEnemys() {}
void EnemyManager::ResumeAllEnemys() {}
void EnemyManager::PauseAllEnemysBySkill(const Ref<EnemyBase>&) {}
void EnemyManager::ResumeAllEnemysBySkill(const Ref<EnemyBase>&) {}
void EnemyManager::PauseAllEnemysByBoss() {}
void EnemyManager::ResumeAllEnemysByBoss() {}
