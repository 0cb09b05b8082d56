// What the sequence of a level's roads is made of, and what it answers.
#pragma once

#include "engine/base/Record.h"

// How an entry chooses its roads.
enum class MapType {
  指定,      // the one that it names
  随机,      // one of a library, by chance
  打组,      // a whole package, in order
  随机组,    // a whole package, drawn from a list of packages
  火车专用,  // none: the next entries run under a train
};
const Names& names(MapType);

struct MapContent {
  MapType type = MapType::指定;
  // By type: a ground; a library, package or list, from 1; or how many entries run under the train.
  int mapID = 1;
  int obstacleID = 1;  // scheme, as the next one
  int decorationID = 1;
  int colorID = 0, fogID = 0;

  static const Record description;
};

struct MapContentArr {
  std::vector<MapContent> mapContents;
  int SceneID = 1;  // of its roads' files

  static const Record description;
};

// The next road: "Segments/Road_" + sceneID + "_" + mapID.
struct MapConfig {
  MapType type = MapType::指定;  // or 火车专用, where `mapID` is the number of roads under the train
  int sceneID = 0, mapID = 0, obstacleID = 0, decorationID = 0, colorID = 0, fogID = 0;

  bool operator==(const MapConfig&) const = default;
};

struct LoadMapInfo {
  int mapID = 0;
  int num = 1;  // how many of it can be seen at once

  bool operator==(const LoadMapInfo&) const = default;
};
