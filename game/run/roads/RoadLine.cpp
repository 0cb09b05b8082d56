// A line through numbered points of a scene that is edited: "ScenePoint__3" comes behind "ScenePoint__2".
#include "engine/debug/Sketch.h"
#include "engine/scene/Class.h"
#include "engine/scene/EditedScene.h"
#include "game/obstacles/movers/SplineObstacleNodes.h"

struct ScenePoints {
  std::string SceneName;
  float Speed = 0;
  std::vector<Ref<Object>> Points;

  static const Record description;
};

const Record ScenePoints::description =
    Record::of<ScenePoints>("ScenePoints").FIELDS(ScenePoints, SceneName, Speed, Points);

class RoadLine final : public Component {
 public:
  static const Class description;

  Ref<Object> allPoints;  // the points are below it
  ScenePoints ScenesPoint;

  void GetChilds();
  static int CompareString(const std::string& a, const std::string& b) {
    return SplineObstacleNodes::numberOf(a) > SplineObstacleNodes::numberOf(b) ? 1 : -1;
  }

  void onLateFrame() override;
};

const Class RoadLine::description =
    Class::of<RoadLine>("RoadLine")
        .FIELDS(RoadLine, allPoints, ScenesPoint)
        .operation("GetChilds", &RoadLine::GetChilds);

void RoadLine::GetChilds() {
  ScenesPoint.Points.clear();
  if (!allPoints) return;
  auto collect = [&](auto& self, const Object& above) -> void {
    for (const Ref<Object>& child : above.children()) {
      ScenesPoint.Points.push_back(child);
      self(self, *child);
    }
  };
  collect(collect, *allPoints);
  std::ranges::stable_sort(
      ScenesPoint.Points, {}, [](const auto& point) { return SplineObstacleNodes::numberOf(point->name()); });
}

void RoadLine::onLateFrame() {
  if (!EditedScene::isOn()) return;
  std::vector<Vec3> line;
  for (const Ref<Object>& point : ScenesPoint.Points)
    if (point) line.push_back(point->position());
  for (Vec3 place : line)
    Sketch::sphere(poseMatrix(place, Quat::none(), Vec3(1)), Vec3(0), 0.5f, Sketch::kYellow);
  Sketch::path(line, Sketch::kYellow);
}
