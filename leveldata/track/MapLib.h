// Roads to choose from, as a text: "3_1_2,3_4" is ground 3 with obstacles 1 and decoration 2, and then ground 3
// with obstacles 4.
#pragma once

#include "leveldata/track/MapContent.h"

struct MapItem {
  int GroundID = 0, ObstaclesID = 0, DecorationID = 0, PathID = 1;
};

struct MapLib {
  std::string maps = "3_1,3_2,3_3,3_4,3_5,3_15";
  std::string info = "地图库描述";

  static const Record description;

  int Count() const;
  MapItem item(int index) const;  // throws for a number that is missing, or is none
  int GetMapID(int index) const { return item(index).GroundID; }
  int GetObstacleID(int index) const { return item(index).ObstaclesID; }
  int GetDecorationID(int index) const { return item(index).DecorationID; }
  std::vector<MapContent> GetMapContentArray() const;

  // Of a list of packages, which is such a text too: "1,2".
  int packageNumber(int index) const;
};
