/*
 * Checks that the opening on the train leads into the run, with and without a flight of the
 * camera.
 */
#include "game/run/openings/StartCGCtrl.h"

#include "game/hero/camera/CameraFollow.h"
#include "game/run/control/LevelModelManager.h"
#include "tests/game/run/RunTest.h"

namespace {

using StartCGCtrlTest = RunTest;

// A flight of the camera ends this opening, and until then nobody can pause.
TEST_F(StartCGCtrlTest, TheOpeningOnTheTrainEndsByItselfWhereNoCameraFlies) {
  LevelModelManager& level = *LevelModelManager::instance;
  auto& start = managers.add<StartCGCtrl>();
  level.levelID = start.trainCGLevelId;
  // The fixture leaves curGround null, so the ground is put back before the player is moved.
  chain.curGround = chain.firstGround;
  for (bool flies : {false, true}) {
    Master::GameState(GameState::Start);
    start.MovePlayer();
    if (flies) CameraFollow::instance->ShowObstacleCamera({}, {}, {10}, {}, true);
    start.StartCG();
    while (!Master::IsGameRun()) step();
    // Without a flight the mark is cleared when the run begins. With one it is still set.
    EXPECT_EQ(level.isTrainCG, flies);
  }
}

}  // namespace
