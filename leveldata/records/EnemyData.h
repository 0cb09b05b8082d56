// The enemies on a road. A field has several waves, and each wave has several enemies.
#pragma once

#include "leveldata/records/ObstacleMotionData.h"

enum class EnemyType { 小怪, Boss };  // ordinary, boss
const Names& names(EnemyType);

enum class ActivityType { 时间触发, 距离触发, 场触发 };  // by time, by distance, with its wave
const Names& names(ActivityType);

// A person whom the hero must protect in a field.
struct ProtectedNpcControlData : PlacedData {
  int hp = 0, defend = 0;

  static const Record description;
};

// A phase in which a boss is weak.
struct BossWeakData {
  std::vector<int> weakType;
  float lastBloodRate = 0;  // share of its health at which the phase starts
  int weakSuccessType = 0;

  static const Record description;
};

// The attacks of a boss until its health falls to `lastHp`.
struct BossAttackData {
  std::vector<int> attackType;
  std::vector<int> damage;         // one for each element of `attackType`
  std::vector<int> fireBallCount;  // the smallest and the greatest number
  float lastHp = 0;                // share of its health

  static const Record description;
};

// What an enemy drops: number and probability for each kind.
struct EnemyLostItemData {
  static constexpr int kMost = 100;  // of each kind; millions would stop the game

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
  int actionID = 0;  // how it enters
  int hp = 0, attack = 0;
  std::vector<BossWeakData> bossWeakLastBlood;  // for a boss only, as `hp` and `attack` are
  std::vector<BossAttackData> bossAttackData;
  ActivityType activeType = ActivityType::时间触发;
  float activeTime = 0, activeDistance = 0;
  bool isScreenMode = false;
  float screenPosX = 0;   // where it enters, on a screen that is 800 wide, when `isScreenMode` is set
  float activeDelay = 0;  // seconds until it fights, from when the hero has entered its field
  bool isKeyEnemy = false;
  bool isActiveEnemy = false;  // waits until another enemy of its wave activates it
  // Share of its health at which it activates the enemies of `activeEnemyIndex`.
  float lastHpRate = 0;
  std::vector<int> activeEnemyIndex;  // places in the wave, counted from 1
  bool openIndependentCamera = false;
  int independentCameraID = 0;
  bool hasEndSkillMust = false;  // the hero plays a finisher on it as soon as he can
  std::shared_ptr<EnemyLostItemData> lostItemData;
  std::vector<EnemyLostPropData> lostPropData;
  std::shared_ptr<ObstacleMoveComponentData> obstacleMoveComponent;

  bool isBoss() const { return enemyType == EnemyType::Boss; }

  static const Record description;
};

// One wave.
struct EnemyContainerData : PlacedData {
  int containerID = 0;
  float interval = 0;  // seconds before its clock starts
  std::vector<EnemyControlData> enemys;

  static const Record description;
};

// A part of the road where the hero fights, and its waves in their order.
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
  std::shared_ptr<ProtectedNpcControlData> protectedNpcControl;  // none when there is nobody to protect

  static const Record description;
};
