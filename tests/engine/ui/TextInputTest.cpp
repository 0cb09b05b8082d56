/*
 * Feeds typed characters to a TextInput and checks its focus, its limit and its backspaces.
 */
#include "engine/ui/TextInput.h"

#include "tests/support/CanvasTest.h"

namespace {

struct TextInputTest : CanvasTest {};

TEST_F(TextInputTest, ATextInputTakesWhatIsTypedUpToItsLimit) {
  Object& object = place("name", canvas, {0, 0}, {200, 50});
  auto& input = object.add<TextInput>();
  input.limit = 4;
  Input::feedText("早");
  step();
  EXPECT_EQ(input.text(), "") << "nobody has tapped it";
  tap({0, 0});
  // Typed emoji are dropped before the limit of 4 counts, so only the last character is cut.
  Input::feedText("勇者😀王人们");
  step();
  EXPECT_EQ(input.text(), "勇者王人") << "what nobody would see is left out";
  input.setText("勇者😀王");
  EXPECT_EQ(input.text(), "勇者😀") << "an emoji counts as two";
  Input::feedText("\b");
  step();
  EXPECT_EQ(input.text(), "勇者") << "and goes as one";
  // Three backspaces meet two characters, and the third does nothing. The fourth takes back just
  // 王.
  Input::feedText("\b\b\b大王\b侠");
  step();
  EXPECT_EQ(input.text(), "大侠") << "a slow frame brings much at once";
  step();
  EXPECT_TRUE(Input::isAskedForText()) << "a phone shows its keyboard";
  input.setWriting(false);
  step(2);
  EXPECT_FALSE(Input::isAskedForText());
}

}  // namespace
