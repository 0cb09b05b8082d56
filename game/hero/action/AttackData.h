// How a role attacks. A set of chains belongs to each weapon, a chain consists of hits, and a hit has keys: the moments
// of its clip in which it can touch somebody.
#pragma once

#include "engine/base/Record.h"

// Enemies ahead of the hero are pulled into a zone.
struct EnemyAbsorbData {
  Rect absorbRect;     // x along the road and y up, from the hero
  float keyframe = 0;  // normalised time at which it begins
  float minAbsorbDis = 0, maxAbsorbDis = 0;
  float accelerate = 0;

  static const Record description;
};

struct PlayerAttackData {
  float keyframe = 0, maxKeyframe = 0;  // normalised times of its begin and end
  float damageMultiple = 1;
  float enemyFlyHeight = 0, enemyFlyGravity = 0;
  float enemyDistance = 0, enemyAccelerate = 0;
  bool enemyRoll = false;
  float maxAttackHeight = 0, minAttackDistance = 0, maxAttackDistance = 0;
  float freezeTime = 0;   // seconds for which a hit stops the picture
  int smoothShakeId = 0;  // from 1; 0 for none
  int hurtId = 0, hurtEffectPosId = 0, hurtEffectId = 0;

  static const Record description;
};

struct PlayerAttackDataArray {
  float lastFrameFreezeTime = 0;              // seconds after the clip
  float delay = 0, time = 0, startSpeed = 0;  // of the lunge
  std::vector<std::string> effectName;
  std::vector<float> effectDelayTimes;  // one for each effect
  bool isEnemyAbsorb = false;
  int animationSpeedCurveId = 0;  // from 1; 0 for none
  EnemyAbsorbData enemyAbsorbData;
  std::vector<PlayerAttackData> attackData;

  static const Record description;
};

struct PlayerAttackDataConfig {
  std::vector<PlayerAttackDataArray> attackDataArray;
  static const Record description;
};

struct PlayerAllAttacksData {
  std::vector<PlayerAttackDataConfig> attackDataCfg;
  static const Record description;
};

// A sound at a moment of the first level's opening.
struct KeyframeAudioData {
  int keyframe = 0, audioID = 0;
  static const Record description;
};
