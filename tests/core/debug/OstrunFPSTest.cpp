/*
 * Counts frames in steps of known length: 26 steps of 0.02 seconds give about 50 a second, and
 * steps of 0.1 give 10.
 */
#include "core/debug/OstrunFPS.h"

#include "tests/support/EngineTest.h"
#include "tests/support/FakeOverlay.h"

namespace {

struct OstrunFPSTest : EngineTest {};

TEST_F(OstrunFPSTest, CountsFrames) {
  FakeOverlay overlay;
  auto& fps = Object::create("fps").add<OstrunFPS>();
  step(26);
  EXPECT_NEAR(fps.fpsNum, 50, 2);
  step(10, 0.1f);
  EXPECT_THAT(overlay.draw(), testing::ElementsAre("FPS: 10"));
}

}  // namespace
