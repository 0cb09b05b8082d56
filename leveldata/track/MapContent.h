// The lists from which `MapRandom` chooses the roads of a level, and its answers.
#pragma once

#include "engine/base/Record.h"

// How an entry of the list chooses roads.
enum class MapType {
  指定,      // the road with this number
  随机,      // a random road of a library
  打组,      // all roads of a package, in order
  随机组,    // all roads of a package, which is chosen at random from a list
  火车专用,  // no road of its own: the next entries are passed on a train
};
const Names& names(MapType);

struct MapContent {
  MapType type = MapType::指定;
  // The number of a road, library, package or list, counted from 1. For a train, how many entries it passes.
  int mapID = 1;
  int obstacleID = 1;  // number of the obstacle scheme; the next one is that of the scenery
  int decorationID = 1;
  int colorID = 0, fogID = 0;

  static const Record description;
};

struct MapContentArr {
  std::vector<MapContent> mapContents;
  int SceneID = 1;  // part of the file names of its roads

  static const Record description;
};

// One road. Its file is "Segments/Road_" + sceneID + "_" + mapID.
struct MapConfig {
  MapType type = MapType::指定;  // or 火车专用: then `mapID` is the number of roads that the train passes
  int sceneID = 0, mapID = 0, obstacleID = 0, decorationID = 0, colorID = 0, fogID = 0;

  bool operator==(const MapConfig&) const = default;
};

struct LoadMapInfo {
  int mapID = 0;
  int num = 1;  // how many copies of this road can be visible at the same time

  bool operator==(const LoadMapInfo&) const = default;
};
