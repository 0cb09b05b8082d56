// Things on the road that the hero can take.
#pragma once

#include "leveldata/records/PlacedData.h"
#include "leveldata/records/SpawnType.h"

// A group of coins or fruit, placed along a curve or one by one.
struct PickupSpawnGroupData : PlacedData {
  std::string name;
  int containerId = 0;  // the container that carries it; none: the scheme itself
  SpawnGroupType spawnGroupType = SpawnGroupType::曲线;
  std::vector<Vec3> position;  // one for each pickup
  SpawnType spawnType = SpawnType::Boss1;
  int spawnID = 0;      // number in the table of `spawnType`
  float fruitRate = 0;  // percent
  bool isAllFruit = false;
  int minFruitIndex = 0, maxFruitIndex = 0;
  bool isTriggerCreate = false;
  std::vector<Vec3> splinePointsPos;  // for a group along a curve

  static const Record description;
};

// A place where a prop can appear.
struct PropSpawnInfoData : PlacedData {
  int spawnID = 0;
  float duration = 0, colliderRadius = 1, showRate = 1;
  bool isShow = true;

  static const Record description;
};

// Stored but not used yet.
struct BuffPropInfoData : PlacedData {
  int type = 0, spawnID = 0;
  float buffKeepDuration = 0, showRate = 1;
  Vec3 colliderSize{1, 1, 1};
  bool isShow = true;

  static const Record description;
};
