/*
 * Exercises the two effects that colour the picture: a flash that swaps the background and the
 * layer mask of the main camera, and a colour that the blur component lays over the picture. The
 * tests start an effect through the cameras of the fixture, step the time and compare colours,
 * masks and enabled switches. A flash has to put back what it changed, also when it is cut short
 * or overtaken by another one.
 */
#include "engine/device/Platform.h"
#include "engine/render/Camera.h"
#include "game/hero/camera/CameraBlur.h"
#include "game/hero/camera/CameraColorEffect.h"
#include "game/run/control/GameControl.h"
#include "tests/game/hero/HeroTest.h"

namespace {

constexpr Rgba kRed{1, 0, 0, 1}, kWhite{1, 1, 1, 1};

class CameraEffectsTest : public HeroTest {
 protected:
  Camera& main() { return *cameras.cam[0]; }
  bool isFlashing() { return main().background == kRed; }
};

TEST_F(CameraEffectsTest, AFlashComesAndGoesAndLeavesTheCameraAsItWas) {
  main().background = {0, 0, 1, 1};  // the colour of this road
  int layers = main().mask;
  cameras.ShowCameraColor(1, 0.2f, 0.3f, kRed, 4);
  EXPECT_TRUE(isFlashing());
  EXPECT_EQ(main().mask, 4);
  // One round of 0.2 and 0.3 takes 0.5 s, so 0.4 s falls into the gap and 0.6 s into the second
  // flash.
  stepFor(0.4f);
  EXPECT_FALSE(isFlashing());
  stepFor(0.2f);
  EXPECT_TRUE(isFlashing());

  Master::GameState(GameState::Pause);
  stepFor(3);
  EXPECT_TRUE(isFlashing()) << "it waits for the run";
  Master::GameState(GameState::Running);
  // If this flash kept the values it finds as the ones to restore, the camera would stay red with
  // mask 4.
  cameras.ShowCameraColor(0.1f, 0.2f, 0.3f, kRed, 4);  // another one, before the first has ended
  stepFor(0.2f);
  EXPECT_EQ(main().background, (Rgba{0, 0, 1, 1}));
  EXPECT_EQ(main().mask, layers);
}

TEST_F(CameraEffectsTest, AFlashThatIsCutShortShowsTheCrowdAgain) {
  managers.add<GameControl>().isPKMode = true;
  cameras.audienceCamera = Object::create("crowd").add<Camera>();
  // Switched off beforehand, so that the last check shows that the end of the flash turns it on.
  cameras.cam[1]->setEnabled(false);
  cameras.ShowCameraColor(1, 0.2f, 0.3f, kRed, 4);
  EXPECT_FALSE(cameras.audienceCamera->isEnabled());
  cameras.colorEffect->StopColor();
  EXPECT_FALSE(isFlashing());
  EXPECT_TRUE(cameras.audienceCamera->isEnabled());
  EXPECT_TRUE(cameras.cam[1]->isEnabled());
}

TEST_F(CameraEffectsTest, AColourFadesInOverThePictureAndChanges) {
  CameraBlur& blur = *cameras.cameraBlur;
  cameras.ShowWhiteEffect(1);
  EXPECT_EQ(blur.curColor.a, 0);
  stepFor(0.5f);
  EXPECT_NEAR(blur.curColor.a, 0.5f, 0.05f);
  stepFor(1);
  EXPECT_FALSE(blur.isEnabled()) << "it ends by itself";

  cameras.OpenCameraBlur(kWhite, 0.5f);
  stepFor(1);
  EXPECT_EQ(blur.curColor, kWhite);
  blur.SetCameraEndColor(kRed, 1);
  stepFor(0.5f);
  // From white to red green falls from 1 to 0 within 1 s, so it is at 0.5 half way.
  EXPECT_NEAR(blur.curColor.g, 0.5f, 0.05f);

  cameras.OpenCameraBlur(kRed, 0);
  EXPECT_EQ(blur.curColor, kRed) << "at once";
  cameras.CloseCameraBlur();
  EXPECT_FALSE(blur.isEnabled());
}

TEST_F(CameraEffectsTest, WeakDevicesShowNoColourOverThePicture) {
  // The limit lies between 511 and 512. The platform outlives this test, so the old value is kept
  // here and put back at the end.
  auto before = std::exchange(platform.graphicsMemory, 511);
  cameras.ShowWhiteEffect(1);
  EXPECT_FALSE(cameras.cameraBlur->isEnabled());
  platform.graphicsMemory = 512;
  cameras.ShowWhiteEffect(1);
  EXPECT_TRUE(cameras.cameraBlur->isEnabled());
  platform.graphicsMemory = before;
}

}  // namespace
