/*
 * Feeds raw key and finger events to Input and checks what the game reads from it after each
 * frame. Fed events wait until step(), and one frame shows a key or a finger at most one change of
 * state, so the rest of a quick sequence moves on to later frames. The helpers turn the state of a
 * key and the list of touches into short texts, which makes a frame one comparison.
 */
#include "engine/input/Input.h"

#include "tests/support/EngineTest.h"

namespace {

using testing::ElementsAre;

std::string keyState(int key) {
  std::string state = Input::isHeld(key) ? "held" : "up";
  if (Input::wasPressed(key)) state += " pressed";
  if (Input::wasReleased(key)) state += " released";
  return state;
}

// "finger phase x" for each touch.
std::vector<std::string> touches() {
  static const char* phases[] = {"began", "moved", "held", "ended", "cancelled"};
  std::vector<std::string> found;
  for (const Touch& touch : Input::touches())
    found.push_back(fmt::format("{} {} {}", touch.finger, phases[int(touch.phase)], touch.position.x));
  return found;
}

struct InputTest : EngineTest {
  using Phase = Touch::Phase;
};

TEST_F(InputTest, KeyTappedBetweenTwoFramesIsHeldForOne) {
  Input::feedKey(kConfirm, true);
  Input::feedKey(kConfirm, false);
  Input::feedKey(kConfirm, true);
  // Feeding alone changes nothing; the first step() takes the first press, and release and second
  // press follow one frame apart.
  EXPECT_EQ(keyState(kConfirm), "up");
  for (const char* expected : {"held pressed", "up released", "held pressed", "held"}) {
    step();
    EXPECT_EQ(keyState(kConfirm), expected);
  }
}

TEST_F(InputTest, FingerGoesThroughItsPhases) {
  Input::feedTouch(0, Phase::Began, {10, 0});
  Input::feedTouch(0, Phase::Moved, {20, 0});
  // Moves are merged: the beginning has a frame for itself, and the next frame shows the last
  // place, 30, with 30 - 10 = 20 as the way since the frame before.
  Input::feedTouch(0, Phase::Moved, {30, 0});
  step();
  EXPECT_THAT(touches(), ElementsAre("0 began 10"));
  step();
  EXPECT_THAT(touches(), ElementsAre("0 moved 30"));
  EXPECT_EQ(Input::touches()[0].moved.x, 20);
  step();
  EXPECT_THAT(touches(), ElementsAre("0 held 30"));
  Input::feedTouch(0, Phase::Ended, {30, 0});
  // The same finger ends and begins within one frame, so the new beginning has to wait for the
  // next.
  Input::feedTouch(0, Phase::Began, {50, 0});
  step();
  EXPECT_THAT(touches(), ElementsAre("0 ended 30"));
  // An ended touch is still in the list for this frame, but no longer counts as a pointer that is
  // down.
  EXPECT_FALSE(Input::isPointerDown());
  step();
  EXPECT_THAT(touches(), ElementsAre("0 began 50"));
}

TEST_F(InputTest, WithoutMultiTouchANewFingerTakesOver) {
  Input::feedTouch(1, Phase::Began, {1, 0});
  Input::feedTouch(2, Phase::Began, {2, 0});
  step();
  EXPECT_THAT(touches(), ElementsAre("1 began 1", "2 began 2"));
  step();
  Input::setMultiTouch(false);
  // The new finger first cancels both others and begins a frame later.
  Input::feedTouch(3, Phase::Began, {3, 0});
  step();
  EXPECT_THAT(touches(), ElementsAre("1 cancelled 1", "2 cancelled 2"));
  // Fingers 1 and 2 were cancelled, so what they still send must not show up beside finger 3.
  Input::feedTouch(1, Phase::Moved, {9, 0});
  Input::feedTouch(2, Phase::Ended, {2, 0});
  step();
  EXPECT_THAT(touches(), ElementsAre("3 began 3"));
  // Three events of two fingers take three frames, since finger 0 may begin only after 3 has
  // ended.
  Input::feedTouch(3, Phase::Ended, {3, 0});
  Input::feedTouch(0, Phase::Began, {5, 0});
  Input::feedTouch(0, Phase::Ended, {5, 0});
  for (const char* expected : {"3 ended 3", "0 began 5", "0 ended 5"}) {
    step();
    EXPECT_THAT(touches(), ElementsAre(expected));
  }
}

}  // namespace
