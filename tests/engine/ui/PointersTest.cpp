/*
 * Fingers and keys are fed to widgets on a canvas, and the tests check which widget hears what and
 * in which order. Listeners write their events into the Journal, whose take() returns the lines
 * and empties it, so each check sees only what is new. Other tests count the clicks of buttons or
 * ask Canvas::touched directly what lies under a point.
 */
#include "engine/ui/Pointers.h"

#include "engine/render/Screen.h"
#include "engine/ui/Button.h"
#include "engine/ui/Mask.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/SortingOrder.h"
#include "engine/ui/Unseen.h"
#include "tests/support/CanvasTest.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

struct Listener : Component {
  static const Class description;
  // A line is the event and the name of the widget, such as "enter A".
  void note(const std::string& event) { Journal::note(event + " " + object().name()); }
  void onClick(const Pointer&) override { note("click"); }
  void onPointerEnter(const Pointer&) override { note("enter"); }
  void onPointerExit(const Pointer&) override { note("exit"); }
  void onPointerDown(const Pointer&) override { note("down"); }
  void onPointerUp(const Pointer&) override { note("up"); }
};
const Class Listener::description = Class::of<Listener>("PointerListener");

struct DragListener : Listener {
  static const Class description;
  void onBeginDrag(const Pointer&) override { note("begin drag"); }
  // Notes how far the finger went since its last move, not since it was pressed.
  void onDrag(const Pointer& pointer) override { note(fmt::format("drag {}", pointer.delta.x)); }
  void onEndDrag(const Pointer&) override { note("end drag"); }
};
const Class DragListener::description = Class::of<DragListener, Listener>("DragListener");

struct PointersTest : CanvasTest {};

TEST_F(PointersTest, AFingerSlidesFromOneWidgetOntoTheNext) {
  place("A", canvas, {-100, 0}, {100, 100}).add<Listener>();
  place("B", canvas, {100, 0}, {100, 100}).add<Listener>();
  press({-100, 0});
  EXPECT_THAT(Journal::take(), ElementsAre("enter A", "down A"));
  // The finger still belongs to A, where it was pressed: B is entered but gets no "down", and the
  // "up" below goes to A.
  drag({100, 0});
  EXPECT_THAT(Journal::take(), ElementsAre("exit A", "enter B"));
  release({100, 0});
  EXPECT_THAT(Journal::take(), ElementsAre("up A", "exit B")) << "released on another widget: no click";

  tap({100, 0});
  EXPECT_THAT(Journal::take(), ElementsAre("enter B", "down B", "up B", "click B", "exit B"));
}

TEST_F(PointersTest, ADragCancelsTheClickAndStaysWithItsWidget) {
  place("A", canvas, {0, 0}, {100, 100}).add<DragListener>();
  press({0, 0});
  // Too short a way to count as a drag, so nothing is noted yet.
  drag({4, 0});
  EXPECT_THAT(Journal::take(), ElementsAre("enter A", "down A")) << "a finger is never quite still";
  // The first drag tells only the way since the last move, 30 - 4 = 26, and the next one 400 - 30
  // = 370. At 400 the finger has long left A, which ends at 50, but the drag stays with A.
  drag({30, 0});
  drag({400, 0});
  release({400, 0});
  EXPECT_THAT(Journal::take(),
              ElementsAre("begin drag A", "drag 26 A", "exit A", "drag 370 A", "up A", "end drag A"));
}

TEST_F(PointersTest, AnEventWithoutAHandlerGoesToTheNearestAncestorThatHasOne) {
  Object& panel = place("panel", canvas, {0, 0}, {300, 300});
  panel.add<DragListener>();
  Object& widget = place("widget", panel, {0, 0}, {100, 100});
  widget.add<Listener>();
  // The label has no listener, so its events go to the widget. The widget handles no drags, so
  // these go on to the panel.
  place("label", widget, {0, 0}, {50, 50});
  press({0, 0});
  drag({40, 0});
  release({40, 0});
  // When the panel takes over the drag, the widget gets its "up" first and no click. It is left
  // only at the release, as 40 still lies within its edge at 50.
  EXPECT_THAT(Journal::take(), ElementsAre("enter widget", "down widget", "up widget", "begin drag panel",
                                           "drag 40 panel", "end drag panel", "exit widget"));
}

TEST_F(PointersTest, AListMovesWhenTheDragStartsOnOneOfItsButtons) {
  Object& window = place("window", canvas, {0, 0}, {200, 200});
  auto& scroll = window.add<ScrollView>();
  Object& content = place("content", window, {0, -100}, {200, 400});
  int clicks = 0;
  // In the canvas the button lies at -100 + 150 = 50, where the finger goes down.
  auto& button = place("button", content, {0, 150}, {200, 80}).add<Button>();
  button.clicked.add(canvas, [&] { ++clicks; });

  tap({0, 50});
  EXPECT_EQ(clicks, 1);
  press({0, 50});
  drag({0, 90});
  release({0, 90});
  EXPECT_EQ(clicks, 1);
  // The finger moved up by 40, so the content goes from -100 to about -60. The tolerance leaves
  // room for the way until the drag starts.
  EXPECT_NEAR(scroll.contentPosition().y, -60, 20);
}

