/*
 * Checks when a Text complains that its box is too small; the check happens as its mesh is made.
 */
#include "engine/ui/Text.h"

#include "tests/support/CanvasTest.h"

namespace {

struct TextTest : CanvasTest {};

TEST_F(TextTest, ATextThatDoesNotFitIsReportedOnce) {
#ifdef NDEBUG
  GTEST_SKIP() << "only developers are told";
#endif
  auto& text = Object::create("text", &canvas).add<Text>();
  text.setText("一二三四五");
  text.setFontSize(20);
  text.mesh();
  text.rectangle().setOwnSize({100, 20});
  text.mesh();
  EXPECT_THAT(logged(), testing::IsEmpty()) << "a line needs no air around it";
  // Five characters of 20 need 100, so at 99 the text wraps, and its two lines fit into 50.
  text.rectangle().setOwnSize({99, 50});
  text.mesh();
  EXPECT_THAT(logged(), testing::IsEmpty()) << "nor one more line";
  for (float width : {80, 60}) {
    text.rectangle().setOwnSize({width, 20});
    text.mesh();
  }
  EXPECT_EQ(logged().size(), 1u);
}

}  // namespace
