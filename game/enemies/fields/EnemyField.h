// A part of the road where the hero fights. When he enters it, walls close it until its waves are beaten. The scheme of the
// road opens its fields one after the other.
#pragma once

#include "engine/scene/Component.h"
#include "leveldata/records/EnemyData.h"

class EnemyContainer;
class EnemyControl;
class ObstacleCG;
class ObstacleCamera;
class ObstacleComponent;
class ObstacleContainer;
class ObstacleGroupBase;
class ProtectedNpcControl;

using BossPuaseEnemyField = std::function<bool()>;  // true while the boss wants no other enemies to enter

class EnemyField : public Component {
 public:
  static const Class description;

  Ref<Object> start, end;  // marks on the road; their z are its left and right limits
  bool isBossRange = false;
  Ref<Object> bossLeft, bossRight;  // with a boss, the hero stays between these
  bool isLimitCount = true;         // enemies wait while too many are there
  std::vector<Ref<EnemyContainer>> enemyWaves;
  Ref<ProtectedNpcControl> protectedNpcCtrl;  // none when there is nobody to protect

  int id = 0;           // its place in the scheme, counted from 1
  int waveCounter = 0;  // the present wave, counted from 0
  bool stopEnemyCreate = false;

  void Init(int id, ObstacleGroupBase& obstacleGroup, bool isLastField);  // it is the next one
  // What in the field reacts to its waves. To be called before `Init`.
  void SetObstacles(std::vector<Ref<ObstacleComponent>> list);
  void SetObstacles(std::vector<Ref<ObstacleContainer>> list);
  void SetObstacles(std::vector<Ref<ObstacleCamera>> list);
  void SetObstacles(std::vector<Ref<ObstacleCG>> list);

  bool CheckWaveFinish() const;  // it is beaten
  bool CheckEnemyWave(const Ref<EnemyContainer>& wave) const;
  bool CheckEnemyField(int fieldId, int waveIndex) const;
  Ref<EnemyContainer> GetEnemyContainer(int containerID) const;  // none when there is no such wave

  void BossCreated(BossPuaseEnemyField isPaused);
  void BossDead();  // no further wave comes
  bool HasBoss() const { return m_hasBoss; }
  bool IsBossPause() const;  // it lets no other enemies enter

  // False while a skill, a finisher or a boss holds those back who are still to come.
  static bool MayEnemysEnter();

  EnemyContainer& CreateEnemyContainer();  // a new wave, after the others
  void AddWave() { CreateEnemyContainer(); }
  void CreateProtectedNpcControl();
  EnemyFieldData Serialize() const;
  void Deserialize(const EnemyFieldData& record);

  void OnWarningTipFinished() { setEnabled(true); }
  void onFrame() override;

 private:
  bool IsHeroHere() const;
  void Arm();
  bool StepWave();
  void CreateFieldEnemys();
  void StartWave();
  void FinishWave();
  void CreateDueEnemys();
  int CountDue(float time) const;
  bool HasRoomFor(int newcomers) const;
  void CreateEnemys(int count);
  void CreateEnemy(EnemyControl& entry);
  void UpdateEnemyTips();
  bool HasBossEntry() const;
  Object& CreateMark(const char* name, Vec3 position, const Quat& rotation);

  Ref<ObstacleGroupBase> m_obstacleGroup;
  std::vector<Ref<ObstacleComponent>> m_obstacles;
  std::vector<Ref<ObstacleContainer>> m_obstaclesContainer;
  std::vector<Ref<ObstacleCamera>> m_obstaclesCamera;
  std::vector<Ref<ObstacleCG>> m_obstaclesCG;
  bool m_isLastField = false;                  // of the level
  bool m_showEnemy = false;                    // the hero has entered it
  float m_interval = 0;                        // seconds until the clock of the wave starts
  float m_curTime = 0;                         // of that clock
  std::vector<Ref<EnemyControl>> m_curEnemys;  // who still waits for a time, in this order
  bool m_hasBoss = false;
  BossPuaseEnemyField m_bossCallBack;
};