TEST_F(PointersTest, SeveralFingersOnOneWidgetClickItOnce) {
  place("A", canvas, {0, 0}, {100, 100}).add<Listener>();
  // Counting empties the journal, so the second call does not find the first click again.
  auto clicks = [] { return std::ranges::count(Journal::take(), "click A"); };
  touch(Touch::Phase::Began, {-20, 0}, 0);
  touch(Touch::Phase::Began, {20, 0}, 1);
  touch(Touch::Phase::Ended, {-20, 0}, 0);
  touch(Touch::Phase::Ended, {20, 0}, 1);
  EXPECT_EQ(clicks(), 1);
  tap({0, 0});
  EXPECT_EQ(clicks(), 1);
}

TEST_F(PointersTest, AWidgetThatIsNotInteractableIsNotClicked) {
  Object& object = place("A", canvas, {0, 0}, {100, 100});
  object.add<Listener>();
  auto& button = object.add<Button>();
  button.clicked.add(canvas, [] { Journal::note("clicked"); });
  Pointers::select(&object);
  // Tries three ways to click: a tap, the confirm key on the selected object, and a direct call.
  auto tryAll = [&] {
    Journal::take();
    tap({0, 0});
    // Selected once more, so the key reaches the object whatever the tap did to the selection.
    Pointers::select(&object);
    Input::feedKey(kConfirm, true);
    step();
    Input::feedKey(kConfirm, false);
    step();
    button.click();
    std::vector<std::string> clicks = Journal::take();
    // The prefix keeps both the listener's "click A" and the button's "clicked".
    std::erase_if(clicks, [](const std::string& line) { return !line.starts_with("click"); });
    return clicks;
  };
  // The tap and the key give two lines each. The direct call gives only the button's own, as it
  // passes by the listener.
  EXPECT_THAT(tryAll(), ElementsAre("click A", "clicked", "click A", "clicked", "clicked"));
  button.setInteractable(false);
  EXPECT_THAT(tryAll(), IsEmpty());
}

TEST_F(PointersTest, NobodyBuysWhatHasJustComeUnderHisFinger) {
  auto& button = place("A", canvas, {0, 0}, {100, 100}).add<Button>();
  int bought = 0;
  button.clicked.add(canvas, [&] { ++bought; });
  // Six taps with pauses of 0.15 seconds. Returns how many bought something and starts again from
  // 0.
  auto tapQuickly = [&] {
    for (int i = 0; i < 6; ++i) tap({0, 0}), stepFor(0.15f);
    return std::exchange(bought, 0);
  };
  EXPECT_EQ(tapQuickly(), 6) << "it costs nothing";
  const std::pair<const char*, std::function<void()>> changes[] = {
      {"it has a price now", [&] { button.setOffer("level"); }},
      {"it sells something else", [&] { button.setOffer("evolution"); }},
      {"it has come back", [&] { button.object().setActive(false), button.object().setActive(true); }},
      {"a panel has covered it", Button::panelsChanged},
  };
  for (const auto& [name, change] : changes) {
    change();
    // The six taps last at least 0.9 seconds, yet none is heard: whoever tapped on through the
    // change must first pause. The 0.4 seconds below are such a pause.
    EXPECT_EQ(tapQuickly(), 0) << name;
    stepFor(0.4f);
    EXPECT_EQ(tapQuickly(), 6) << name << ", and he goes on with the same";
  }
  stepFor(0.4f);
  button.setOffer("level");
  stepFor(0.1f);
  // After a pause before the change, only a short time from the change itself is blocked: the
  // first two of the six taps are lost.
  EXPECT_EQ(tapQuickly(), 4) << "he has come from elsewhere, and need not pause";
  press({0, 0});
  // The offer changes under the resting finger. Even a second later the release buys nothing,
  // because the press was meant for the old offer.
  button.setOffer("evolution");
  stepFor(1);
  release({0, 0});
  EXPECT_EQ(bought, 0) << "he had pressed before";
}

