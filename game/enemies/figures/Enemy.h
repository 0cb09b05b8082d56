// An ordinary enemy. Its behaviour graph decides what it does; this class tells the graph what happens to it.
#pragma once

#include <optional>

#include "engine/base/Routine.h"
#include "game/enemies/figures/EnemyAttribute.h"
#include "game/enemies/figures/EnemyBase.h"
#include "game/enemies/figures/EnemyLook.h"
#include "game/enemies/figures/EnemyPull.h"
#include "game/enemies/figures/EnemyRecoil.h"
#include "game/enemies/figures/EnemySize.h"
#include "game/enemies/figures/EnemyVariables.h"

class BehaviourGraph;
class BoxCollider;
class ObstacleGroupBase;
enum class HurtType;
struct EnemyAbsorbData;

class Enemy : public EnemyBase {
 public:
  static const Class description;

  // ---- Set by its template
  Ref<Object> model;                      // grows and shrinks
  Ref<Object> rendererObj;                // flashes and recoils when it is hit
  Ref<Object> hitEffect, guardEffect;     // burst where it is hit, and where its guard is; may be none
  float maxAlpha = 0, alphaDuration = 0;  // the strength of a flash, and its seconds
  float scaleMaxTime = 0, scaleMinSpeed = 0;
  float sideOffset = 0.5f;                 // how far it stays from the ends of its field
  float rollRate = 0, rollSideDis = 0.5f;  // how likely a hit makes it roll away, and how near to an end
  float lostBloodMultiple = 1;             // what is left of a hit as long as it has endurance
  bool isSkillBreakDead = true;            // a skill also throws it when its health is gone
  std::vector<int> endSkillIds;            // the finishers that fit it, from 1
  Vec3 endSkillOffset{0};                  // where it stands in them, as seen from the hero
  Ref<Object> weapon;                      // hidden while a finisher plays on it
  float lightAttackInterval = 2;           // seconds between two hurts while the hero touches it
  std::vector<Ref<Object>> mirrorEffects;  // turn round when it does

  bool hasEndSkillMust = false;  // a finisher is played on it as soon as one can be
  bool isDeadFadeOut = false;
  bool isPushEnemy = false;  // it holds the hero and pushes him
  bool isLostBlood = false;  // the last hit found it alive, so the enemy bar may show it

  // ---- Life
  void InitFsm();  // finds all it needs, once in its life
  void Init(const Ref<EnemyControl>& enemyControl, const Ref<ObstacleMoveComponent>& moveComponent,
            const Callback<>& keyEnemyActive, bool isTutorial) override;
  void InitTutorial(int enemyID, int actionID);  // in place of the entry of a wave
  void FieldActive() { m_isActive = true; }      // the hero has entered its field
  void OnRecycle() override;
  void onLateFrame() override;

  // ---- Hits
  bool IgnoreEnemyHurt() override;
  bool OnHurt(const PlayerAttackData& attackData, bool attackEnd, int hurtId) override;
  void OnHurtBullet(const Ref<Object>& target, int damage) override;
  bool OnHurtSkill(int type, const Ref<SkillBase>& skill, const Ref<Object>& tf, bool isLastAttack) override;
  void SetSkillMaxHeight(float height);  // a skill has thrown it so high, and it stands again
  void PlayerResurrectHurt() override;
  void OnHurtEndSkill(int damage);
  void OnLightAttackHurt(bool isEnter);  // the hero touches it, since this frame or still
  void AttackPlayer(HurtType hurtType);
  void EnterDeadState(bool attackEnd);  // the hero's chain of blows has ended
  void ShowLostBloodUI() override;

  // ---- Death. Its graph calls these by name or through its actions.
  void LostPickup();
  void PickupAngryEnergy();

  // ---- State
  bool CheckDead() override { return skillCurHP() == 0; }
  bool IsDeadState() override { return m_graph.mayDie; }
  float LastBloodRate() override;
  bool IsActiveObstacle() override { return m_graph.isActiveObstacle; }
  bool IsTutorialEnemy() const { return m_graph.isTutorial; }
  bool IsInField() const { return m_graph.isInField; }
  bool IsEntering() const { return m_graph.isEntering; }
  int skillCurHP() const { return m_graph.health; }
  const Ref<BehaviourGraph>& IFsm() const { return m_fsm; }
  std::span<const float> getMinZ() override;
  std::span<const float> getMaxZ() override;
  Vec3 GetForwardDirect() const;  // where it looks

