// All enemies of a run. The hero's blows, skills, pauses and pets reach them through it.
#pragma once

#include <set>

#include "engine/base/Singleton.h"
#include "game/enemies/figures/EnemyAttribute.h"
#include "game/enemies/figures/EnemyBase.h"
#include "game/enemies/figures/PullArea.h"
#include "game/enemies/figures/RandomValues.h"
#include "game/enemies/figures/StrikeTurns.h"

class Enemy;
class EnemyBullet;

class EnemyManager final : public Component {
 public:
  static const Class description;
  static inline Singleton<EnemyManager> instance;

  std::vector<Ref<EnemyBase>> enemyList;                    // all that live
  std::vector<Ref<EnemyControl>> fieldDisEnemyControlList;  // these enter when the hero comes near
  float LeftLimited = 0, RightLimited = 0;                  // the ends of the present field
  StrikeTurns turns;

  // ---- Set by the scene
  int maxEnemyCount = 10;       // in a field at once
  bool isAbsorbCenter = false;  // a pull also takes those who are in the air
  float lostBloodTextOffset = 0.2f, maxLostBloodTextOffset = 0.7f;  // so far beside an enemy are its digits
  float lostCoinDis = 0.3f;                                         // between two places for what it drops
  float seekDistance = 5;  // so far the hero looks when he chooses a side
  float outScreenOffset = 0.5f;
  std::vector<float> endSkillRate;  // how likely a finisher is, by how many blows have gone without one
  std::vector<FloatRandom> endSkillRange;  // for each finisher, from which distances it can begin

  // ---- Members
  void AddEnemy(const Ref<EnemyBase>& enemy);
  void RemoveEnemy(const Ref<EnemyBase>& enemy);
  void AddEnemyBullet(const Ref<EnemyBullet>& bullet) { m_bullets.push_back(bullet); }
  void RemoveEnemyBullet(const Ref<EnemyBullet>& bullet) { std::erase(m_bullets, bullet); }
  void DestoryAllEnemyBullets();
  void FieldActiveAllEnemys();
  void ClearAllEnemys();
  bool CheckAllEnemysDeadState() const;
  void CheckEnemyOutScreen(bool& left, bool& right) const;
  void InitEnemyAttributes(const std::vector<EnemyAttribute>& attributes) { m_attributes = attributes; }
  const EnemyAttribute* GetEnemyAttribute(int enemyID);  // none, told once, when the level does not have it

  float GetLeftLimited(float offset) const { return LeftLimited + offset; }
  float GetRightLimited(float offset) const { return RightLimited - offset; }
  void SetEnemyLimited(float left, float right) { LeftLimited = left, RightLimited = right; }

  // ---- The hero's blows
  void InitEnemyHurtList();  // a new blow can hit everybody again
  // Who was hit in this frame of the blow.
  Refs<EnemyBase> EnemysHurt(const PlayerAttackData& attackData, bool attackEnd);
  bool CheckPlayerStop(const PlayerAttackData& attackData) const;
  void AllEnemysEnterDead(bool attackEnd);
  int GetDirectionEnemyMost() const;  // above 0 when more enemies stand to the right of the hero

  void InitAbsorbEnemy(const EnemyAbsorbData& absorbData) { m_pullArea.begin(absorbData); }
  void UpdateAbsorbEnemy();
  void AbsorbEnemyEnd();

  bool UpdateEndSkill();                                        // true: a finisher has begun on one of them
  int GetEndSkillRangeID(const Enemy& enemy, float dis) const;  // which one fits; 0 for none

  // ---- Others
  // The one next to the hero, if it is not farther away than `distance`. `enemyTarget` becomes what to aim at.
  Ref<EnemyBase> GetNearestEnemy(float distance, Ref<Object>& enemyTarget) const;
  void EnemySkillHurt(const Ref<SkillBase>& skill, const Ref<Object>& tf, Vec3 point, float distance,
                      bool isLastAttack);
  void AllEnemysResurrectHurt(const Ref<EnemyBase>& enemy);  // all but this one
  RecycledList<Vec3> GetLostCoinTargets(Vec3 position, int coinCount) const;

  void PauseAllEnemys();
  void ResumeAllEnemys();
  void PauseAllEnemysBySkill(const Ref<EnemyBase>& enemy);  // all but this one
  void ResumeAllEnemysBySkill(const Ref<EnemyBase>& enemy);
  void PauseAllEnemysByBoss();
  void ResumeAllEnemysByBoss();

  void onCreated() override { instance = this; }

 private:
  // Both may be called for an enemy that leaves the list meanwhile.
  template <class Act>
  void each(Act&& act) const;
  template <class Act>
  void eachOrdinary(Act&& act) const;
  void countMissedFinisher();

  std::vector<Ref<EnemyBase>> m_hurtList;  // whom the present blow has not hit yet
  std::vector<Ref<EnemyBullet>> m_bullets;
  std::set<int> m_withoutAttributes;  // enemies of which that was told
  std::vector<EnemyAttribute> m_attributes;
  PullArea m_pullArea;
  int m_missedFinishers = 0;
};
