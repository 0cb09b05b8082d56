/*
 * Works a remote control manager with keys and taps and checks which widget has the focus, what is
 * clicked and which panel hears the keys. The fixture puts test panels with named buttons on a
 * canvas; each button notes its name in the journal when clicked, so an empty journal proves that
 * a press did nothing. The tests go from moving between rows to guarding offers against hasty
 * presses, then to stacked panels, text input, lists and the finger that marks the focus.
 */
#include "ui/shell/remote/IptvManager.h"

#include "engine/ui/Button.h"
#include "engine/ui/Grid.h"
#include "engine/ui/Pointers.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/TextInput.h"
#include "engine/ui/Toggle.h"
#include "tests/support/CanvasTest.h"
#include "ui/shell/remote/IptvPanel.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

struct TestPanel : IptvPanel {
  static const Class description;
  // While true, the handlers for right and confirm return true, which tells the manager that the
  // key is used up, so neither focus nor button reacts.
  bool usesKeys = false;  // as a fight does
  int held = 0;
  bool isFight() const override { return usesKeys; }
  bool OnPressedRight() override { return usesKeys; }
  bool OnPressedConfirm() override { return usesKeys; }
  void OnHoldRight() override { ++held; }
};
const Class TestPanel::description = Class::of<TestPanel, IptvPanel>("TestPanel");

struct IptvManagerTest : CanvasTest {
  // The camera is given to both the manager and the canvas, and stands back from the plane of the
  // widgets. The frame at the end lets this take effect before a test adds a panel.
  IptvManagerTest() {
    Object& camera = Object::create("UICamera", canvas);
    camera.setLocalPosition({0, 0, -1000});
    manager.UICamera = camera.add<Camera>();
    canvas.get<Canvas>()->camera = manager.UICamera;
    step();
  }

  // Buttons that note their names when they are clicked.
  TestPanel& show(const std::string& name, const std::vector<std::pair<std::string, Vec2>>& buttons) {
    // The panel is made inactive and enabled after its buttons are in the list, so it opens with
    // the list complete.
    Object& object = Object::createInactive(name, canvas);
    auto& panel = object.add<TestPanel>();
    for (const auto& [caption, position] : buttons)
      panel.buttonList.push_back(button(caption, object, position));
    object.setActive(true);
    return panel;
  }
  Button& button(const std::string& name, Object& parent, Vec2 position) {
    auto& button = place(name, parent, position, {80, 40}).add<Button>();
    button.clicked.add(button, [name] { Journal::note(name); });
    return button;
  }

  // Holds the key for the given number of frames, then releases it for one more. A press of one
  // frame thus takes two.
  void press(int key, int frames = 1) {
    Input::feedKey(key, true);
    step(frames);
    Input::feedKey(key, false);
    step();
  }
  // The template has a rectangle and nothing else to draw. The tests call this before they show a
  // panel, so the panel can get its copy.
  void drawFinger() {
    Object& finger = Object::create("Finger");
    auto copied = std::make_shared<Template>();
    copied->original = finger;
    finger.add<Rectangle>();
    manager.fingerTemplate = copied;
  }
  std::string focus() {
    Ref<Control> widget = manager.focused();
    return widget ? widget->object().name() : "none";
  }
  std::string after(int key) {
    press(key);
    return focus();
  }

  IptvManager& manager = Object::create("Remote").add<IptvManager>();
};

TEST_F(IptvManagerTest, TheArrowsGoToTheNearestWidgetOfTheNextRow) {
  // Rows need not be exact: a, b and c differ by up to 20 in height and still form one. Down from
  // c at x 200 leads to e at 150, not to d at -190.
  show("Panel",
       {{"a", {-200, 100}},
        {"b", {0, 110}},
        {"c", {200, 90}},
        {"d", {-190, 0}},
        {"e", {150, 12}},
        {"f", {-200, -100}},
        {"g", {-200, -110}}});
  struct {
    int key;
    const char* focus;
  } const way[] = {
      {kKeyRight, "b"}, {kKeyRight, "c"}, {kKeyRight, "c"}, {kKeyDown, "e"}, {kKeyLeft, "d"}, {kKeyUp, "a"},
      {kKeyDown, "d"},  {kKeyDown, "f"},  {kKeyRight, "f"}, {kKeyLeft, "g"}, {kKeyDown, "g"}, {kKeyUp, "d"}};
  EXPECT_EQ(focus(), "a");
  for (const auto& one : way) EXPECT_EQ(after(one.key), one.focus);
}

