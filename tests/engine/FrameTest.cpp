/*
 * Feeds the engine frames of chosen lengths and checks how they are split into steps, and that the
 * clock and the frame counter agree with the split.
 */
#include "core/debug/OstrunFPS.h"
#include "engine/Engine.h"
#include "engine/base/Clock.h"
#include "engine/play/ScriptHand.h"
#include "tests/support/EngineTest.h"

namespace {

struct FrameTest : EngineTest {};

TEST_F(FrameTest, LongOnesHaveSeveralStepsWhereTheGameAsksForShortOnes) {
  struct Case {
    bool areShort;
    float frame;
    int steps;
  } cases[] = {{false, 0.1f, 1}, {true, 0.1f, 3}, {true, 0.05f, 2}, {true, 1 / 30.0f, 1}, {true, 0, 1}};
  for (auto [areShort, frame, steps] : cases) {
    Engine::setShortSteps(areShort);
    int before = Clock::frame();
    double start = Clock::now();
    Engine::frame(frame);
    EXPECT_EQ(Clock::frame() - before, steps) << frame;
    EXPECT_NEAR(Clock::now() - start, frame, 1e-6);
    EXPECT_NEAR(Clock::delta(), frame / float(steps), 1e-6);
    EXPECT_TRUE(Engine::isDrawn());
  }
}

TEST_F(FrameTest, ASecondIsASecondHoweverManyStepsItsFramesHave) {
  Engine::setShortSteps(true);
  ScriptHand::setFrames(0.1f, 0.1f);
  double start = Clock::now();
  ScriptHand::pass(1);
  // Puts the frame length back, as it is set for the whole program.
  ScriptHand::setFrames(Clock::kFixedStep, Clock::kFixedStep);
  EXPECT_NEAR(Clock::now() - start, 1, 1e-5);
}

TEST_F(FrameTest, OnlyTheLastStepIsSeen) {
  auto& shown = Object::create("fps").add<OstrunFPS>();
  Engine::setShortSteps(true);
  // Eleven frames hold 33 steps in 1.1 seconds; counting steps would show about 30 instead of 10.
  for (int i = 0; i < 11; ++i) Engine::frame(0.1f);
  EXPECT_NEAR(shown.fpsNum, 10, 2);
}

}  // namespace
