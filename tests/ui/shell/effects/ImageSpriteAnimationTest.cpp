/*
 * Animates an image with the sprites of an atlas whose names share a beginning. The sprites shown
 * are sampled over time and joined to one string, a digit for each and a dash for none.
 */
#include "engine/scene/Template.h"
#include "engine/ui/Image.h"
#include "tests/support/ContentFolder.h"
#include "tests/support/EngineTest.h"

namespace {

struct ImageSpriteAnimationTest : EngineTest {
  ContentFolder content;

  // Each call writes the template again with other attributes, so it has to be loaded fresh.
  Object& make(const std::string& attributes) {
    content.write("UI/Atals/A.xml", R"(<atlas name="A"><sprite name="coin" size="8 8"/>
      <sprite name="finger1" size="8 8"/><sprite name="finger2" size="8 8"/><sprite name="finger3" size="8 8"/></atlas>)");
    content.write(
        "Hand.xml",
        "<object name='Hand'><Rectangle/><Image/><ImageSpriteAnimation " + attributes + "/></object>");
    return Resources::loadFresh<Template>("Hand")->copy();
  }
  // What is shown in the middle of each fifth of a second.
  static std::string shown(const Object& hand, int times) {
    std::string names;
    // Half a step ahead, so that no sample falls on a change of sprite.
    stepFor(0.1f);
    for (int i = 0; i < times; ++i) {
      auto sprite = hand.get<Image>()->sprite();
      // Cuts off "finger", leaving the number.
      names += sprite ? sprite->name.substr(6) : "-";
      stepFor(0.2f);
    }
    return names;
  }
};

TEST_F(ImageSpriteAnimationTest, ShowsAllThatBeginAlike) {
  EXPECT_EQ(shown(make(""), 30), "-23123123123123123123123123123");
  // Without a loop it comes to rest on the first sprite, not the last.
  EXPECT_EQ(shown(make("m_loop='false'"), 6), "-23111");
  EXPECT_EQ(shown(make("m_fps='0'"), 3), "---");
  EXPECT_EQ(shown(make("imagePrefix='thumb'"), 3), "---");
}

}  // namespace
