/*
 * Builds numbers from digit sprites and checks their size and places. The first picture sets the
 * scale for the digits, here 60 / 30 = 2, and init() adds pictures for a longer number or
 * deactivates those left over.
 */
#include "ui/shell/widgets/UINumber.h"

#include "tests/support/CanvasTest.h"
#include "ui/shell/sprites/ImageUtil.h"

namespace {

struct UINumberTest : CanvasTest {
  Object& number = Object::create("number", &canvas);
  UINumber& shown = number.add<UINumber>();

  UINumberTest() {
    for (const char* digit : {"1", "2", "7"}) {
      auto sprite = std::make_shared<Sprite>();
      sprite->size = {*digit == '1' ? 10.f : 20.f, 30};
      ImageUtil::AddSprite(std::string("Gold") + digit, sprite);
    }
    Object& first = place("digit", number, {0, 0}, {40, 60});  // twice as large as its sprite
    first.get<Image>()->setSprite(ImageUtil::GetSprite("Gold2"));
    shown.m_listSprite = {first.get<Image>()};
    shown.m_stringName = "Gold{0}";
    shown.m_offsetWidth = 4;
  }
  std::vector<float> places() {
    std::vector<float> places;
    for (const auto& image : shown.m_listSprite)
      if (image->object().isActive()) places.push_back(image->object().localPosition().x);
    return places;
  }
};

TEST_F(UINumberTest, LiesWithItsAnchorOnItsObject) {
  shown.init("12", Callback<>([] { Journal::note("shown"); }));
  // The 1 is 10 * 2 = 20 wide and the 2 is 20 * 2 = 40, each followed by the offset of 4.
  EXPECT_EQ(shown.width(), 20 + 4 + 40 + 4);
  EXPECT_EQ(shown.height(), 60);
  // The digits reach from -32 to -12 and from -8 to 32, so their middle is at 0.
  EXPECT_THAT(places(), testing::ElementsAre(-22, 12));
  EXPECT_THAT(Journal::take(), testing::ElementsAre("shown"));
  // The -3 counts as 0: the 7 is 40 + 4 = 44 wide and its middle lies 44 / 2 = 22 to the right.
  shown.m_anchor = {-3, 0.5f};
  shown.init("7");
  EXPECT_THAT(places(), testing::ElementsAre(22)) << "the second picture waits for the next long number";
  EXPECT_EQ(shown.m_listSprite.size(), 2u);
}

}  // namespace
