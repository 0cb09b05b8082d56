#include "game/enemies/figures/Enemy.h"

#include "engine/scene/Class.h"

const Class Enemy::description = Class::of<Enemy, EnemyBase>("Enemy");

void Enemy::InitFsm() {}
void Enemy::Init(const Ref<EnemyControl>&, const Ref<ObstacleMoveComponent>&, const Callback<>&, bool) {}
void Enemy::InitTutorial(int, int) {}
void Enemy::FieldActive() {}
void Enemy::OnLightAttackHurt(bool) {}
void Enemy::AttackPlayer(HurtType) {}
void Enemy::EnterDeadState(bool) {}
void Enemy::OnHurtEndSkill(int) {}
bool Enemy::SetSkillEndID(int, bool) {
  return false;
}
bool Enemy::HasEndSkillID(int) const {
  return false;
}
int Enemy::StartEndSkill() {
  return 0;
}
void Enemy::StopEndSkill() {}
Ref<Object> Enemy::GetEndSkillStartPoint() const {
  return {};
}
Ref<Object> Enemy::GetEndSkillEndPoint() const {
  return {};
}
bool Enemy::StartAbsorb(const EnemyAbsorbData&, Vec3) {
  return false;
}
void Enemy::EndAbsorb() {}
void Enemy::SetPushEnemyData(float, bool) {}
Vec3 Enemy::GetForwardDirect() const {
  return kForward;
}
void Enemy::ResetTransform() {}
