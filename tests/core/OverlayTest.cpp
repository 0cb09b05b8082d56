/*
 * Checks what the screen fade and the frame counter draw. Time passes only through step and
 * stepFor, so the opacity and the frame rate can be worked out exactly.
 */
#include "core/overlay/OstrunCameraFade.h"
#include "core/overlay/OstrunFPS.h"
#include "tests/support/EngineTest.h"
#include "tests/support/FakeOverlay.h"

using testing::ElementsAre;
using testing::IsEmpty;

struct OverlayTest : EngineTest {
  FakeOverlay overlay;
  Callback<> done{[] { Journal::note("done"); }};
};

TEST_F(OverlayTest, FadesCoverTheScreenForAWhile) {
  auto& fade = OstrunCameraFade::Instance();
  step();
  EXPECT_THAT(overlay.draw(), IsEmpty());

  fade.FadeInOut(0.4f, done);
  // Fading in takes half of the 0.4 seconds: after 0.1 the picture is half opaque, after 0.2
  // fully, and after 0.5 it is gone.
  stepFor(0.1f);
  EXPECT_THAT(overlay.draw(), ElementsAre("picture 1280x720 0.50"));
  stepFor(0.1f);
  EXPECT_THAT(overlay.draw(), ElementsAre("picture 1280x720 1.00"));
  stepFor(0.3f);
  EXPECT_THAT(overlay.draw(), IsEmpty());

  fade.FadeIn(done);
  stepFor(2);
  EXPECT_THAT(overlay.draw(), ElementsAre("picture 1280x720 1.00")) << "until it is told to fade out";
  // One note from each of the two fades.
  EXPECT_THAT(Journal::take(), ElementsAre("done", "done"));
}

TEST_F(OverlayTest, CountsFrames) {
  auto& fps = Object::create("fps").add<OstrunFPS>();
  step(26);
  EXPECT_NEAR(fps.fpsNum, 50, 2);
  // Ten steps of 0.1 seconds fill a second, so the old rate of about 50 must give way to 10.
  step(10, 0.1f);
  EXPECT_THAT(overlay.draw(), ElementsAre("FPS: 10"));
}
