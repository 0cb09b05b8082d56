/*
 * Paints a text shape into a small bitmap and measures the rectangle it covers, to check its
 * height, its position and the reach of its border.
 */
#include "engine/paint/Shape.h"

#include "tests/support/EngineTest.h"

namespace {

using testing::ElementsAre;

// Where a shape has left something on 64 × 64 pixels: left, top, right, bottom.
static std::vector<int> painted(const Shape& shape) {
  // The bounds start the wrong way round, so a shape that paints nothing returns 64, 64, 0, 0.
  // Right and bottom are one past the last pixel.
  Bitmap bitmap(64, 64);
  shape.paint(bitmap, {32, 32}, 1);
  int left = 64, top = 64, right = 0, bottom = 0;
  for (int y = 0; y < 64; ++y)
    for (int x = 0; x < 64; ++x)
      if (bitmap.at(x, y).a > 128) {
        left = std::min(left, x), right = std::max(right, x + 1);
        top = std::min(top, y), bottom = std::max(bottom, y + 1);
      }
  return {left, top, right, bottom};
}

TEST(ShapeTest, TextIsAsHighAsItsSizeAndStandsInTheMiddle) {
  Shape text{.kind = Shape::Kind::Text, .size = Vec2(40), .text = "H"};
  std::vector<int> area = painted(text);
  // A height of 40 around the middle at 32 reaches from 12 to 52.
  EXPECT_NEAR(area[1], 12, 1);
  EXPECT_NEAR(area[3], 52, 1);
  // Equal space on both sides makes left and right add up to 64.
  EXPECT_NEAR(area[0] + area[2], 64, 2);

  text.edge = 4;
  std::vector<int> outlined = painted(text);
  EXPECT_NEAR(outlined[0], area[0] - 4, 1) << "the border lies around it";
  EXPECT_NEAR(outlined[3], area[3] + 4, 1);

  text.edge = 8;
  // An edge of 8 reaches no further out than one of 4.
  EXPECT_NEAR(painted(text)[0], outlined[0], 1) << "wider than letters can have it, and still no square";

  text.text = "";
  EXPECT_THAT(painted(text), ElementsAre(64, 64, 0, 0));
}

}  // namespace
