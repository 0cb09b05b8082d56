// A list of roads, written as a text. "3_1_2,3_4" has two roads: ground 3 with obstacles 1 and decoration 2, and ground 3
// with obstacles 4.
#pragma once

#include "leveldata/track/MapContent.h"

struct MapItem {
  int GroundID = 0, ObstaclesID = 0, DecorationID = 0, PathID = 1;

  static MapItem ParseConfig(std::string_view text);
};

struct MapLib {
  std::string maps = "3_1,3_2,3_3,3_4,3_5,3_15";
  std::string info = "地图库描述";

  static const Record description;

  int Count() const;
  // These two throw when a number is missing or cannot be read.
  MapItem item(int index) const;
  int packageNumber(int index) const;  // for a text that lists packages: "1,2"

  // Reads the whole list. The first item that cannot be read is logged; this one and all later ones are 0.
  std::vector<MapItem> ParseData() const;
  int GetMapID(int index) const { return ParseData().at(index).GroundID; }
  int GetObstacleID(int index) const { return ParseData().at(index).ObstaclesID; }
  int GetDecorationID(int index) const { return ParseData().at(index).DecorationID; }
  std::vector<MapContent> GetMapContentArray() const;
};
