// What a level needs at once of each piece of scenery, enemy, obstacle and trap: content/PreloadingData/Level4.xml. The pools
// make so many before the run starts. `PreloadingResources` writes these files.
#pragma once

#include "engine/base/Record.h"

struct PreloadingBuildData {
  std::string buildName;
  int count = 0;
  static const Record description;
};

struct PreloadingEnemyData {
  int enemyID = 0, count = 0;
  static const Record description;
};

struct PreloadingObstacleData {
  int obstacleID = 0, count = 0;
  static const Record description;
};

struct PreloadingTrapData {
  int trapID = 0, count = 0;
  static const Record description;
};

struct PreloadingData {
  std::vector<PreloadingBuildData> buildDataList;
  std::vector<PreloadingEnemyData> enemyDataList;
  std::vector<PreloadingObstacleData> obstacleDataList;
  std::vector<PreloadingTrapData> trapDataList;
  static const Record description;
};
