// Shows the roads of a level one behind the other, so that a developer can check them. The left and right keys move along
// them.
#pragma once

#include "engine/scene/Component.h"
#include "leveldata/track/MapContent.h"

class Camera;
class Object;
class Segment;
class TrackChunk;
struct BuildGroupData;

class RoadViewer : public Component {
 public:
  static const Class description;

  Ref<Camera> camera;
  float speed = 20;

  void onFirstFrame() override;
  void onFrame() override;

 private:
  void addRoad(const MapConfig& map);
  void addChunks(Segment& segment, Object& road);
  static void addScenery(const BuildGroupData& scheme, Object& road);

  std::shared_ptr<TrackChunk> m_lastChunk;
};
