/*
 * Prepares the managers, camera and materials that a run needs, and turns roads described in a
 * test into level files. A test shapes a road from straight, stores it with write under a map
 * number, and then names that number in sequence, which starts level 4.
 */
#include "tests/game/run/RunTest.h"

#include "engine/render/Camera.h"
#include "game/hero/camera/CameraFollow.h"
#include "game/hero/control/PlayerControl.h"
#include "game/tutorial/TutorialManager.h"
#include "leveldata/format/DataSerializer.h"
#include "leveldata/mesh/TrackMaterialFactory.h"
#include "leveldata/track/MapRandom.h"

RunTest::RunTest() {
  managers.add<TutorialManager>();
  CameraFollow::instance->cam.push_back(Object::create("Skills").add<Camera>());
  CameraFollow::instance->target = Object::create("target", hero);
  // The test moves the hero, and nobody films him.
  CameraFollow::instance->setEnabled(false);
  PlayerControl::instance->setEnabled(false);

  Object& looks = Object::create("Looks");
  looks.add<TrackMaterialFactory>();
  auto& snow = Object::create("Snow", looks).add<TrackMaterial>();
  snow.type = TrackMaterialType::Snow;
  snow.material = Material::make();

  // The ground becomes firstGround and curGround is left null. A test that needs a current ground
  // has to put it back itself.
  chain.firstGround = std::exchange(chain.curGround, nullptr);
  roads = Object::create("Level4", chain.object()).add<MapRandom>();
  step();
}

SegmentSequence RunTest::straight(float length) const {
  SegmentSequence road = *SegmentSequence::GenerateStraightSegment(length, nullptr);
  // With one scheme of each kind, tests can fill obstacles[0] and builds[0] directly.
  road.obstacles.resize(1);
  road.builds.resize(1);
  return road;
}

void RunTest::write(int map, const SegmentSequence& road) const {
  content.write(fmt::format("Segments/Road_1_{}.bytes", map),
                DataSerializer::Serialize(road, &SegmentFactory::Instance));
}

void RunTest::sequence(const std::vector<int>& maps) {
  MapContentArr scene;
  for (int map : maps) scene.mapContents.push_back({.mapID = map});
  // Replaces the whole list, so the level has one scene with the maps in the given order. A number
  // may occur more than once.
  roads->mapContentArrList = {scene};
  chain.InitLevelModel(4);
}
