/*
 * Plays a pointing hand loaded from a template, where the component is named in XML and reached
 * through its base ImageFrames. It runs through its three sprites once and stops on the last.
 */
#include "engine/scene/Template.h"
#include "tests/support/CanvasTest.h"
#include "tests/support/ContentFolder.h"
#include "ui/shell/effects/ImageFrames.h"

namespace {

struct FingerAnimationTest : CanvasTest {};

TEST_F(FingerAnimationTest, AHandPointsOnceOrForEver) {
  std::vector<Asset<Sprite>> sprites;
  for (int i = 0; i < 3; ++i) sprites.push_back(std::make_shared<Sprite>());
  ContentFolder content;
  content.write("Hand.xml", "<object name='Hand'><Rectangle/><Image/><FingerAnimation/></object>");
  Object& hand = Resources::load<Template>("Hand")->copy(&canvas);
  auto& frames = *hand.get<ImageFrames>();
  frames.SpriteFrames = sprites;
  std::vector<int> seen;
  for (int i = 0; i < 5; ++i) {
    stepFor(0.22f);
    seen.push_back(int(std::ranges::find(sprites, hand.get<Image>()->sprite()) - sprites.begin()));
  }
  EXPECT_THAT(seen, testing::ElementsAre(1, 2, 2, 2, 2));
  EXPECT_FALSE(frames.isPlaying());
  // Play is found by name, as content would call it, and the hand has to stop again after this
  // second run.
  frames.type().findOperation("Play")->call(frames, "");
  stepFor(1);
  EXPECT_FALSE(frames.isPlaying()) << "also when it is played again";
}

}  // namespace
