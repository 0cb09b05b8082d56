/*
 * Fades an image to nothing in 0.2 seconds and checks its alpha halfway and after the end.
 */
#include "engine/ui/Graphic.h"

#include "engine/animation/Motion.h"
#include "tests/support/CanvasTest.h"

namespace {

struct GraphicTest : CanvasTest {};

TEST_F(GraphicTest, Fades) {
  Ref<Image> image = place("image", canvas, {0, 0}, {100, 40}).get<Image>();
  image->fadeTo(0, 0.2f).ease(Ease::Linear);
  stepFor(0.1f);
  EXPECT_NEAR(image->alpha(), 0.5f, 0.11f);
  stepFor(0.2f);
  EXPECT_EQ(image->alpha(), 0);
}

}  // namespace
