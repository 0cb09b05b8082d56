/*
 * Turns touches and confirm keys into calls of component hooks. step() passes each touch to the
 * Finger with its number, which finds the object under it, and sends enter, press, drag and
 * release events to the nearest handlers. Clicks of fingers and of the remote control both end in
 * Pointers::click(), which decides whether the widget accepts them. The fingers, the selection and
 * the focus are kept between frames until reset().
 */
#include "engine/ui/Pointers.h"

#include "engine/base/Guard.h"
#include "engine/input/Input.h"
#include "engine/render/Screen.h"
#include "engine/scene/Class.h"
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Control.h"
#include "engine/ui/EventTrigger.h"
#include "engine/ui/ScrollView.h"

namespace {

struct Event {
  Hook hook;
  void (Component::*call)(const Pointer&);
  const char* name;
};
constexpr Event kClick{Hook::Click, &Component::onClick, "a click"};
constexpr Event kEnter{Hook::PointerEnter, &Component::onPointerEnter, "a finger's coming"};
constexpr Event kExit{Hook::PointerExit, &Component::onPointerExit, "a finger's leaving"};
constexpr Event kDown{Hook::PointerDown, &Component::onPointerDown, "a press"};
constexpr Event kUp{Hook::PointerUp, &Component::onPointerUp, "a release"};
constexpr Event kSelect{Hook::Select, &Component::onSelect, "selection"};
constexpr Event kUpdateSelected{Hook::UpdateSelected, &Component::onUpdateSelected, "a selected frame"};
constexpr Event kBeginDrag{Hook::BeginDrag, &Component::onBeginDrag, "the begin of a drag"};
constexpr Event kDrag{Hook::Drag, &Component::onDrag, "a drag"};
constexpr Event kEndDrag{Hook::EndDrag, &Component::onEndDrag, "the end of a drag"};

constexpr float kDragBegins = 10;  // canvas units; a finger that only taps moves a little, too

bool handles(const Component& component, const Event& event) {
  // Only running components that have the hook count, so a press passes through all others to the
  // objects above.
  if (!component.isRunning() || !component.type().hooks().has(event.hook)) return false;
  auto trigger = dynamic_cast<const EventTrigger*>(&component);
  // An EventTrigger is asked as well, since its type alone does not tell which events it wants.
  return !trigger || trigger->hears(event.hook);
}

// The nearest object that handles one of the events: `start` itself or one above it.
Ref<Object> handlerOf(const Ref<Object>& start, std::initializer_list<Event> events) {
  for (Object* object = start.get(); object; object = object->parent()) {
    bool found = false;
    object->eachComponent([&](Component& component) {
      for (const Event& event : events) found = found || handles(component, event);
    });
    if (found) return object;
  }
  return {};
}

void send(const Ref<Object>& target, const Event& event, const Pointer& pointer) {
  if (!target) return;
  target->eachComponent([&](Component& component) {
    if (handles(component, event)) guarded(event.name, &component, [&] { (component.*event.call)(pointer); });
  });
}

bool isInteractable(const Object& widget) {
  Ref<Control> control = widget.get<Control>();
  return !control || control->isInteractable();
}

Ref<Object> selection;
bool isByRemote = false;  // the remote control has selected it, not a finger
Ref<Object> focus;        // the last widget that the remote control has selected

void choose(Object* widget, bool byRemote) {
  // This is set even if the selection stays the same: a finger that touches the widget chosen by
  // the remote control takes the confirm key away from it.
  isByRemote = byRemote;
  if (selection.get() == widget) return;
  selection = widget;
  send(selection, kSelect, {.finger = Pointer::kRemote});
}

// A finger on the screen, with the widgets that it presses and drags.
class Finger {
 public:
  void press(const Touch& touch) {
    // This comes first, since it finds the object under the finger, which is then kept as the
    // pressed one.
    follow(touch);
    m_pointer.pressedAt = touch.position;
    m_pointer.began = PressSeries::taps.follow(pressedAt());
    m_pointer.playBegan = PressSeries::play.follow(pressedAt());
    m_pointer.pressed = m_pointer.over;
    // If a scroll view answers here, it gets the press instead of the touched widget, and this
    // finger cannot click any more.
    Ref<Object> caught = m_pointer.pressed ? ScrollView::movingAround(*m_pointer.pressed) : nullptr;
    m_mayClick = !caught;
    m_pressed = caught ? caught : handlerOf(m_pointer.pressed, {kDown, kUp, kClick});
    choose(m_pressed.get(), false);
    send(m_pressed, kDown, m_pointer);
  }

  void move(const Touch& touch) {
    follow(touch);
    // Renewed in every frame of the touch, so that the pause counts from the release. It uses the
    // place of the press, so a finger that wanders stays in its series.
    PressSeries::play.follow(pressedAt());
    // Measured in canvas units: with 0.5 units per pixel the finger has to move 20 pixels.
    if (!m_isDragging && distanceFrom(touch.position) >= kDragBegins) beginDrag();
    if (m_isDragging && touch.moved != Vec2(0)) send(m_dragged, kDrag, m_pointer);
  }

  void release(bool isCancelled);
  void clickNothing() { m_mayClick = false; }

 private:
  void follow(const Touch& touch) {
    m_pointer.finger = touch.finger;
    m_pointer.position = touch.position;
    m_pointer.delta = touch.moved;
    m_pointer.over = Canvas::touched(touch.position);
    enter(handlerOf(m_pointer.over, {kEnter, kExit}));
  }

