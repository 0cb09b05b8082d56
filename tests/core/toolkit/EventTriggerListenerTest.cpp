/*
 * Checks a listener that code attaches to a widget to receive its pointer events. Get adds it on
 * first use and returns the same one afterwards. While it is there, the widget's own layout
 * bindings stay silent, and an event for which the listener has no handler passes on to the
 * parent.
 */
#include "core/toolkit/EventTriggerListener.h"

#include "tests/support/CanvasTest.h"

namespace {

using testing::ElementsAre;

struct EventTriggerListenerTest : CanvasTest {};

TEST_F(EventTriggerListenerTest, PointerEventsReachWhoeverAsked) {
  Ref<EventTriggerListener> listener = EventTriggerListener::Get(canvas);
  EXPECT_EQ(EventTriggerListener::Get(canvas), listener);
  EXPECT_FALSE(EventTriggerListener::Get(nullptr));
  EXPECT_THAT(logged(), ElementsAre("EventTriggerListener_go_is_NULL"));

  listener->onClick = {canvas, [](Ref<Object> widget) { Journal::note("click " + widget->name()); }};
  listener->onUp = {
      canvas, [](const Pointer& pointer) { Journal::note("up " + std::to_string(pointer.finger)); }};
  // In the listener onClick names the handler, so the event function is called through the base
  // class.
  Component& component = *listener;
  component.onClick({});
  component.onPointerUp({.finger = 2});
  // No onDown handler is set, and so nothing is noted.
  component.onPointerDown({});
  EXPECT_THAT(Journal::take(), ElementsAre("click Canvas", "up 2"));
}

TEST_F(EventTriggerListenerTest, TakesThePlaceOfTheLayoutsBindingsAndLetsTheRestThrough) {
  Object& card = place("card", canvas, {0, 0}, {300, 300});
  // The generic parameters let one lambda serve events with different arguments.
  auto note = [](const char* what) { return [what](auto&&...) { Journal::note(what); }; };
  card.add<EventTrigger>().clicked.add(card, note("card"));
  Object& icon = place("icon", card, {0, 0}, {100, 100});
  auto& bound = icon.add<EventTrigger>();
  bound.pressed.add(icon, note("pressed by the layout"));
  bound.clicked.add(icon, note("clicked by the layout"));
  EventTriggerListener::Get(icon)->onDown = {icon, note("pressed")};
  // The icon takes the press; the click has no handler there and reaches the card.
  tap({0, 0});
  EXPECT_THAT(Journal::take(), ElementsAre("pressed", "card"));
}

}  // namespace
