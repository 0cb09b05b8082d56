// What lies on the road to be taken.
#pragma once

#include "leveldata/records/PlacedData.h"
#include "leveldata/records/SpawnType.h"

// Coins, fruit and the like, laid along a curve or placed by hand.
struct PickupSpawnGroupData : PlacedData {
  std::string name;
  int containerId = 0;  // under which it hangs; under the scheme when there is none
  SpawnGroupType spawnGroupType = SpawnGroupType::曲线;
  std::vector<Vec3> position;  // of points placed by hand
  SpawnType spawnType = SpawnType::Boss1;
  int spawnID = 0;      // in that table of templates
  float fruitRate = 0;  // percent
  bool isAllFruit = false;
  int minFruitIndex = 0, maxFruitIndex = 0;
  bool isTriggerCreate = false;
  std::vector<Vec3> splinePointsPos;  // of a curve

  static const Record description;
};

// Where a prop may appear.
struct PropSpawnInfoData : PlacedData {
  int spawnID = 0;
  float duration = 0, colliderRadius = 1, showRate = 1;
  bool isShow = true;

  static const Record description;
};

// Stored, but used by nothing yet.
struct BuffPropInfoData : PlacedData {
  int type = 0, spawnID = 0;
  float buffKeepDuration = 0, showRate = 1;
  Vec3 colliderSize{1, 1, 1};
  bool isShow = true;

  static const Record description;
};