TEST_F(IptvManagerTest, WhoPressesOnBuysNothingWhereTheFocusHasMovedByItself) {
  TestPanel& panel = show("Panel", {{"a", {0, 0}}, {"b", {100, 0}}});
  for (const auto& button : panel.buttonList) button->object().get<Button>()->setOffer("offer");
  stepFor(0.5f);
  press(kKeyRight);
  press(kConfirm);
  EXPECT_THAT(Journal::take(), ElementsAre("b")) << "he has gone there";
  // Hiding b moves the focus to a without a key. A confirm right after that must not take the
  // offer of a, which the player did not choose.
  panel.buttonList.back()->object().setActive(false);
  press(kConfirm);
  EXPECT_EQ(focus(), "a");
  EXPECT_THAT(Journal::take(), IsEmpty());
  tap({0, 0});
  EXPECT_THAT(Journal::take(), ElementsAre("a")) << "a finger has no focus";
}

TEST_F(IptvManagerTest, WhoComesFromTheMouseSeesTheFocusBeforeAPressCosts) {
  drawFinger();
  TestPanel& panel = show("Panel", {{"free", {-200, 0}}, {"a", {0, 0}}, {"b", {200, 0}}});
  for (const auto& button : panel.buttonList) button->object().get<Button>()->setOffer("offer");
  panel.buttonList.front()->object().get<Button>()->isFree = true;
  // Taps an empty place, waits far longer than any short guard would last, and then presses the
  // key, so what is held back is held back because of the tap.
  auto afterMouse = [&](int key) {
    tap({0, -200});
    stepFor(5);
    press(key);
    return Journal::take();
  };
  // "free" has an offer too, but is marked as free, so the first confirm after the tap may click
  // it.
  EXPECT_THAT(afterMouse(kConfirm), ElementsAre("free"));
  EXPECT_THAT(afterMouse(kKeyRight), IsEmpty());
  EXPECT_EQ(focus(), "a") << "an arrow goes on from where he was";
  stepFor(0.5f);
  press(kConfirm);
  EXPECT_THAT(Journal::take(), ElementsAre("a"));

  // The first space only brings the finger back. One straight after it is ignored as well, and
  // after half a second each press counts.
  EXPECT_THAT(afterMouse(kSpace), IsEmpty());
  EXPECT_TRUE(panel.fingerContainer->find("Finger(Clone)")->isActive());
  press(kSpace);
  EXPECT_THAT(Journal::take(), IsEmpty()) << "he has pressed twice at once";
  stepFor(0.5f);
  press(kSpace);
  press(kSpace);
  EXPECT_THAT(Journal::take(), ElementsAre("a", "a"));
}

TEST_F(IptvManagerTest, APanelThatGrowsIsWorkedAsIfItStood) {
  TestPanel& panel = show("Panel", {});
  Object& plate = place("plate", panel.object(), {-300, 200}, {400, 400});
  for (auto [name, y] : {std::pair("start", -100), {"gear", 0}, {"buy", 100}})
    panel.buttonList.push_back(button(name, plate, {0, float(y)}));
  step();
  // At scale 0 the three buttons fall on one point in the world. The arrows must still find them
  // by their places on the plate: up goes from -100 to 0 to 100.
  plate.setLocalScale(Vec3(0));
  EXPECT_EQ(after(kKeyUp), "gear");
  EXPECT_EQ(after(kKeyUp), "buy");
}

