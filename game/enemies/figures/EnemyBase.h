// What all enemies have in common, ordinary ones and bosses: the hero can hit them, and they stand still as long as there is
// a reason for it.
#pragma once

#include <span>
#include <vector>

#include "core/toolkit/Holds.h"
#include "engine/base/Callback.h"
#include "engine/scene/Component.h"
#include "engine/scene/Object.h"
#include "game/skills/ISkill.h"
#include "leveldata/records/EnemyData.h"

class ClipPlayer;
class EnemyControl;
class ObstacleMoveComponent;
class SkillBase;
struct PlayerAttackData;

class EnemyBase : public Component, public ISkill {
 public:
  static const Class description;

  int index = 0;  // which entry of its wave made it; obstacles wait for this enemy
  int enemyID = 0;
  bool needPlayerStop = false;  // the hero's blows do not carry him past it
  bool openSkillPause = true;   // it stands still while a skill plays
  Vec3 hurtOffset{0};           // from where it stands to where shots aim
  std::string deadImgName;      // its picture on the enemy bar
  bool isBoss = false, isBigEnemy = false;

  // Prepares an enemy that was taken from the pool. Both references may be none.
  virtual void Init(const Ref<EnemyControl>& enemyControl, const Ref<ObstacleMoveComponent>& moveComponent,
                    const Callback<>& keyEnemyActive, bool isTutorial);
  void Recycle();  // back to the pool
  virtual void OnRecycle() {}

  // ---- Hits
  virtual bool IgnoreEnemyHurt() { return false; }
  // Does the blow reach it? `hurtId` becomes the number of the box that was hit, -1 for none.
  virtual bool CheckEnemyHurt(const PlayerAttackData& attackData, int& hurtId);
  // False when it ignores the hit. `attackEnd`: the hit closes a chain of blows.
  virtual bool OnHurt(const PlayerAttackData& /*attackData*/, bool /*attackEnd*/, int /*hurtId*/) {
    return false;
  }
  virtual void OnHurtBullet(const Ref<Object>& /*target*/, int /*damage*/) {}
  virtual bool OnHurtSkill(int /*type*/, const Ref<SkillBase>& /*skill*/, const Ref<Object>& /*tf*/,
                           bool /*isLastAttack*/) {
    return false;
  }
  virtual void PlayerResurrectHurt() {}  // throws it back without harm
  virtual void ShowLostBloodUI() {}

  // ---- Its reaction to a skill
  SkillDataSelf& IDataSelf() override { return m_skillData; }
  int IType() const override { return m_skillType; }
  void IType(int type) override { m_skillType = type; }
  Object& IMono() override { return object(); }
  Ref<ClipPlayer> IAnimation() override { return ani(); }
  Ref<Object> ITransformSkill() const override { return m_skillPiece; }
  void ChangeSkillState() override;
  void ILostBlood() override { SkillLostBlood(); }
  void ILostBloodFly(const SkillEnemyDataFSM& data) override { SkillLostBloodFly(data); }
  void ISetLock(bool isLocked) override;
  void IResetHeight() override { SkillResetHeight(); }
  bool isLockSkill() const { return m_isLockSkill; }

  // ---- State
  virtual float LastBloodRate() { return 0; }  // the share of its health that is left
  virtual bool IsActiveObstacle() { return false; }
  virtual bool CheckDead() { return false; }    // its health is gone
  virtual bool IsDeadState() { return false; }  // and it may die now
  // The ends of its boxes along the road, one element for each box.
  virtual std::span<const float> getMinZ() { return {}; }
  virtual std::span<const float> getMaxZ() { return {}; }
  virtual Ref<Object> GetShootTarget() { return object(); }
  Vec3 GetShootPosition(const Ref<Object>& trans) const;

  // ---- Reasons to stand still. Each caller sets and clears its own.
  void GamePause();
  virtual void SkillPause();
  void BossPause() { m_holds.add(Hold::Boss); }
  void GameResume() { m_holds.remove(Hold::Game); }
  void SkillResume() { m_holds.remove(Hold::Skill); }
  void BossResume() { m_holds.remove(Hold::Boss); }

 protected:
  virtual void Pause();
  virtual void Resume();
  bool isBossPause() const { return m_holds.isHeldBy(Hold::Boss); }

  void initSkill();  // it does not react to any
  virtual void SetSkillState() {}
  virtual void SkillLostBlood() {}
  virtual void SkillLostBloodFly(const SkillEnemyDataFSM& /*data*/) { SkillLostBlood(); }
  virtual void SkillResetHeight() {}

  void reactTo(int type, const Ref<Object>& piece);  // to a skill, of which this piece has hit it

  const Ref<ClipPlayer>& ani();  // on it or below it

  // Digits at the enemy's side, or at a point.
  void LostBloodUI(const Object& trans, int lostBlood, bool isCrit);
  void LostBloodUI(Vec3 position, int lostBlood, bool isCrit);

  float lastHpRate = 0;   // when so much of its health is left, it calls other enemies
  float activeDelay = 0;  // seconds after the hero has entered its field until it fights
  std::shared_ptr<EnemyLostItemData> lostItemData;  // may be none
  std::vector<EnemyLostPropData> lostPropData;

 private:
  enum class Hold { Game, Skill, Boss };

  void CheckKeyFrameActive();

  Callback<> m_keyEnemyActive;
  SkillDataSelf m_skillData;
  Ref<Object> m_skillPiece;
  int m_skillType = kNoSkill;
  bool m_isLockSkill = false;
  Ref<ClipPlayer> m_ani;
  float m_aniSpeed = 0;  // of the clip that a pause has stopped; 0 for none
  std::string m_curAniName;
  Holds<Hold> m_holds{[this](bool isHeld) { isHeld ? Pause() : Resume(); }};
};
