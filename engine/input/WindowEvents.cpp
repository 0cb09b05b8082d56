/*
 * Passes SDL's events on to the game. `pump` drains the queue and `handle` sorts the events by
 * type: keys, text, fingers and the mouse go to `Input`, and changes of the window or the app go
 * to `Application`. Fingers and the mouse share the list `touching`, which gives them small
 * numbers. `open` has to come first, as `pump` does nothing until SDL's events are initialised.
 */
#include "engine/input/WindowEvents.h"

#include <SDL.h>

#include "engine/device/Application.h"
#include "engine/input/Input.h"
#include "engine/render/Graphics.h"
#include "engine/render/Screen.h"

namespace {

using Phase = Touch::Phase;

// Answers 0 for a key that the game does not use, and `handle` then feeds nothing. Several keys
// may share a number, such as Escape and the back button of a phone.
int keyOf(SDL_Keycode code) {
  static const std::map<SDL_Keycode, int> keys = {
      {SDLK_SPACE, kSpace},  {SDLK_RETURN, kReturn}, {SDLK_KP_ENTER, kReturn}, {SDLK_UP, kKeyUp},
      {SDLK_DOWN, kKeyDown}, {SDLK_LEFT, kKeyLeft},  {SDLK_RIGHT, kKeyRight},  {SDLK_ESCAPE, kBack},
      {SDLK_AC_BACK, kBack}, {SDLK_a, kKeyA},        {SDLK_d, kKeyD},          {SDLK_BACKSPACE, kBackspace},
  };
  auto found = keys.find(code);
  return found == keys.end() ? 0 : found->second;
}

// The device gives any numbers to fingers, while the game counts them from 0. The mouse counts as a finger.
constexpr SDL_FingerID kMouse = -1, kNobody = -2;
// The index is the number that the game sees, the entry is SDL's id. Entries are set to `kNobody`
// but not erased, since that would renumber the fingers behind them.
std::vector<SDL_FingerID> touching;

// Fingers 71 and 72 get 0 and 1. When 71 is lifted, place 0 becomes free and the next finger gets
// it, while 72 keeps 1. The list grows only if no place is free.
int numberOf(SDL_FingerID finger) {
  auto found = std::find(touching.begin(), touching.end(), finger);
  if (found == touching.end()) found = std::find(touching.begin(), touching.end(), kNobody);
  if (found == touching.end()) found = touching.insert(found, finger);
  *found = finger;
  return static_cast<int>(found - touching.begin());
}

// `x` and `y` are shares of the window, from its upper left corner.
void touch(SDL_FingerID finger, Phase phase, float x, float y) {
  int number = numberOf(finger);
  // SDL counts y downwards and `Touch` upwards, so a share of 0.25 becomes 0.75 of the height.
  Input::feedTouch(number, phase, Vec2(x, 1 - y) * Screen::pixels);
  // Freed after the report, which still needs the number. If a new finger gets it before the next
  // frame, `Input` lets that touch wait until the old one is gone.
  if (phase == Phase::Ended) touching[number] = kNobody;
}

void mouse(Uint32 windowId, Phase phase, int x, int y) {
  // Starting at 1 keeps the division below valid if SDL does not know the window and sets no size.
  int width = 1, height = 1;
  SDL_GetWindowSize(SDL_GetWindowFromID(windowId), &width, &height);
  touch(kMouse, phase, static_cast<float>(x) / width, static_cast<float>(y) / height);
}

void joystickButton(const SDL_JoyButtonEvent& event) {
  if (event.button != 0) return;
  bool isDown = event.state == SDL_PRESSED;
  Input::feedKey(kJoystickButton, isDown);
  // The first button of each joystick feeds `kJoystickButton`, but only that of player 0 confirms
  // as well.
  if (SDL_JoystickGetPlayerIndex(SDL_JoystickFromInstanceID(event.which)) == 0)
    Input::feedKey(kConfirm, isDown);
}

// Its button has come up already, but by then it was nobody's, and so the first player's key was still held.
void joystickRemoved(SDL_JoystickID joystick) {
  // Asks whether there still is a first player, so that removing another joystick does not release
  // the key. If the key is not held, `Input` ignores this.
  if (!SDL_JoystickFromPlayerIndex(0)) Input::feedKey(kConfirm, false);
  SDL_JoystickClose(SDL_JoystickFromInstanceID(joystick));
}

void windowChanged(const SDL_WindowEvent& event) {
  if (event.event == SDL_WINDOWEVENT_MINIMIZED) Application::pause();
  if (event.event == SDL_WINDOWEVENT_RESTORED) Application::resume();
}

void handle(const SDL_Event& event) {
  switch (event.type) {
    case SDL_KEYDOWN:
    case SDL_KEYUP:
      if (event.type == SDL_KEYDOWN && event.key.keysym.sym == SDLK_BACKSPACE)
        Input::feedText("\b");  // between the letters, and again while it is held
      // SDL repeats the down event while a key is held, which `Input` ignores for a held key.
      if (int key = keyOf(event.key.keysym.sym)) Input::feedKey(key, event.type == SDL_KEYDOWN);
      break;
    case SDL_TEXTINPUT:
      return Input::feedText(event.text.text);
    case SDL_MOUSEBUTTONDOWN:
    case SDL_MOUSEBUTTONUP:
      // SDL also makes mouse events out of touches. Without the test for `SDL_TOUCH_MOUSEID` such
      // a finger would count twice.
      if (event.button.which != SDL_TOUCH_MOUSEID && event.button.button == SDL_BUTTON_LEFT)
        mouse(event.button.windowID, event.type == SDL_MOUSEBUTTONDOWN ? Phase::Began : Phase::Ended,
              event.button.x, event.button.y);
      break;
    case SDL_MOUSEMOTION:
      // A mouse that moves without its left button is no finger; reporting it would take up a
      // place in `touching`.
      if (event.motion.which != SDL_TOUCH_MOUSEID && event.motion.state & SDL_BUTTON_LMASK)
        mouse(event.motion.windowID, Phase::Moved, event.motion.x, event.motion.y);
      break;
    case SDL_FINGERDOWN:
      return touch(event.tfinger.fingerId, Phase::Began, event.tfinger.x, event.tfinger.y);
    case SDL_FINGERMOTION:
      return touch(event.tfinger.fingerId, Phase::Moved, event.tfinger.x, event.tfinger.y);
    case SDL_FINGERUP:
      return touch(event.tfinger.fingerId, Phase::Ended, event.tfinger.x, event.tfinger.y);
    case SDL_JOYDEVICEADDED:
      // Here `which` is the index of the device, while the events for removal and buttons carry
      // the instance id. SDL reports buttons only for joysticks that are open.
      SDL_JoystickOpen(event.jdevice.which);
      break;
    case SDL_JOYDEVICEREMOVED:
      return joystickRemoved(event.jdevice.which);
    case SDL_JOYBUTTONDOWN:
    case SDL_JOYBUTTONUP:
      return joystickButton(event.jbutton);
    case SDL_WINDOWEVENT:
      return windowChanged(event.window);
    case SDL_RENDER_DEVICE_RESET:
      // After this event SDL's textures are lost and have to be made again.
      return Graphics::renew();
    case SDL_APP_WILLENTERBACKGROUND:
      return Application::pause();
    case SDL_APP_DIDENTERFOREGROUND:
      return Application::resume();
    case SDL_QUIT:
      return Application::quit();
  }
}

}  // namespace

void WindowEvents::open() {
  SDL_InitSubSystem(SDL_INIT_EVENTS | SDL_INIT_JOYSTICK);
}

void WindowEvents::pump() {
  if (!SDL_WasInit(SDL_INIT_EVENTS)) return;
  // Compares the wish with SDL's state, so that input is started or stopped only when the two
  // differ and not in every frame.
  if (SDL_WasInit(SDL_INIT_VIDEO) && Input::isAskedForText() != bool(SDL_IsTextInputActive()))
    Input::isAskedForText() ? SDL_StartTextInput() : SDL_StopTextInput();
  for (SDL_Event event; SDL_PollEvent(&event);) handle(event);
}