TEST_F(IptvManagerTest, AKeyIsOnePressHoweverLongItIsHeld) {
  TestPanel& panel = show("Panel", {{"a", {0, 0}}, {"b", {100, 0}}, {"c", {200, 0}}});
  press(kKeyRight, 60);
  EXPECT_EQ(focus(), "b");
  // The first of the 60 frames is the press, which moves the focus one button on; the other 59 are
  // reported as holding.
  EXPECT_EQ(panel.held, 59);
  panel.usesKeys = true;
  press(kKeyRight);
  press(kConfirm);
  EXPECT_EQ(focus(), "b") << "the panel has used the key";
  EXPECT_THAT(Journal::take(), IsEmpty());
}

// With either hand, also in the time between the two panels.
TEST_F(IptvManagerTest, WhoStrikesOnPressesNothingOnThePanelThatComes) {
  // One strike is a confirm, a tap where "present" will stand, and a quarter of a second of
  // waiting.
  auto strike = [this] { press(kConfirm), tap({200, 0}), stepFor(0.25f); };
  TestPanel& fight = show("Fight", {});
  fight.usesKeys = true;
  strike();
  fight.object().setActive(false);
  // This strike falls between the panels, when nobody is there to take it. It still counts as part
  // of the series that must not reach the next panel.
  strike();
  show("Result", {{"leave", {0, 0}}, {"present", {200, 0}}});
  for (int i = 0; i < 5; ++i) strike();
  EXPECT_THAT(Journal::take(), IsEmpty());
  // This tap comes in the middle of the series but at another place, so it is taken as meant.
  tap({0, 0});
  EXPECT_THAT(Journal::take(), ElementsAre("leave")) << "he has aimed at it";
  stepFor(0.3f);
  // After the further 0.3 seconds the series is over: the confirm clicks "leave", where the focus
  // is, and the tap clicks "present".
  strike();
  EXPECT_THAT(Journal::take(), ElementsAre("leave", "present")) << "he has paused";
}

TEST_F(IptvManagerTest, ConfirmClicksWhatCanBeUsed) {
  TestPanel& panel = show("Panel", {{"a", {0, 0}}, {"b", {100, 0}}});
  auto& toggle = place("toggle", panel.object(), {200, 0}, {40, 40}).add<Toggle>();
  panel.buttonList.push_back(toggle);
  for (int key : {kConfirm, kSpace, kJoystickButton, kReturn}) press(key);
  EXPECT_THAT(Journal::take(), ElementsAre("a", "a", "a", "a"));
  // A button that cannot be used keeps the focus, and the arrows go on from it, but confirm does
  // not click it.
  panel.buttonList[0]->setInteractable(false);
  press(kConfirm);
  EXPECT_EQ(focus(), "a") << "it can be looked at";
  press(kKeyRight);
  press(kKeyRight);
  press(kConfirm);
  EXPECT_TRUE(toggle.isOn());
  EXPECT_THAT(Journal::take(), IsEmpty());
}

TEST_F(IptvManagerTest, AConfirmThatHidesItsButtonMovesTheFocusOn) {
  TestPanel& below = show("Below", {{"x", {0, 0}}, {"y", {100, 0}}});
  below.defaultButtonIndex = 1;
  TestPanel& panel = show("Panel", {{"a", {0, 0}}, {"b", {100, 0}}});
  auto hide = [](Object& object) { return [&object] { object.setActive(false); }; };
  Ref<Button> a = panel.buttonList[0]->object().get<Button>(),
              b = panel.buttonList[1]->object().get<Button>();
  // The button now has two listeners: the one that notes its name and this one, which hides it
  // during its own click.
  a->clicked.add(*a, hide(a->object()));
  b->clicked.add(*b, hide(panel.object()));
  press(kConfirm);
  EXPECT_EQ(focus(), "b");
  press(kConfirm);
  EXPECT_EQ(focus(), "y") << "the default of the panel below";
}

TEST_F(IptvManagerTest, AWidgetThatGoesByItselfLosesTheFocus) {
  TestPanel& panel = show("Panel", {{"a", {0, 0}}, {"b", {100, 0}}});
  press(kKeyRight);
  panel.buttonList[1]->object().setActive(false);
  step();
  EXPECT_EQ(focus(), "a");
}

