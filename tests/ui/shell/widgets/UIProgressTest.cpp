/*
 * Gives a UIProgress several values and counts the marks in its five slots. Both lists begin with
 * one picture, and the rest are added by init(). A mark stands for 20 and begun ones do not count:
 * 59 gives 2, 60 gives 3.
 */
#include "ui/shell/widgets/UIProgress.h"

#include "tests/support/CanvasTest.h"

namespace {

struct UIProgressTest : CanvasTest {};

TEST_F(UIProgressTest, FillsSlotsByTheValue) {
  UIProgress& lives = Object::create("lives", &canvas).add<UIProgress>();
  lives.m_listImageForeground = {place("mark", lives.object(), {0, 5}, {30, 30}).get<Image>()};
  lives.m_listImageBackground = {place("slot", lives.object(), {0, 0}, {40, 40}).get<Image>()};
  lives.m_vec3Interval = {40, 0, 0};
  auto shown = [](const std::vector<Ref<Image>>& images) {
    return std::ranges::count_if(images, [](const Ref<Image>& image) { return image->object().isActive(); });
  };
  for (auto [value, marks] : {std::pair(59, 2), {100, 5}, {0, 0}, {-7, 0}, {60, 3}}) {
    lives.init(value);
    EXPECT_EQ(shown(lives.m_listImageForeground), marks) << value;
    EXPECT_EQ(shown(lives.m_listImageBackground), 5);
  }
  // Five slots 40 apart around the middle begin at -2 * 40 = -80.
  EXPECT_EQ(lives.m_listImageForeground[0]->object().localPosition(), Vec3(-80, 5, 0));
  EXPECT_GT(lives.m_listImageForeground[0]->object().siblingIndex(), 4) << "in front of all slots";
  // A range without length must give no marks instead of a division by zero.
  lives.maxValue = lives.minValue;
  lives.init(5);
  EXPECT_EQ(shown(lives.m_listImageForeground), 0);
}

}  // namespace
