/*
 * Checks the calls with which the interface pauses and resumes a game, and the rules for touches
 * during a run and on figures in the menus.
 */
#include "game/run/control/SarvelUIGameInterface.h"

#include "engine/input/Input.h"
#include "game/run/control/LevelModelManager.h"
#include "tests/game/run/RunTest.h"

namespace {

struct SarvelUIGameInterfaceTest : RunTest {
  SarvelUIGameInterface game;
};

TEST_F(SarvelUIGameInterfaceTest, AQuestionGoesBackToTheStateBeforeIt) {
  // Starts from Die, since a return that simply chose Running would go unnoticed otherwise.
  Master::GameState(GameState::Die);
  game.SaveGameStateAndPause();
  EXPECT_EQ(Master::GameState(), GameState::Pause);
  game.ReverseGameState();
  EXPECT_EQ(Master::GameState(), GameState::Die);
}

TEST_F(SarvelUIGameInterfaceTest, OnlyARunningGameCanBePausedAndOnlyAPausedOneGoesOn) {
  // The opening on the train forbids a pause although the game is running.
  LevelModelManager::instance->isTrainCG = true;
  EXPECT_FALSE(game.PauseGame());
  EXPECT_TRUE(game.IsGameRunState());
  Master::GameState(GameState::LevelComplete);
  EXPECT_FALSE(game.PauseGame());
  game.ResumeGame();
  EXPECT_EQ(Master::GameState(), GameState::LevelComplete);
}

TEST_F(SarvelUIGameInterfaceTest, SeveralFingersCountOnlyDuringTheRun) {
  // Puts two fingers down and counts the touches that arrive. Both are lifted again and a frame
  // passes, so the next call begins without any.
  auto fingers = [] {
    for (int finger : {0, 1}) Input::feedTouch(finger, Touch::Phase::Began, {10, 10});
    step();
    int count = int(Input::touches().size());
    for (int finger : {0, 1}) Input::feedTouch(finger, Touch::Phase::Ended, {10, 10});
    step();
    return count;
  };
  EXPECT_EQ(fingers(), 2);
  Master::GameState(GameState::Pause);
  EXPECT_EQ(fingers(), 1);
}

TEST_F(SarvelUIGameInterfaceTest, SomeFiguresInTheMenusCannotBeTouched) {
  Object& figure = Object::create("figure");
  Object& part = Object::create("part", figure);
  EXPECT_TRUE(game.isTouchPetAvilable(figure));
  // The mark lies two levels below the figure, so the search has to go deeper than its direct
  // children.
  Object::create("xx_hb", part);
  EXPECT_FALSE(game.isTouchPetAvilable(figure));
}

}  // namespace
