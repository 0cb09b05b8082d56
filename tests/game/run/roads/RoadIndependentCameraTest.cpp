/*
 * Checks the camera shots that a place on the road sets off: the ordinary camera is switched off
 * and the hero held until the shot ends, and the shot shows its first picture at once.
 */
#include "game/run/roads/RoadIndependentCamera.h"

#include "engine/render/Camera.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Template.h"
#include "game/run/loading/SpawnManager.h"
#include "tests/game/hero/HeroTest.h"

namespace {

using RoadIndependentCameraTest = HeroTest;

TEST_F(RoadIndependentCameraTest, TheHeroStandsUntilItsShotIsOver) {
  managers.add<SpawnManager>().independentCameraPrefab =
      Resources::load<Template>("Open_scene/RoadIndependentCamera");
  auto& place = Object::create("独立剧情相机").add<RoadIndependentCamera>();
  // The place is at 12 with a distance of 10, so the shot starts at z = 2, and the hero is held
  // exactly there.
  place.Deserialize({.localPosition = {0, 0, 12}, .triggerDis = 10, .animBoneName = "Sledge"});
  const Object& ordinary = cameras.cam[0]->object();

  walk(HoldDirKey::Right, 0.5f);
  EXPECT_TRUE(place.isTriggered);
  EXPECT_FLOAT_EQ(z(), 2);
  EXPECT_FALSE(ordinary.isActive());
  walk(HoldDirKey::Right, 1);
  // The pause is far longer than a frame, so a shot that ran on through it would hand back the
  // ordinary camera here.
  Master::GameState(GameState::Pause);
  stepFor(10);
  Master::GameState(GameState::Running);
  EXPECT_FALSE(ordinary.isActive());
  EXPECT_FLOAT_EQ(z(), 2);

  stepUntil([&] { return ordinary.isActive(); });
  walk(HoldDirKey::Right, 0.5f);
  EXPECT_GT(z(), 3);
  EXPECT_TRUE(ordinary.isActive());
}

TEST_F(RoadIndependentCameraTest, AShotBeginsWithItsFirstPicture) {
  managers.add<SpawnManager>().independentCameraPrefab =
      Resources::load<Template>("Open_scene/RoadIndependentCamera");
  auto& place = Object::create("独立剧情相机").add<RoadIndependentCamera>();
  place.animBoneName = "Ogre";
  place.TriggerResult({0, 0, 10});
  // No frame has passed since the trigger, so the eye can only be right if the animation was
  // applied at the start.
  EXPECT_NEAR(Scene::find("RoadIndependentCamera(Clone)/Rig/Eye")->position().z, 1.8f, 0.1f);
}

}  // namespace
