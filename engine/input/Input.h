// Keys and fingers, as they are in the present frame. What a test or a play script feeds comes the same way
// as what the device reports.
#pragma once

#include <string>
#include <vector>

#include "engine/math/Math.h"

// The numbers under which the rules know the keys: the remote control's and the desktop's.
enum Key : int {
  kConfirm = 350,
  kSpace = 32,
  kJoystickButton = 330,
  kReturn = 10,
  kKeyUp = 273,
  kKeyDown = 274,
  kKeyRight = 275,
  kKeyLeft = 276,
  kBack = 27,
  kBackspace = 8,
  kKeyA = 97,  // for development, as left and right
  kKeyD = 100,
};

struct Touch {
  enum class Phase { Began, Moved, Held, Ended, Cancelled };
  int finger = 0;
  Phase phase = Phase::Held;
  Vec2 position{0};  // pixels from the lower left
  Vec2 moved{0};     // since the last frame
};

class Input {
 public:
  static bool isHeld(int key);
  static bool wasPressed(int key);   // in this frame
  static bool wasReleased(int key);  // in this frame

  static const std::vector<Touch>& touches();
  static void setMultiTouch(bool on);  // off: the first finger only
  static bool isPointerDown();         // a finger, or the mouse while its button is down
  static Vec2 pointerPosition();
  static const std::string& typedText();  // in this frame, by a keyboard
  // Asked for in every frame that somebody writes in: a phone shows its keyboard as long.
  static void askForText();
  static bool isAskedForText();  // in the last frame

  // Take effect with the next frame. A key or finger changes once a frame at most: what is pressed and
  // released between two frames is held for one.
  static void feedKey(int key, bool down);
  static void feedText(const std::string& text);
  static void feedTouch(int finger, Touch::Phase phase, Vec2 position);

  static void beginFrame();
  static void reset();
};
