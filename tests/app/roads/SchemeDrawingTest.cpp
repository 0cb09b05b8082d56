/*
 * Compares what SchemeDrawing draws with the things it stands for: the way that the game's own
 * mover takes, and the marks of a curve that have been moved. Only the room taken by the lines is
 * measured, not their shape.
 */
#include "app/roads/SchemeDrawing.h"

#include "engine/render/Renderer.h"
#include "engine/scene/EditedScene.h"
#include "engine/scene/Scene.h"
#include "game/obstacles/ObstacleContainer.h"
#include "game/run/paths/BezierUtil.h"
#include "tests/support/EngineTest.h"

namespace {

struct SchemeDrawingTest : EngineTest {
  SchemeDrawingTest() { EditedScene::begin(); }
  // The room that all lines take.
  Box drawn(const Ref<Object>& selected) {
    // The lines end up in an object called "Sketch", whose renderer knows their bounds.
    SchemeDrawing::draw(road, selected);
    return Scene::find("Sketch")->get<Renderer>()->bounds();
  }
  Object& road = Object::create("road");
};

TEST_F(SchemeDrawingTest, ACurveIsDrawnWhereObstaclesWillFollowIt) {
  ObstacleContainerFieldInfo info;
  info.localScale = Vec3(1);
  info.type = ObstacleContainerType::曲线移动;
  // The way leads from the last point back to the first, so that part must be drawn too.
  info.AutoClose = true;
  info.splineNodePos = {{0, 0, 0}, {0, 0, 20}, {4, 0, 20}, {4, 0, 0}};
  Object& container = Object::create("container", road);
  container.add<ObstacleContainer>().Deserialize(info);
  SplineObstacleAttribute mover;
  mover.Deserialize(info, container);
  mover.Init(container, container);
  mover.Reset();
  Box way;
  // Goes from 0 to 0.99; on a closed way 1 would be the start again.
  for (int i = 0; i < 100; ++i) way.include(mover.getPoint(float(i) / 100));
  Box seen = drawn({});
  EXPECT_LT(distance(seen.min, way.min), 0.1f);
  EXPECT_LT(distance(seen.max, way.max), 0.1f);
}

TEST_F(SchemeDrawingTest, TheMarksOfACurveStayAndCanBeMoved) {
  std::vector<Ref<Object>> marks{Object::create("first", road), Object::create("last", road)};
  Object& flyer = Object::create("flyer", road);
  // Inactive until the points are set, so that the component does not start without them.
  flyer.setActive(false);
  flyer.add<BezierUtil>().points = marks;
  flyer.setActive(true);
  step();
  marks[1]->setPosition({0, 0, 30});
  // More than 30, because a mark takes some room around its position.
  EXPECT_GT(drawn(flyer).max.z, 30);
}

}  // namespace
