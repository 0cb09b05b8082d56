#include "game/enemies/figures/EnemyBase.h"

#include "engine/scene/Class.h"

const Class EnemyBase::description =
    Class::of<EnemyBase>("EnemyBase").operation("Recycle", &EnemyBase::Recycle);

void EnemyBase::Init(const Ref<EnemyControl>&, const Ref<ObstacleMoveComponent>&, const Callback<>&, bool) {}
void EnemyBase::Recycle() {}
bool EnemyBase::CheckEnemyHurt(const PlayerAttackData&, int& hurtId) {
  hurtId = -1;
  return false;
}
Vec3 EnemyBase::GetShootPosition(const Ref<Object>& trans) const {
  return trans->position();
}
void EnemyBase::GamePause() {}
void EnemyBase::SkillPause() {}
void EnemyBase::BossPause() {}
void EnemyBase::GameResume() {}
void EnemyBase::SkillResume() {}
void EnemyBase::BossResume() {}
