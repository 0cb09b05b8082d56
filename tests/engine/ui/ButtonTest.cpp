/*
 * Buttons are placed on a canvas or copied from a template, then pressed, greyed and disabled, and
 * their image, scale and clicks are checked over the following frames.
 */
#include "engine/ui/Button.h"

#include "engine/scene/Template.h"
#include "tests/support/CanvasTest.h"
#include "tests/support/ContentFolder.h"

namespace {

struct ButtonTest : CanvasTest {};

TEST_F(ButtonTest, OnlyItsTargetShowsThatAButtonCannotBeUsed) {
  ContentFolder content;
  content.write("Card.xml", R"(
    <object name="Card"><Rectangle size="100 100"/><Image/><Button interactable="false" target="Icon"/>
      <object name="Icon"><Rectangle size="50 50"/><Image/></object>
    </object>)");
  Object& card = Resources::load<Template>("Card")->copy(&canvas);
  auto looks = [](Object& object) { return object.get<Image>()->mesh().parts()[0].vertices[0].colour; };
  // The copy of a copy is checked too: its button must tint its own icon, not that of the card it
  // was copied from.
  for (Object* one : {&card, &card.copy(&canvas)}) {
    EXPECT_EQ(looks(*one), Rgba{}.to8());
    EXPECT_NE(looks(*one->find("Icon")), Rgba{}.to8());
  }
}

TEST_F(ButtonTest, APressedButtonGivesWayAndSpringsBack) {
  auto& button = place("button", canvas, {0, 0}, {200, 80}).add<Button>();
  press({0, 0});
  stepFor(0.5f);
  EXPECT_LT(button.pressScale(), 0.95f);
  release({0, 0});
  float largest = 0;
  // The scale has to swing past 1 on its way back and rest at exactly 1 within 50 frames.
  for (int i = 0; i < 50; ++i, step()) largest = std::max(largest, button.pressScale());
  EXPECT_GT(largest, 1.005f);
  EXPECT_EQ(button.pressScale(), 1);
}

TEST_F(ButtonTest, AGreyButtonIsHeard) {
  int presses = 0;
  auto& button = place("button", canvas, {0, 0}, {200, 80}).add<Button>();
  Image& image = *button.object().get<Image>();
  button.greySprite = std::make_shared<Sprite>();
  button.clicked.add(button, [&] { ++presses; });
  button.setGrey(true);
  tap({0, 0});
  EXPECT_EQ(presses, 1);
  // Disabling and enabling must bring back the grey sprite, since the button is still grey.
  button.setInteractable(false);
  button.setInteractable(true);
  EXPECT_EQ(image.shown(), button.greySprite);
  button.setGrey(false);
  EXPECT_EQ(image.shown(), nullptr);
}

}  // namespace
