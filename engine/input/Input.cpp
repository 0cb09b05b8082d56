/*
 * Turns reports that arrive at any time into one steady state for each frame. The feed functions
 * append to waiting lists, and `beginFrame` applies what fits into the new frame and leaves the
 * rest for later ones. Between two calls of it the keys, touches and typed text stay the same for
 * all who ask. The state is shared by the whole program without a lock, so feeding and reading
 * belong on one thread.
 */
#include "engine/input/Input.h"

#include <set>

#include "engine/base/Recycled.h"

namespace {

struct KeyEvent {
  int key;
  bool isDown;
};
struct TouchEvent {
  int finger;
  Touch::Phase phase;
  Vec2 position;
};

std::set<int, std::less<>, Recycling<int>> held, pressed, released;
std::vector<Touch> fingers;
std::vector<KeyEvent> waitingKeys;
std::vector<TouchEvent> waitingTouches;
std::vector<int> late;  // fingers whose touch has to wait for the next frame, with all that follows it
bool isMultiTouch = true;
Vec2 pointer{0};
std::string typed, waitingText;
bool wantsText = false;   // a text field has asked in this frame
bool wantedText = false;  // a text field has asked in the last frame

bool isOver(const Touch& touch) {
  return touch.phase == Touch::Phase::Ended || touch.phase == Touch::Phase::Cancelled;
}

// Both functions answer false for an event that has to wait for the next frame.
bool apply(const KeyEvent& event) {
  // For down, up, down between two frames, the first down counts now, the up in the next frame and
  // the second down in the one after.
  if (pressed.contains(event.key) || released.contains(event.key)) return false;
  // A repeated down for a held key changes nothing, and neither does an up for a key that is not
  // held.
  if (event.isDown && held.insert(event.key).second) pressed.insert(event.key);
  if (!event.isDown && held.erase(event.key)) released.insert(event.key);
  return true;
}

bool begin(const TouchEvent& event) {
  if (!isMultiTouch && !fingers.empty()) {
    // A finger that began in this frame is spared, so that its start is seen. The new finger then
    // waits two frames: in the next one the old finger is cancelled, and in the one after it is
    // gone.
    for (Touch& touch : fingers)
      if (touch.phase != Touch::Phase::Began && !isOver(touch)) touch.phase = Touch::Phase::Cancelled;
    late.push_back(event.finger);
    return false;
  }
  fingers.push_back({.finger = event.finger, .phase = Touch::Phase::Began, .position = event.position});
  return true;
}

bool apply(const TouchEvent& event) {
  auto touch =
      std::find_if(fingers.begin(), fingers.end(), [&](auto& one) { return one.finger == event.finger; });
  // Without this, a move of a waiting finger would count as one of an unknown finger and be
  // dropped.
  if (std::ranges::find(late, event.finger) != late.end()) return false;
  // Moves and ends of unknown fingers are used up without effect, such as those of a finger that
  // was cancelled and removed.
  if (touch == fingers.end()) return event.phase != Touch::Phase::Began || begin(event);
  if (touch->phase == Touch::Phase::Began || isOver(*touch)) return false;
  if (event.phase == Touch::Phase::Began) return true;  // the finger is down already
  touch->phase = event.phase;
  // Several moves in a frame add up: from 10 to 14 to 20 gives 10.
  touch->moved += event.position - touch->position;
  touch->position = event.position;
  return true;
}

template <class Event>
void applyAll(std::vector<Event>& waiting) {
  // `apply` changes the state while it decides. Events that have to wait keep their order.
  std::erase_if(waiting, [](const Event& event) { return apply(event); });
}

}  // namespace

bool Input::isHeld(int key) {
  return held.contains(key);
}
bool Input::wasPressed(int key) {
  return pressed.contains(key);
}
bool Input::wasReleased(int key) {
  return released.contains(key);
}

const std::vector<Touch>& Input::touches() {
  return fingers;
}

void Input::setMultiTouch(bool on) {
  isMultiTouch = on;
}

bool Input::isPointerDown() {
  return !fingers.empty() && !isOver(fingers.front());
}
Vec2 Input::pointerPosition() {
  return pointer;
}

const std::string& Input::typedText() {
  return typed;
}

void Input::askForText() {
  wantsText = true;
}
bool Input::isAskedForText() {
  return wantedText;
}

void Input::feedText(const std::string& text) {
  waitingText += text;
}

void Input::feedKey(int key, bool down) {
  waitingKeys.push_back({key, down});
}

void Input::feedTouch(int finger, Touch::Phase phase, Vec2 position) {
  waitingTouches.push_back({finger, phase, position});
}

void Input::beginFrame() {
  // Has to come before the waiting keys, because `apply` puts off a key that is still in one of
  // these sets.
  pressed.clear();
  released.clear();
  applyAll(waitingKeys);
  typed = std::exchange(waitingText, {});
  wantedText = std::exchange(wantsText, false);

  // Fingers that are over were visible for one frame. They go before new touches are applied, or a
  // new touch with the same number would have to wait again.
  std::erase_if(fingers, isOver);
  for (Touch& touch : fingers) {
    touch.phase = Touch::Phase::Held;
    touch.moved = Vec2(0);
  }
  late.clear();
  applyAll(waitingTouches);
  // Without a finger the pointer stays where it was last.
  if (!fingers.empty()) pointer = fingers.front().position;
}

void Input::reset() {
  // `late` needs no clearing here, since `beginFrame` empties it before use.
  held.clear(), pressed.clear(), released.clear(), fingers.clear();
  waitingKeys.clear(), waitingTouches.clear();
  typed.clear(), waitingText.clear();
  wantsText = wantedText = false;
  isMultiTouch = true;
  pointer = Vec2(0);
}
