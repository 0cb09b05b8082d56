/*
 * Names the entry types and lists the stored fields of an entry and of a list. Unlike the tables
 * of the level records, this one doesn't ask for numbers.
 */
#include "leveldata/track/MapContent.h"

const Names& names(MapType) {
  static const Names table{
      {"指定", MapType::指定},
      {"随机", MapType::随机},
      {"打组", MapType::打组},
      {"随机组", MapType::随机组},
      {"火车专用", MapType::火车专用}};
  return table;
}

const Record MapContent::description =
    Record::of<MapContent>("MapContent")
        .FIELDS(MapContent, type, mapID, obstacleID, decorationID, colorID, fogID);

const Record MapContentArr::description =
    Record::of<MapContentArr>("MapContentArr").FIELDS(MapContentArr, mapContents, SceneID);
