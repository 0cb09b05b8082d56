// The keys and fingers of the present frame. The device reports them by the same functions as tests and play
// scripts.
#pragma once

#include <string>
#include <vector>

#include "engine/math/Math.h"

// The numbers of the keys on a remote control and on a desktop's keyboard.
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
  kKeyA = 97,  // A and D do the same as left and right, for development
  kKeyD = 100,
};

struct Touch {
  enum class Phase { Began, Moved, Held, Ended, Cancelled };
  int finger = 0;
  Phase phase = Phase::Held;
  Vec2 position{0};  // pixels from the lower left corner of the screen
  Vec2 moved{0};     // pixels since the last frame
};

class Input {
 public:
  static bool isHeld(int key);
  static bool wasPressed(int key);   // true only in the frame in which the key goes down
  static bool wasReleased(int key);  // true only in the frame in which the key comes up

  static const std::vector<Touch>& touches();
  static void setMultiTouch(bool on);  // if it is off, a new finger takes over from those that lie there
  static bool isPointerDown();         // whether a finger or the mouse button is down
  static Vec2 pointerPosition();
  // What the keyboard has written in this frame. A \b among the letters deletes the one before it.
  static const std::string& typedText();
  // A text field calls this in every frame in which the player can write. A phone shows its keyboard during this
  // time.
  static void askForText();
  static bool isAskedForText();  // whether it was called in the last frame

  // What is fed here counts from the next frame on. A key or finger changes only once in a frame. So a key that is
  // pressed and released between two frames is down for one frame.
  static void feedKey(int key, bool down);
  static void feedText(const std::string& text);
  static void feedTouch(int finger, Touch::Phase phase, Vec2 position);

  static void beginFrame();
  static void reset();
};
