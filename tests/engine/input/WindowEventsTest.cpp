/*
 * Pushes SDL events into the real queue and checks what arrives in Input, Application and the
 * components after a frame. The fixture opens a window of 640 × 360 on SDL's dummy video driver,
 * and its helpers fill in the event structures. step() lets the engine take up the queue, so a
 * test pushes first, steps, and then reads. Some checks need two frames, because a touch that
 * ended is still listed for one.
 */
#include "engine/input/WindowEvents.h"

#include <SDL.h>

#include "engine/device/Application.h"
#include "engine/input/Input.h"
#include "tests/support/EngineTest.h"

namespace {

// Notes its calls in the Journal, so that a test can check both their order and their number.
struct Listener : Component {
  static const Class description;
  void onPaused() override { Journal::note("paused"); }
  void onResumed() override { Journal::note("resumed"); }
};
const Class Listener::description = Class::of<Listener>("WindowListener");

// Puts events into the queue in which the window system puts them.
struct WindowEventsTest : EngineTest {
  WindowEventsTest() {
    // The hint must come before the video subsystem starts, since the driver is chosen there.
    SDL_SetHint(SDL_HINT_VIDEODRIVER, "dummy");
    SDL_InitSubSystem(SDL_INIT_VIDEO);
    m_window = SDL_CreateWindow("", 0, 0, 640, 360, 0);
    step();
  }
  ~WindowEventsTest() override {
    // The window belongs to the fixture and has to go before the subsystem that made it.
    SDL_DestroyWindow(m_window);
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
  }

  static void key(SDL_Keycode code, Uint32 type = SDL_KEYDOWN) {
    SDL_Event event{.type = type};
    event.key.keysym.sym = code;
    SDL_PushEvent(&event);
  }
  void mouse(Uint32 type, int x, int y) {
    SDL_Event event{.type = type};
    // SDL_Event is a union, so motion and button events must fill different members. A motion
    // names the held buttons as a mask, a button event names the one button that changed.
    if (type == SDL_MOUSEMOTION) {
      event.motion = {
          .type = type, .windowID = SDL_GetWindowID(m_window), .state = SDL_BUTTON_LMASK, .x = x, .y = y};
    } else {
      event.button = {
          .type = type, .windowID = SDL_GetWindowID(m_window), .button = SDL_BUTTON_LEFT, .x = x, .y = y};
    }
    SDL_PushEvent(&event);
  }
  // x and y are shares of the window from 0 to 1, counted from its upper left, not pixels.
  static void finger(Uint32 type, SDL_FingerID id, float x, float y) {
    SDL_Event event{.type = type};
    event.tfinger = {.type = type, .fingerId = id, .x = x, .y = y};
    SDL_PushEvent(&event);
  }

  static void window(Uint8 what) {
    SDL_Event event{.type = SDL_WINDOWEVENT};
    event.window.event = what;
    SDL_PushEvent(&event);
  }

