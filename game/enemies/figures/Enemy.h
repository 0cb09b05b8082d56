// An ordinary enemy. Its behaviour graph decides what it does; this class tells the graph what happens to it.
#pragma once

#include "engine/graph/GraphValue.h"
#include "game/enemies/figures/EnemyBase.h"

enum class HurtType;
struct EnemyAbsorbData;

class Enemy : public EnemyBase {
 public:
  static const Class description;

  float sideOffset = 0.5f;  // how far it stays from the ends of its field
  std::vector<int> endSkillIds;
  Vec3 endSkillOffset{0};
  bool hasEndSkillMust = false;
  bool isDeadFadeOut = false;
  bool isPushEnemy = false;  // it holds the hero and pushes him

  void InitFsm();  // finds all it needs, once in its life
  void Init(const Ref<EnemyControl>& enemyControl, const Ref<ObstacleMoveComponent>& moveComponent,
            const Callback<>& keyEnemyActive, bool isTutorial) override;
  void InitTutorial(int enemyID, int actionID);
  void FieldActive();  // the hero has entered its field

  void OnLightAttackHurt(bool isEnter);  // the hero touches it
  void AttackPlayer(HurtType hurtType);
  void EnterDeadState(bool attackEnd);  // the hero's chain of blows has ended
  void OnHurtEndSkill(int damage);

  bool IsTutorialEnemy() const { return false; }
  bool IsInField() const { return false; }

  // The finisher that the hero plays on it; 0 for none.
  bool SetSkillEndID(int id, bool sendEvt);
  bool HasEndSkillID(int id) const;
  int StartEndSkill();
  void StopEndSkill();
  Ref<Object> GetEndSkillStartPoint() const;
  Ref<Object> GetEndSkillEndPoint() const;

  bool StartAbsorb(const EnemyAbsorbData& absorbData, Vec3 target);
  void EndAbsorb();
  void SetPushEnemyData(float sideOffset, bool isPushEnemy);
  Vec3 GetForwardDirect() const;  // where it looks
  void ResetTransform();          // back to where it was made
};
