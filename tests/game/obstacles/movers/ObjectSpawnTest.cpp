/*
 * Checks that a spawner fills its list one object per frame, applies each entry's settings, and
 * gives the objects back to the SpawnManager's pool. CreateObject begins the work, the following
 * frames continue it, and DestroySpawn ends it.
 */
#include "game/obstacles/movers/ObjectSpawn.h"

#include "game/run/loading/SpawnManager.h"
#include "tests/game/run/schemes/RoadTest.h"

namespace {

TEST_F(RoadTest, SpawnersPlaceOneObjectAFrameAndGiveAllBack) {
  content.write("Obstacle/Swing.xml", "<object name='Swing'><ObstacleMotorCS/></object>");
  SpawnManager::instance->prefabNames = {"Crate", "Swing"};
  auto& spawner = Object::create("spawner").add<MoveObjectSpawn>();
  // SpawnType counts from 0 but GetSpawnObject from 1, so Swing is 1 here and 2 below.
  spawner.type = SpawnType(1);  // the second one
  spawner.objAttribute.resize(3);
  spawner.objAttribute[1].localPosition = {0, 0, 5};
  spawner.objAttribute[1].Speed = 8;
  auto shown = [&] { return spawner.object().childCount(); };
  spawner.CreateObject();
  EXPECT_EQ(shown(), 1);
  step(5);
  ASSERT_EQ(shown(), 3);
  EXPECT_EQ(spawner.object().child(1).localPosition(), Vec3(0, 0, 5));
  EXPECT_EQ(spawner.object().child(1).get<ObstacleMotorCS>()->Speed, 8);

  spawner.CreateObject();  // they are there already
  step(5);
  EXPECT_EQ(shown(), 3);
  Ref<Object> first = spawner.object().child(0);
  spawner.DestroySpawn();
  step(5);
  EXPECT_FALSE(first->isActive());
  // The pool returns the first object again, so it was handed back.
  EXPECT_EQ(SpawnManager::instance->GetSpawnObject(2), first);
}

}  // namespace