 private:
  SDL_Window* m_window;
};

TEST_F(WindowEventsTest, KeysArriveUnderTheGamesNumbers) {
  key(SDLK_ESCAPE);
  key(SDLK_RETURN);
  key(SDLK_F5);
  step();
  EXPECT_TRUE(Input::wasPressed(kBack));
  EXPECT_TRUE(Input::isHeld(kReturn));
  key(SDLK_RETURN, SDL_KEYUP);
  step();
  EXPECT_TRUE(Input::wasReleased(kReturn));
}

TEST_F(WindowEventsTest, DeletionsStandBetweenTheLetters) {
  SDL_Event letter{.text = {.type = SDL_TEXTINPUT, .text = "x"}};
  // A key that is held down sends further SDL_KEYDOWN events with repeat set. They count for
  // deletion too, hence two \b before the x.
  SDL_Event held{.key = {.type = SDL_KEYDOWN, .repeat = 1, .keysym = {.sym = SDLK_BACKSPACE}}};
  key(SDLK_BACKSPACE);
  SDL_PushEvent(&held);
  SDL_PushEvent(&letter);
  step();
  EXPECT_EQ(Input::typedText(), "\b\bx");
}

TEST_F(WindowEventsTest, MouseIsAFingerWhileItsButtonIsDown) {
  mouse(SDL_MOUSEBUTTONDOWN, 160, 90);
  step();
  ASSERT_EQ(Input::touches().size(), 1u);
  // The expected place is twice that in the window, and y is turned over: 160 * 2 = 320 and 720 -
  // 90 * 2 = 540.
  EXPECT_EQ(Input::touches()[0].position, Vec2(320, 540)) << "pixels of the picture, from its lower left";
  mouse(SDL_MOUSEMOTION, 320, 90);
  step();
  EXPECT_EQ(Input::pointerPosition(), Vec2(640, 540));
  mouse(SDL_MOUSEBUTTONUP, 320, 90);
  // The first frame shows the touch as ended, the second has removed it.
  step(2);
  EXPECT_TRUE(Input::touches().empty());
}

TEST_F(WindowEventsTest, FingersAreCountedFromZeroAndTheirNumbersUsedAgain) {
  finger(SDL_FINGERDOWN, 7001, 0.5f, 0.5f);
  finger(SDL_FINGERDOWN, 7002, 0.25f, 0.75f);
  step();
  ASSERT_EQ(Input::touches().size(), 2u);
  EXPECT_EQ(Input::touches()[1].finger, 1);
  // 0.25 * 1280 = 320, and (1 - 0.75) * 720 = 180.
  EXPECT_EQ(Input::touches()[1].position, Vec2(320, 180));
  finger(SDL_FINGERUP, 7001, 0.5f, 0.5f);
  // Number 0 becomes free only when the ended touch has left the list, which takes the second
  // frame.
  step(2);
  finger(SDL_FINGERDOWN, 7003, 0.5f, 0.5f);
  step();
  ASSERT_EQ(Input::touches().size(), 2u);
  // The list is in the order of arrival, not of numbers: finger 1 is still first, and the new one
  // stands behind it with the number 0.
  EXPECT_EQ(Input::touches()[1].finger, 0);
}

TEST_F(WindowEventsTest, AGamepadThatIsPulledOutLetsGoOfItsButtonOnly) {
  // The dummy window may have no focus, and without this hint SDL drops joystick events then.
  SDL_SetHint(SDL_HINT_JOYSTICK_ALLOW_BACKGROUND_EVENTS, "1");
  WindowEvents::open();
  int pad = SDL_JoystickAttachVirtual(SDL_JOYSTICK_TYPE_GAMECONTROLLER, 0, 1, 0);
  int other = SDL_JoystickAttachVirtual(SDL_JOYSTICK_TYPE_GAMECONTROLLER, 0, 1, 0);
  // Device indices can shift when a device goes, while the instance id stays the same; it also
  // finds the joystick after the frame that opens it.
  SDL_JoystickID id = SDL_JoystickGetDeviceInstanceID(pad);
  step();
  SDL_JoystickSetVirtualButton(SDL_JoystickFromInstanceID(id), 0, SDL_PRESSED);
  step(2);
  // The button is held on the other gamepad, so losing this one must not release it.
  SDL_JoystickDetachVirtual(other);
  step(2);
  EXPECT_TRUE(Input::isHeld(kConfirm));
  SDL_JoystickDetachVirtual(pad);
  step(2);
  EXPECT_FALSE(Input::isHeld(kConfirm));
  EXPECT_FALSE(Input::isHeld(kJoystickButton));
  EXPECT_FALSE(SDL_JoystickFromInstanceID(id)) << "it is closed";
}

TEST_F(WindowEventsTest, ComponentsHearWhenTheGameIsOutOfSight) {
  Object::create("listener").add<Listener>();
  window(SDL_WINDOWEVENT_MINIMIZED);
  // A second minimizing while the game is already paused must not reach the components again: the
  // Journal has one "paused".
  window(SDL_WINDOWEVENT_MINIMIZED);
  step();
  EXPECT_TRUE(Application::isPaused());
  window(SDL_WINDOWEVENT_RESTORED);
  step();
  EXPECT_THAT(Journal::take(), testing::ElementsAre("paused", "resumed"));
}

}  // namespace