  // ---- The finisher that the hero plays on it; 0 for none
  bool SetSkillEndID(int id, bool sendEvt);
  bool HasEndSkillID(int id) const;
  int StartEndSkill();
  void StopEndSkill() { m_isEndSkill = false; }
  Ref<Object> GetEndSkillStartPoint() const;
  Ref<Object> GetEndSkillEndPoint() const;

  // ---- What moves it besides its graph
  bool StartAbsorb(const EnemyAbsorbData& absorbData, Vec3 target);
  void EndAbsorb();
  void SetPushEnemyData(float sideOffset, bool isPushEnemy);
  void ResetTransform();  // back to where it was made

  // ---- For the actions of its graph
  void SetGuard(bool isUp);                            // against blows from the front
  int stoppedBlows() const { return m_stoppedBlows; }  // since then
  void SetModelTargetScale(float scale) { m_size.setTarget(scale); }
  void SetShaderType(int type) { m_look.setType(type); }
  void ResetRendererColor(float alpha) { m_look.setFlash(alpha); }
  void UpdateAlphaMaterials(float alpha) { m_look.setFade(alpha); }
  void SetPlayerHurt(bool isHurt) { m_graph.isPlayerHurt.set(isHurt); }
  void ShowIndependentCamera(const GraphVariable<bool>& isCameraAnimPlaying);
  void SkillPause() override;

 protected:
  void Pause() override;
  void Resume() override;
  void SetSkillState() override;
  void SkillLostBlood() override;
  void SkillLostBloodFly(const SkillEnemyDataFSM& data) override;
  void SkillResetHeight() override { m_graph.height.set(0); }
  void ISetMaxHeight(float height) override { SetSkillMaxHeight(height); }

 private:
  void takeEntry(const EnemyControl& entry);
  void findAttribute();
  void startVariables(const Ref<ObstacleMoveComponent>& moveComponent, bool isTutorial);

  bool waitForFight(float seconds);
  void stayInField();
  void mirrorItsEffects(bool isMirror);
  void followScreen();
  void dieInTime(float seconds);
  void followSkills();

  void lose(int damage);
  int weakened(float damage) const;
  void loseEndurance();
  bool stops(const Object& attacker) const;
  void stopBlow();
  void rollAway();
  void takeKnock(const PlayerAttackData& attackData);
  void showHit(const Ref<Object>& effect);
  void flash();
  Routine pulse();
  Routine ignoreSkills(float duration);
  bool hurtPlayer(HurtType hurtType);

  struct Pose {
    Vec3 position{0}, scale{1};
    Quat rotation;
  };

  Ref<BehaviourGraph> m_fsm;
  EnemyVariables m_graph;
  std::optional<EnemyAttribute> m_attribute;  // none when its level does not know it
  Ref<BoxCollider> m_box;
  EnemyLook m_look;
  EnemySize m_size;
  EnemyPull m_pull;
  EnemyRecoil m_recoil;
  RoutineSlot m_pulse;

  int m_maxHp = 0;
  bool m_isActive = false;
  bool m_hasLimits = false;
  float m_leftLimited = 0, m_rightLimited = 0;
  float m_pushSideOffset = 0;
  float m_minY = 0;  // it never stands below its entry
  Pose m_start;
  bool m_isMirror = false;
  bool m_isGuarding = false;
  int m_stoppedBlows = 0;
  bool m_attackEnd = false;                       // the chain that has killed it is over
  bool m_isEndSkill = false, m_isCalled = false;  // a finisher plays on it, or waits for it
  Ref<SkillBase> m_skillBase;                     // that has hit it last
  bool m_isLastAttack = false;                    // with its last hit
  float m_deadTime = 0;                           // seconds since its health is gone
  bool m_hasLostPickup = false;
  float m_lightTime = 0;  // seconds since its touch has hurt the hero
  float m_minZ = 0, m_maxZ = 0;

  bool m_openIndependentCamera = false;
  int m_independentCameraID = 0;
  Ref<ObstacleGroupBase> m_obstacleGroup;
};