TEST_F(IptvManagerTest, KeysGoToThePanelOnTopAndToNobodyWhenThereIsNone) {
  TestPanel& first = show("First", {{"a", {0, 0}}, {"b", {100, 0}}});
  TestPanel& second = show("Second", {{"c", {0, 0}}});
  EXPECT_EQ(focus(), "c");
  // The message alone brings the first panel to the top, without disabling and enabling it.
  first.GainFocus();
  EXPECT_EQ(focus(), "a") << "it was shown again, over the other";
  first.object().setActive(false);
  EXPECT_EQ(focus(), "c");
  second.object().setActive(false);
  EXPECT_EQ(focus(), "none");
  EXPECT_FALSE(manager.CurrentPanel());
  // Three frames would be reported as holding if a hidden panel were still listening.
  press(kConfirm, 3);
  press(kKeyRight, 3);
  EXPECT_EQ(first.held + second.held, 0) << "a hidden panel hears no keys";
  EXPECT_THAT(Journal::take(), IsEmpty());
}

TEST_F(IptvManagerTest, AWidgetThatAppearsLaterGetsTheFocus) {
  TestPanel& panel = show("Panel", {{"far", {2000, 0}}, {"hidden", {0, 0}}, {"gone", {0, 50}}});
  panel.buttonList[1]->object().setActive(false);
  panel.buttonList[2]->object().destroy();
  // The list now holds a button out of sight, an inactive one and a destroyed one. None may get
  // the focus, and the stale entry must do no harm.
  manager.RefreshButtonID();
  EXPECT_EQ(focus(), "none");
  press(kConfirm);
  panel.buttonList[1]->object().setActive(true);
  // No refresh is asked for here: the manager notices by itself within a frame that a button has
  // become usable.
  step();
  EXPECT_EQ(focus(), "hidden");
  EXPECT_THAT(Journal::take(), IsEmpty());
}

TEST_F(IptvManagerTest, AWindowThatOpensBelowAMessageLeavesItTheKeys) {
  TestPanel& panel = show("Panel", {{"a", {0, 0}}});
  TestPanel& message = show("Message", {{"yes", {-100, 0}}, {"no", {100, 0}}});
  press(kKeyRight);
  // The window is a child of the lower panel, so it opens beneath the message although it is
  // enabled later. It gets the focus once the message has gone.
  Object& window = Object::createInactive("Window", panel.object());
  window.add<TestPanel>().buttonList.push_back(button("ok", window, {0, 0}));
  window.setActive(true);
  EXPECT_EQ(focus(), "no");
  message.object().setActive(false);
  EXPECT_EQ(focus(), "ok");
  show("Message", {{"yes", {-100, 0}}, {"no", {100, 0}}});
  press(kKeyRight);
  // Closing the lower window must not disturb the focus that the message already has.
  window.setActive(false);
  EXPECT_EQ(focus(), "no");
}

TEST_F(IptvManagerTest, APanelPutsTheFocusOnAWidgetOfItsOwnOnly) {
  TestPanel& panel = show("Panel", {{"a", {-100, 0}}, {"b", {0, 0}}, {"c", {100, 0}}});
  panel.focusOn(panel.buttonList[1]->object());
  EXPECT_EQ(focus(), "b");
  TestPanel& question = show("Question", {{"yes", {-100, 0}}, {"no", {100, 0}}});
  press(kKeyRight);
  panel.focusOn(panel.buttonList[2]->object());
  EXPECT_EQ(focus(), "no") << "the keys go to the question";
  question.object().setActive(false);
  // The wish made while the question was open is remembered and takes effect when the panel has
  // the keys again.
  EXPECT_EQ(focus(), "c");
  panel.buttonList[1]->object().setActive(false);
  panel.focusOn(panel.buttonList[1]->object());
  EXPECT_EQ(focus(), "a") << "nobody can press the other one";
}

TEST_F(IptvManagerTest, ASpaceInATextIsNoConfirm) {
  TestPanel& panel = show("Panel", {{"a", {0, 0}}});
  auto& input = place("name", panel.object(), {0, 100}, {200, 40}).add<TextInput>();
  input.setWriting(true);
  Pointers::select(&input.object());
  step(2);
  press(kSpace);
  // Return ends the writing, and as long as that same press lasts it is not a confirm for the
  // button. The next press is.
  press(kReturn, 5);
  EXPECT_FALSE(input.isWriting());
  EXPECT_THAT(Journal::take(), IsEmpty());
  press(kReturn);
  EXPECT_THAT(Journal::take(), ElementsAre("a"));
}