// A panel comes over a fight, in which one thumb holds an arrow and the other one strikes.
TEST_F(PointersTest, AThumbThatStillLiesThereKeepsTheOtherOneFromNoButton) {
  for (auto [name, x] : {std::pair("strike", 200), std::pair("leave", 0)})
    place(name, canvas, {x, 0}, {100, 100}).add<Button>().clicked.add(canvas, [name = name] {
      Journal::note(name);
    });
  // Taps with finger 1, while finger 0 stays down at -200 until the end of the test.
  auto tap = [&](float x) {
    for (auto phase : {Touch::Phase::Began, Touch::Phase::Ended}) touch(phase, {x, 0}, 1), stepFor(0.1f);
  };
  touch(Touch::Phase::Began, {-200, 0}, 0);
  tap(200);
  Journal::take();
  Input::setMultiTouch(false);
  Button::playInterrupted();
  // These taps follow each other without a pause and go on where he was striking, so they are
  // ignored.
  for (int i = 0; i < 5; ++i) tap(200);
  EXPECT_THAT(Journal::take(), IsEmpty()) << "he strikes on";
  // Another button is heard at once, although the first thumb has not been lifted.
  tap(0);
  EXPECT_THAT(Journal::take(), ElementsAre("leave"));
}

TEST_F(PointersTest, WhatLiesInFrontBlocksWhatLiesBehind) {
  place("back", canvas, {0, 0}, {100, 100}).add<Listener>();
  Object& front = place("front", canvas, {0, 0}, {100, 100});
  Ref<Image> image = front.get<Image>();
  auto touched = [&] {
    // The middle of the screen, where both widgets lie.
    Ref<Object> object = Canvas::touched(Screen::pixels * 0.5f);
    return object ? object->name() : "nothing";
  };
  image->setAlpha(0);
  EXPECT_EQ(touched(), "front") << "also when it cannot be seen";
  image->isTouchable = false;
  EXPECT_EQ(touched(), "back");
  image->isTouchable = true;
  front.makeFirstSibling();
  EXPECT_EQ(touched(), "back") << "the order of the tree decides";
  // A higher order wins against the place among the siblings.
  front.add<SortingOrder>().setOrder(1);
  EXPECT_EQ(touched(), "front") << "unless one is lifted out of it";
  front.makeLastSibling();
  front.setLocalScale(Vec3(0));
  EXPECT_EQ(touched(), "back") << "a panel scaled to nothing is parked";
  front.setLocalScale(Vec3(1));
  front.setLocalPosition({9999, 0, 0});
  EXPECT_EQ(touched(), "back") << "and so is one far away";
}

TEST_F(PointersTest, AHigherCanvasLiesInFrontOfLaterOnes) {
  canvas.get<Canvas>()->setOrder(1);
  place("dialogue", canvas, {0, 0}, {100, 100});
  // A second canvas beside the first. At equal order the later one lies in front, as the last
  // check shows.
  Object& later = Object::create("the next scene's");
  later.add<Canvas>();
  place("menu", later, {0, 0}, {300, 300});
  auto touched = [] { return Canvas::touched(Screen::pixels * 0.5f)->name(); };
  EXPECT_EQ(touched(), "dialogue");
  later.get<Canvas>()->setOrder(1);
  EXPECT_EQ(touched(), "menu");
}

TEST_F(PointersTest, ACardIsTouchedWhereItIsSeen) {
  Object& panel = Object::create("panel", &canvas);
  // The depth of the panel must not shift or shrink the place where the card is touched.
  panel.setLocalPosition({0, 0, -5000});
  Object& card = place("card", panel, {0, 0}, {200, 200});
  auto isTouched = [](float x) { return bool(Canvas::touched(Screen::pixels * 0.5f + Vec2(x, 0))); };
  // Its edge is at 100 * cos 60° = 50, so 45 hits and 55 misses.
  card.setLocalEuler({0, 60, 0});  // half as wide
  EXPECT_TRUE(isTouched(45));
  EXPECT_FALSE(isTouched(55));
  // Seen from behind it is as wide as before and can still be touched.
  card.setLocalEuler({0, 180, 0});
  EXPECT_TRUE(isTouched(95));
}

TEST_F(PointersTest, AMaskHidesFromFingersWhatItHidesFromTheEye) {
  Object& window = Object::create("window", &canvas);
  // The window ends at 50. The widget reaches to 200, so a tap at 150 would hit it without the
  // mask.
  window.add<Mask>().rectangle().setOwnSize({100, 100});
  place("long", window, {0, 0}, {400, 50}).add<Listener>();
  tap({150, 0});
  EXPECT_THAT(Journal::take(), IsEmpty());
  tap({40, 0});
  EXPECT_FALSE(Journal::take().empty());
}

TEST_F(PointersTest, WhatIsUnseenGoesOnUntouched) {
  Object& group = Object::create("group", &canvas);
  place("button", group, {0, 0}, {50, 50}).add<Listener>();
  // Stands on the parent but works on the button below it, and only while it is enabled.
  auto& unseen = group.add<Unseen>();
  tap({0, 0});
  EXPECT_THAT(Journal::take(), IsEmpty());
  unseen.setEnabled(false);
  tap({0, 0});
  EXPECT_FALSE(Journal::take().empty());
}

}  // namespace
