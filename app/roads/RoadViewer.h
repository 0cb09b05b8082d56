// Shows the roads of a level one behind the other, so that a developer can check them. The left and right keys move along
// them.
#pragma once

#include "engine/scene/Component.h"
#include "leveldata/track/MapContent.h"

class Ground;

class RoadViewer : public Component {
 public:
  static const Class description;

  float speed = 20;
  bool isResting = false;  // the keys mean something else

  void RemoveRoads();

  void onFirstFrame() override;
  void onFrame() override;

 private:
  void addRoad(const MapConfig& map);

  std::vector<Ref<Object>> m_roads;
  Ref<Ground> m_last;
};