  void enter(const Ref<Object>& widget) {
    if (widget == m_entered) return;
    // m_entered is replaced before the hooks run, so they are not sent twice for the same widget.
    send(std::exchange(m_entered, widget), kExit, m_pointer);
    send(widget, kEnter, m_pointer);
  }

  Vec2 pressedAt() const { return m_pointer.pressedAt * Screen::unitsPerPixel(); }  // canvas units

  float distanceFrom(Vec2 position) const {
    return glm::distance(position * Screen::unitsPerPixel(), pressedAt());
  }

  void beginDrag() {
    m_dragged = handlerOf(m_pointer.pressed, {kDrag, kBeginDrag, kEndDrag});
    // Without a handler the finger is not dragging and may still click; the search is repeated
    // with its next move.
    if (!m_dragged) return;
    m_isDragging = true;
    m_mayClick = false;
    // A button in a list is released when the list begins to move.
    if (m_pressed != m_dragged) send(std::exchange(m_pressed, {}), kUp, m_pointer);
    send(m_dragged, kBeginDrag, m_pointer);
  }

  Pointer m_pointer;
  Ref<Object> m_entered, m_pressed, m_dragged;
  bool m_mayClick = false, m_isDragging = false;
};

std::map<int, Finger, std::less<>, Recycling<std::pair<const int, Finger>>> fingers;

void Finger::release(bool isCancelled) {
  // If a drag has already released the widget, m_pressed is empty and nothing is sent.
  send(m_pressed, kUp, m_pointer);
  Ref<Object> clicked = handlerOf(m_pointer.pressed, {kClick});
  // The finger may wander between parts of one widget: what counts is that the pressed object and
  // the one under it now lead to the same click handler.
  if (m_mayClick && !isCancelled && clicked && clicked == handlerOf(m_pointer.over, {kClick})) {
    // Several fingers on one widget click it only once.
    for (auto& [number, other] : fingers)
      if (handlerOf(other.m_pointer.pressed, {kClick}) == clicked) other.m_mayClick = false;
    Pointers::click(*clicked, m_pointer);
  }
  if (m_isDragging) send(m_dragged, kEndDrag, m_pointer);
  enter({});
}

void follow(const Touch& touch) {
  using Phase = Touch::Phase;
  if (touch.phase == Phase::Began) {
    // A number can be used again, so nothing of the earlier finger may remain. The new Pointer
    // also takes the present time as that of the press.
    fingers[touch.finger] = {};
    fingers[touch.finger].press(touch);
    return;
  }
  auto found = fingers.find(touch.finger);
  // A finger that is not known, such as one still down after reset(), is ignored until it touches
  // the screen anew.
  if (found == fingers.end()) return;
  found->second.move(touch);
  if (touch.phase != Phase::Ended && touch.phase != Phase::Cancelled) return;
  // move() has just run for this last touch too, so the copy knows where the finger left.
  Finger finger = found->second;
  fingers.erase(found);  // before the release, since a click may end the scene
  finger.release(touch.phase == Phase::Cancelled);
}

constexpr int kConfirmKeys[] = {kConfirm, kSpace, kJoystickButton, kReturn};

}  // namespace

// Some panels select the same widget again in every frame. Only a new one is scrolled into sight, or a finger could
// never move the list away from it.
void Pointers::select(Object* widget) {
  if (widget && focus != Ref<Object>(widget)) ScrollView::reveal(*widget);
  // A finger changes the selection but not the focus. A panel that selects the same widget again
  // after a touch therefore does not scroll the list back.
  focus = widget;
  choose(widget, true);
}

Object* Pointers::selected() {
  return selection.get();
}

bool Pointers::click(Object& widget, const Pointer& pointer) {
  // The given widget may be a small part, such as a label; the handler above it is then checked
  // and clicked.
  Ref<Object> clicked = handlerOf(widget, {kClick});
  if (!clicked || !clicked->isActive() || !isInteractable(*clicked)) return false;
  // A button can refuse a press by its times, which is why the whole Pointer is passed on.
  if (Ref<Button> button = clicked->get<Button>(); button && !button->isMeant(pointer)) return false;
  send(clicked, kClick, pointer);
  return true;
}

void Pointers::clickNothing() {
  for (auto& [number, finger] : fingers) finger.clickNothing();
}

void Pointers::step() {
  static std::vector<Touch> touches;  // a copy, since widgets may change the list
  touches = Input::touches();
  for (const Touch& touch : touches) guarded("a finger's way", nullptr, [&] { follow(touch); });
  // A key joins `taps` only when it goes down, but `play` for as long as it is held. Both come
  // before the events below, because a new Pointer reads the beginnings of the series.
  if (std::ranges::any_of(kConfirmKeys, Input::wasPressed)) PressSeries::taps.follow(PressSeries::kKey);
  if (std::ranges::any_of(kConfirmKeys, Input::isHeld)) PressSeries::play.follow(PressSeries::kKey);
  if (!selection) return;
  send(selection, kUpdateSelected, {.finger = Pointer::kRemote});
  // The selection is checked again, since the hooks called just before may have cleared it.
  if (isByRemote && std::ranges::any_of(kConfirmKeys, Input::wasPressed) && selection) click(*selection);
}

void Pointers::reset() {
  fingers.clear();
  selection = focus = {};
}
