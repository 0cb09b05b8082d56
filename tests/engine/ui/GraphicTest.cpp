#include "engine/ui/Graphic.h"

#include "engine/animation/Motion.h"
#include "tests/support/CanvasTest.h"

namespace {

struct GraphicTest : CanvasTest {};

TEST_F(GraphicTest, LooksAndSizesChangeInTime) {
  Ref<Image> image = place("image", canvas, {0, 0}, {100, 40}).get<Image>();
  image->fadeTo(0, 0.2f).ease(Ease::Linear);
  image->colourTo({1, 0, 0, 1}, 0.2f);
  image->rectangle().sizeTo({200, 80}, 0.2f).ease(Ease::Linear);
  stepFor(0.1f);
  EXPECT_NEAR(image->alpha(), 0.5f, 0.11f);
  EXPECT_NEAR(image->rectangle().size().x, 150, 11);
  stepFor(0.2f);
  EXPECT_EQ(image->alpha(), 0);
  EXPECT_EQ(image->colour(), (Rgba{1, 0, 0, 1}));
  EXPECT_EQ(image->rectangle().size(), Vec2(200, 80));
}

}  // namespace
