/*
 * Plays lists of sprites on a stepped canvas and looks at which one the image ends on. The fixture
 * makes five distinct sprites, and shown() turns the current one into its index, so expectations
 * are plain numbers.
 */
#include "ui/pk/SpriteAnimation.h"

#include "engine/scene/Template.h"
#include "tests/support/CanvasTest.h"
#include "tests/support/ContentFolder.h"
#include "ui/pk/PKMatchPanel.h"

namespace {

struct SpriteAnimationTest : CanvasTest {
  std::vector<Asset<Sprite>> sprites;
  SpriteAnimationTest() {
    for (int i = 0; i < 5; ++i) sprites.push_back(std::make_shared<Sprite>());
  }
  // Sprites are compared by pointer; an image that shows none of the five gives 5.
  int shown(const Object& object) {
    return int(std::ranges::find(sprites, object.get<Image>()->sprite()) - sprites.begin());
  }
};

TEST_F(SpriteAnimationTest, ASearchEndsWithAnOpponent) {
  PKMatchPanel& panel = place("panel", canvas, {0, 0}, {9, 9}).add<PKMatchPanel>();
  panel.matchText = Object::create("text", &canvas).add<Text>();
  SpriteAnimation& search = place("portrait", canvas, {0, 0}, {9, 9}).add<SpriteAnimation>();
  stepFor(1);

  search.SpriteFrames = sprites;
  stepFor(1);
  EXPECT_EQ(panel.matchText->text(), "匹配中");
  stepFor(20);
  EXPECT_EQ(panel.matchText->text(), "匹配成功");
  EXPECT_FALSE(search.isPlaying());
  // The opponent may be any sprite but the first, so only a lower bound can be checked.
  EXPECT_GE(shown(search.object()), 1);
  EXPECT_EQ(search.object().localScale(), Vec3(1));
}

TEST_F(SpriteAnimationTest, AHandPointsOnceOrForEver) {
  ContentFolder content;
  content.write("Hand.xml", "<object name='Hand'><Rectangle/><Image/><FingerAnimation/></object>");
  Object& hand = Resources::load<Template>("Hand")->copy(&canvas);
  auto& frames = *hand.get<ImageFrames>();
  frames.SpriteFrames = {sprites[0], sprites[1], sprites[2]};
  std::vector<int> seen;
  for (int i = 0; i < 5; ++i) {
    // Looks every 0.22 s: the second sprite, then the third, which stays.
    stepFor(0.22f);
    seen.push_back(shown(hand));
  }
  EXPECT_THAT(seen, testing::ElementsAre(1, 2, 2, 2, 2));
  EXPECT_FALSE(frames.isPlaying());
}

}  // namespace
