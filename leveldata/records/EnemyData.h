// Who fights the hero: fields hold waves, and waves hold enemies.
#pragma once

#include "leveldata/records/ObstacleMotionData.h"

enum class EnemyType { 小怪, Boss };  // ordinary, boss
const Names& names(EnemyType);

enum class ActivityType { 时间触发, 距离触发, 场触发 };  // by time, by distance, with its wave
const Names& names(ActivityType);

// Somebody to escort through a field.
struct ProtectedNpcControlData : PlacedData {
  int hp = 0, defend = 0;

  static const Record description;
};

// A phase in which a boss can be overwhelmed.
struct BossWeakData {
  std::vector<int> weakType;
  float lastBloodRate = 0;  // health at which the phase starts
  int weakSuccessType = 0;

  static const Record description;
};

// What a boss does until its health falls to `lastHp`.
struct BossAttackData {
  std::vector<int> attackType;
  std::vector<int> damage;         // one for each attack type
  std::vector<int> fireBallCount;  // least and most
  float lastHp = 0;                // health down to which the set is used

  static const Record description;
};

// What an enemy drops: each kind with its chance.
struct EnemyLostItemData {
  int minLostCount = 0, maxLostCount = 0, lostDiamondCount = 0;
  float lostDiamondRate = 0;
  int lostStoneCount = 0;
  float lostStoneRate = 0;

  static const Record description;
};

// A prop that an enemy may drop.
struct EnemyLostPropData {
  int propID = 0, num = 0;
  float rate = 0;

  static const Record description;
};

// One enemy.
struct EnemyControlData : PlacedData {
  EnemyType enemyType = EnemyType::小怪;
  int enemyID = 0;
  int actionID = 0;  // entrance
  int hp = 0, attack = 0;
  std::vector<BossWeakData> bossWeakLastBlood;  // of a boss only, as health and attack
  std::vector<BossAttackData> bossAttackData;
  ActivityType activeType = ActivityType::时间触发;
  float activeTime = 0, activeDistance = 0;
  bool isScreenMode = false;
  float screenPosX = 0;  // where it enters in screen mode
  float activeDelay = 0;
  bool isKeyEnemy = false;
  bool isActiveEnemy = false;         // waits for another of its wave
  float lastHpRate = 0;               // health at which it wakes those below
  std::vector<int> activeEnemyIndex;  // from 1 within the wave
  bool openIndependentCamera = false;
  int independentCameraID = 0;
  bool hasEndSkillMust = false;  // only the finisher ends it
  std::shared_ptr<EnemyLostItemData> lostItemData;
  std::vector<EnemyLostPropData> lostPropData;
  std::shared_ptr<ObstacleMoveComponentData> obstacleMoveComponent;

  bool isBoss() const { return enemyType == EnemyType::Boss; }

  static const Record description;
};

// One wave.
struct EnemyContainerData : PlacedData {
  int containerID = 0;
  float interval = 0;  // seconds between two enemies
  std::vector<EnemyControlData> enemys;

  static const Record description;
};

// An arena along the road with its waves, in order.
struct EnemyFieldData : PlacedData {
  Vec3 startPos{0};
  Quat startRot;
  Vec3 endPos{0};
  Quat endRot;
  bool isBossRange = false;
  Vec3 bossLeftPos{0};
  Quat bossLeftRot;
  Vec3 bossRightPos{0};
  Quat bossRightRot;
  bool isLimitCount = true;
  std::vector<EnemyContainerData> enemyWaves;
  std::shared_ptr<ProtectedNpcControlData> protectedNpcControl;  // to be escorted, if any

  static const Record description;
};
