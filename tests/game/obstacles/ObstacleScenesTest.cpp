// Cut-scenes and flights of the camera that begin on the road.
#include "engine/animation/Animator.h"
#include "engine/physics/Collider.h"
#include "game/enemies/fields/EnemyField.h"
#include "game/obstacles/ObstacleCG.h"
#include "game/obstacles/ObstacleCamera.h"
#include "game/run/control/RunPause.h"
#include "game/run/loading/SpawnManager.h"
#include "game/run/schemes/ObstacleGroup.h"
#include "leveldata/records/ObstacleGroupData.h"
#include "tests/game/hero/HeroTest.h"
#include "tests/support/ContentFolder.h"

namespace {

struct ObstacleScenesTest : HeroTest {
  ContentFolder content;
  ObstacleGroupData data;

  // The SpawnManager exists before any test calls build, which creates the obstacle group.
  ObstacleScenesTest() { managers.add<SpawnManager>(); }
  // Reads data at the moment of the call, so records have to be filled in before.
  ObstacleGroup& build() {
    auto& scheme = Object::create("scheme").add<ObstacleGroup>();
    scheme.CreateObstacleGroup(data, true);
    return scheme;
  }
  // The nodes count from the camera's own place: with z 3 the first node is at (20, 4, 3). The
  // flight takes three times 0.5 seconds plus a wait of 0.2.
  ObstacleCameraData cameraAt(float z) {
    ObstacleCameraData camera{
        .nodesLocalPosition = {{20, 4, 0}, {20, 4, 5}},
        .time = {0.5f, 0.5f, 0.5f},
        .delay = {0, 0.2f, 0},
        .size = {4, 4, 1}};
    camera.localPosition.z = z;
    camera.localScale = Vec3(1);
    return camera;
  }
};

TEST_F(ObstacleScenesTest, TheHeroWatchesUntilAllClipsHavePlayed) {
  // Land and Roar take 0.4 + 0.3 = 0.7 seconds one after the other, longer than the 0.2 of Rise,
  // so this list decides when the scene is over.
  content.write(
      "Clips/Arrival.xml", "<clips><clip name='Land' length='0.4'/><clip name='Roar' length='0.3'/></clips>");
  content.write("Clips/Dust.xml", "<clips><clip name='Rise' length='0.2'/></clips>");
  content.write(
      "Animators/Boss.xml", "<animator clips='Clips/Arrival'><state name='CG' clip='Land'/></animator>");
  content.write(
      "CG/BossCG.xml",
      "<object name='BossCG'><BossCG m_animator='./Boss' m_objectBoss='./Boss/Body'/>"
      "<object name='Boss'><Animator controller='Animators/Boss'/><object name='Body'/></object>"
      "<object name='A'><ClipPlayer clips='Clips/Arrival'/></object>"
      "<object name='B'><ClipPlayer clips='Clips/Dust'/></object></object>");
  ObstacleCGData& record = data.obstacleCG.emplace_back();
  record.localPosition.z = 3;
  record.localScale = Vec3(1);
  // The field lies around z 3, so the hero at z 0 does not touch it until he is put there.
  record.size = {4, 4, 1};
  ObstacleCG& scene = *build().obstacleCG.at(0);
  step();
  EXPECT_EQ(scene.object().find("CG位置")->childCount(), 1);
  Object& boss = *scene.object().findBelow("Body");
  // The boss's body stays hidden until the scene begins, although the scene is already loaded
  // under its place.
  EXPECT_FALSE(boss.isActive());
  EXPECT_FALSE(scene.isFinish);  // its field waits for it, though nobody has come yet
  hero.object().setPosition({0, 0, 3});
  step();
  EXPECT_EQ(action.curState, ActionState::CG);
  stepFor(0.35f);
  const Animator& arrival = *scene.object().findBelow("Boss")->get<Animator>();
  // The time within the clip is kept to prove that a whole second of pause does not move the
  // animation on.
  float seen = arrival.current().normalizedTime;
  Master::GameState(GameState::Pause);
  RunPause::standStill();
  stepFor(1);
  EXPECT_EQ(arrival.current().normalizedTime, seen);
  Master::GameState(GameState::Running);
  // With the 0.35 seconds before the pause this makes 0.65, just short of 0.7. The 0.2 that follow
  // lead past the end.
  stepFor(0.3f);
  EXPECT_FALSE(scene.isFinish);
  EXPECT_TRUE(boss.isActive());
  stepFor(0.2f);
  EXPECT_TRUE(scene.isFinish);
  EXPECT_FALSE(boss.isActive());
  EXPECT_NE(action.curState, ActionState::CG);

  // It can play again when its field opens once more.
  scene.object().setActive(false);
  scene.object().setActive(true);
  EXPECT_FALSE(scene.isFinish);
  // Still one child: opening the field again must not put a second copy of the scene beside the
  // first.
  EXPECT_EQ(scene.object().find("CG位置")->childCount(), 1);
}

TEST_F(ObstacleScenesTest, TheCameraFliesOnceAndTheHeroWaits) {
  data.obstacleCameras = {cameraAt(3)};
  ObstacleCamera& camera = *build().obstacleCameras.at(0);
  stepUntil([&] {
    // The key is set anew in each step, so the hero keeps walking until the flight stops him.
    hero.holdKeyType = HoldDirKey::Right;
    return cameras.playerStop();
  });
  // The camera's place is noted as the flight begins, to check that it returns there afterwards.
  Vec3 start = cameras.object().position();
  // The first stretch takes 0.5 seconds, and the wait of 0.2 keeps the camera at the first node
  // for a moment, which makes this a steady time to look.
  stepFor(0.5f);
  EXPECT_NEAR(distance(cameras.object().position(), Vec3(20, 4, 3)), 0, 0.5f);
  stepUntil([&] { return !cameras.playerStop(); });
  EXPECT_NEAR(distance(cameras.object().position(), start), 0, 0.5f);
  // A flight that has been shown is used up; only switching the object off and on makes it ready
  // again.
  camera.ShowObstacleCamera();
  EXPECT_FALSE(cameras.playerStop());
  camera.object().setActive(false);
  camera.object().setActive(true);
  camera.ShowObstacleCamera();
  EXPECT_TRUE(cameras.playerStop());
}

TEST_F(ObstacleScenesTest, TheCameraOfAWaveDoesNotHeedTheHero) {
  data.enemyFields.emplace_back().localPosition.z = 30;
  // The camera hangs under the field at z 30, so -27 puts it at z 3, right on the hero's way. If
  // it heeded him, his walk would set it off.
  data.obstacleCameras = {cameraAt(-27)};
  data.obstacleCameras[0].fildID = 1;
  ObstacleGroup& scheme = build();
  EXPECT_EQ(scheme.obstacleCameras.at(0)->object().parent()->name(), "场");
  // The field is switched on so that its camera is active as well; the lack of a flight then
  // cannot come from a sleeping object.
  scheme.enemyFields.at(0)->object().setActive(true);
  walk(HoldDirKey::Right, 1);
  EXPECT_FALSE(cameras.playerStop());
  scheme.obstacleCameras[0]->ShowObstacleCamera();
  EXPECT_TRUE(cameras.playerStop());
}

}  // namespace
