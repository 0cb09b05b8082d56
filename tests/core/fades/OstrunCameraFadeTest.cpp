/*
 * Runs screen fades through time and checks the brightness of the picture, the calls of the
 * finishing action and a change of that action from within itself. The fade is a single shared
 * instance, so each test sets what it needs.
 */
#include "core/fades/OstrunCameraFade.h"

#include "engine/device/Platform.h"
#include "engine/render/Graphics.h"
#include "engine/render/Texture.h"
#include "tests/support/EngineTest.h"
#include "tests/support/GraphicsDriver.h"

namespace {

using testing::ElementsAre;

struct OstrunCameraFadeTest : EngineTest {};

TEST_F(OstrunCameraFadeTest, FadesCoverTheScreenForAWhile) {
  Graphics::start(Display::Hidden);
  keepGraphicsDriver();
  // A shared pointer calls its deleter even for null, so graphics stop however the test is left.
  std::shared_ptr<void> end(nullptr, [](void*) { Graphics::stop(); });
  auto brightness = [] { return Rgba::from8(Graphics::picture()->pixel(1279, 719)).g; };
  auto& fade = OstrunCameraFade::Instance();
  Callback<> done{[] { Journal::note("done"); }};

  fade.FadeInOut(0.4f, done);
  fade.SetTexture(Rgba());  // white, since there is nothing but darkness to cover
  stepFor(0.1f);
  // Of 0.4 seconds the first half covers and the second uncovers: 0.1 of 0.2 is half the
  // brightness.
  EXPECT_NEAR(brightness(), 0.5f, 0.01f);
  stepFor(0.1f);
  EXPECT_NEAR(brightness(), 1, 0.01f);
  stepFor(0.3f);
  EXPECT_EQ(brightness(), 0);

  fade.FadeIn(done);
  stepFor(2);
  EXPECT_EQ(brightness(), 1) << "until it is told to fade out";
  EXPECT_THAT(Journal::take(), ElementsAre("done", "done"));
  EXPECT_NE(platform.graphicsDevice, "");
}

TEST_F(OstrunCameraFadeTest, AFadeMayGetItsTextureFirstAndAnotherActionLast) {
  auto& fade = OstrunCameraFade::Instance();
  fade.SetTexture(Rgba());
  fade.FadeOut(0.1f, Callback<>{[&] {
                 Journal::note("done");
                 // The action is cleared while it is running, so the fade has to cope with losing
                 // it during the call.
                 fade.SetAction(nullptr);
               }});
  stepFor(0.5f);
  EXPECT_THAT(Journal::take(), ElementsAre("done"));
  EXPECT_FALSE(fade.isEnabled());
}

}  // namespace