// A list of six rows, of which a little more than two can be seen, and a button below the list.
TEST_F(IptvManagerTest, AListBringsItsRowsIntoSightAndHidesThemFromTheOthers) {
  TestPanel& panel = show("Panel", {{"ok", {150, -100}}});
  Object& window = place("list", panel.object(), {0, 0}, {100, 120});
  auto& list = window.add<ScrollView>();
  Object& rows = Object::create("rows", window);
  rows.add<Rectangle>().setAnchor(Anchor::TopLeft);
  auto& grid = rows.add<Grid>();
  grid.columns = 1;
  grid.cellSize = {100, 50};
  for (int i = 0; i < 6; ++i) panel.buttonList.push_back(button("row" + std::to_string(i), rows, {}));
  step(2);
  // The rows are 50 high in a window of 120, so row3 lies about level with "ok" but outside the
  // window. Left must not go to it.
  EXPECT_EQ(after(kKeyLeft), "ok") << "a hidden row lies there";
  // row1 is the last row that is wholly in sight. Only 20 of the 50 units of row2 show.
  EXPECT_EQ(after(kKeyUp), "row1");
  for (const char* row : {"row2", "row3", "row4", "row5"}) EXPECT_EQ(after(kKeyDown), row);
  stepFor(0.5f);
  // The list has scrolled along with the focus, and a share of 1 is its end. From the last row,
  // down leaves the list.
  EXPECT_NEAR(list.share().y, 1, 0.01f);
  EXPECT_EQ(after(kKeyDown), "ok");
}

TEST_F(IptvManagerTest, WhoeverUsesFingersSeesNone) {
  drawFinger();
  TestPanel& panel = show("Panel", {{"a", {-100, 30}}, {"b", {100, 30}}});
  step();
  Ref<Object> shown = panel.fingerContainer->find("Finger(Clone)");
  EXPECT_EQ(shown->localPosition(), Vec3(-100, 30, 0));
  EXPECT_EQ(shown->get<Rectangle>()->size(), Vec2(80, 40)) << "as large as the button";
  tap({0, -200});
  // The tap hides the finger but does not forget the focus: the next arrow goes from a to b and
  // shows the finger there.
  EXPECT_FALSE(shown->isActive());
  EXPECT_EQ(after(kKeyRight), "b");
  EXPECT_TRUE(shown->isActive());
  EXPECT_EQ(shown->localPosition(), Vec3(100, 30, 0));
}

TEST_F(IptvManagerTest, TheFingerComesBackWithTheFirstButton) {
  drawFinger();
  TestPanel& panel = show("Panel", {{"a", {0, 0}}});
  step();
  Ref<Object> shown = panel.fingerContainer->find("Finger(Clone)");
  panel.buttonList[0]->object().setActive(false);
  step();
  // With no button left to point at, the finger is hidden, not destroyed, so the same object can
  // come back later.
  EXPECT_FALSE(shown->isActive());
  panel.buttonList[0]->object().setActive(true);
  manager.RefreshButtonID();
  step();
  EXPECT_TRUE(shown->isActive());
}

TEST_F(IptvManagerTest, APanelFindsItsOwnButtons) {
  TestPanel& panel = show("Panel", {});
  Object& group = Object::create("group", panel.object());
  group.setActive(false);
  Button& inner = button("inner", group, {});
  auto& toggle = place("toggle", panel.object(), {0, 0}, {40, 40}).add<Toggle>();
  place("name", panel.object(), {0, 100}, {200, 40}).add<TextInput>();
  panel.FindAllButtons();
  // The search also enters the inactive group and takes toggles as well as buttons, but leaves out
  // the text field.
  EXPECT_THAT(panel.buttonList, ElementsAre(Ref<Control>(inner), Ref<Control>(toggle)));
}

}  // namespace
