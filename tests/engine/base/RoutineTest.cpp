/*
 * Checks coroutines that run on a component and wait for frames, times, fixed steps, conditions or
 * one another, and the calls by name that a component can put off. Walker's coroutines leave notes
 * in the journal, step moves the engine on by some frames, and Journal::take gives the notes in
 * the order in which they came. Taking also empties the journal, so notes that were not taken turn
 * up in the next comparison.
 */
#include "engine/base/Routine.h"

#include "engine/Engine.h"
#include "engine/base/Clock.h"
#include "tests/support/EngineTest.h"

namespace {

using testing::ElementsAre;

struct Walker : Component {
  static const Class description;

  Routine walk(std::string name, float pause) {
    Journal::note(name + " starts");
    co_await seconds(pause);
    Journal::note(name + " ends");
  }
  Routine waitFor(Routine other) {
    co_await other;
    Journal::note("released");
  }
  Routine hideItself() {
    co_await nextFrame();
    object().setActive(false);
    Journal::note("hidden");
    co_await nextFrame();
    Journal::note("never reached");
  }
  Routine atOnce() {
    Journal::note("at once");
    co_return;
  }
  Routine fail() {
    co_await nextFrame();
    throw std::runtime_error("broken");
  }
  Routine restart(int times) {
    // The successor starts before this routine reaches its own wait, so the starts nest as 2, 1,
    // 0. The innermost start returns first, and the slot must still hold that one in the end.
    if (times > 0) slot.start(*this, &Walker::restart, times - 1);
    co_await nextFrame();
    Journal::note("restarted " + std::to_string(times));
  }
  Routine untilItStops() {
    // The condition stops its own routine and then says true; the routine must not be resumed on
    // that answer.
    co_await until([this] { return stopRoutines(), true; });
    Journal::note("never reached");
  }
  Routine hold(std::shared_ptr<int> thing) {
    co_await seconds(1);
    *thing = 1;
  }
  Routine countSteps() {
    for (int i = 1;; ++i) {
      Journal::note("step " + std::to_string(i));
      co_await fixedStep();
    }
  }
  void onFixedStep() override {
    // The flag is cleared before the routine starts, so later fixed steps do not start a second
    // count.
    if (std::exchange(startsInStep, false)) countSteps();
  }
  void Ring() { Journal::note("ring"); }
  void Hang() { Journal::note("hang"); }
  void HangUp() { cancelCalls("Ring"); }

  RoutineSlot slot;
  bool startsInStep = false;
};
const Class Walker::description =
    Class::of<Walker>("Walker")
        .operation("Ring", &Walker::Ring)
        .operation("Hang", &Walker::Hang)
        .operation("HangUp", &Walker::HangUp);

struct RoutineTest : EngineTest {
  Object& object = Object::create("walker");
  Walker& walker = object.add<Walker>();
};

TEST_F(RoutineTest, RunsToItsFirstWaitInsideTheCall) {
  // The note is there before any frame has run, as the body runs inside the call up to its first
  // co_await.
  Routine routine = walker.walk("a", 0.1f);
  EXPECT_THAT(Journal::take(), ElementsAre("a starts"));
  EXPECT_FALSE(walker.atOnce().isRunning());
  Journal::take();
  // The pause of 0.1 s is not over after four frames, but it is after six.
  step(4);
  EXPECT_TRUE(routine.isRunning());
  step(2);
  EXPECT_FALSE(routine.isRunning());
  EXPECT_THAT(Journal::take(), ElementsAre("a ends"));
}

TEST_F(RoutineTest, WhoWaitsGoesOnHoweverTheOtherEnds) {
  // The other routine has ended before waitFor sees it, so the waiting one goes straight on
  // without a frame.
  walker.waitFor(walker.atOnce());
  EXPECT_THAT(Journal::take(), ElementsAre("at once", "released"));

  Routine stopped = walker.walk("a", 10);
  walker.waitFor(stopped);
  stopped.stop();
  step();
  EXPECT_THAT(Journal::take(), ElementsAre("a starts", "released"));

  // The exception ends fail() and goes to the log with the object and class it came from; the
  // routine that waits for it is released all the same.
  walker.waitFor(walker.fail());
  step(2);
  EXPECT_THAT(Journal::take(), ElementsAre("released"));
  EXPECT_THAT(logged(), ElementsAre("broken in a routine of walker (Walker)"));
}

TEST_F(RoutineTest, EndsWithItsObjectButNotWithItsComponent) {
  walker.hideItself();
  Routine other = walker.walk("a", 0.05f);
  // Switching off the component stops neither routine, as "hidden" still comes. Switching off the
  // object ends both: hideItself runs on to its next wait and no further, and the walk never notes
  // its end.
  walker.setEnabled(false);
  step(3);
  EXPECT_THAT(Journal::take(), ElementsAre("a starts", "hidden"));
  EXPECT_FALSE(other.isRunning());

  EXPECT_FALSE(walker.walk("b", 1).isRunning()) << "on an inactive object";
  EXPECT_THAT(Journal::take(), ElementsAre());
  EXPECT_THAT(logged(), ElementsAre("a routine was started on walker (Walker), which is not active"));
}

TEST_F(RoutineTest, SlotHoldsOneOfAKind) {
  RoutineSlot slot;
  slot.start(walker, &Walker::walk, "a", 0.03f);
  // Starting b in the same slot stops a, which is why "a ends" is missing.
  slot.start(walker, &Walker::walk, "b", 0.03f);
  step(5);
  EXPECT_THAT(Journal::take(), ElementsAre("a starts", "b starts", "b ends"));

  walker.slot.start(walker, &Walker::restart, 2);
  step(3);
  EXPECT_THAT(Journal::take(), ElementsAre("restarted 0")) << "each was started by the one before";
}

TEST_F(RoutineTest, ConditionMayStopIt) {
  walker.untilItStops();
  step(3);
  EXPECT_THAT(Journal::take(), ElementsAre());
}

TEST_F(RoutineTest, WaitsForTheNextFixedStepAlsoFromWithinOne) {
  step();
  walker.startsInStep = true;
  step();
  EXPECT_THAT(Journal::take(), ElementsAre("step 1"));
  // One frame of 0.04 s has room for two fixed steps, and the routine goes on once in each. The
  // frame before gave "step 1" alone, so a wait begun within a fixed step is not fulfilled by that
  // same step.
  step(1, 0.04f);
  EXPECT_THAT(Journal::take(), ElementsAre("step 2", "step 3"));
}

TEST_F(RoutineTest, DelayedCallsOfOneFrameComeInTheOrderOfTheirTimes) {
  walker.callLater("Ring", 0.05f);
  walker.callLater("Hang", 0.03f);
  // Both calls fall due within this one frame of 0.1 s; they come by due time, 0.03 before 0.05,
  // and not in the order of scheduling.
  step(1, 0.1f);
  EXPECT_THAT(Journal::take(), ElementsAre("hang", "ring"));
  walker.callLater("Ring", 0.05f);
  // HangUp is due first and cancels Ring, which is due in the same frame, so calls must not be
  // settled before the earlier ones have run.
  walker.callLater("HangUp", 0.03f);
  step(1, 0.1f);
  EXPECT_THAT(Journal::take(), ElementsAre()) << "cancelled by the call before";
}

TEST_F(RoutineTest, WhatTheyHoldGoesWithTheGame) {
  auto thing = std::make_shared<int>(0);
  walker.hold(thing);
  Engine::clear();
  // The routine held a second share in its parameter; a count of 1 shows that clearing the engine
  // destroyed the suspended routine with its parameters.
  EXPECT_EQ(thing.use_count(), 1);
}

TEST_F(RoutineTest, DelayedCallsGoOnWhileTheObjectIsOff) {
  walker.callLater("Ring", 0);
  EXPECT_THAT(Journal::take(), ElementsAre()) << "never inside the scheduling call";
  walker.callLater("Ring", 0.1f);
  object.setActive(false);
  // Neither this nor the inactive object touches the two delayed calls, which both still ring.
  walker.stopRoutines();
  step();
  EXPECT_THAT(Journal::take(), ElementsAre("ring"));
  step(5);
  EXPECT_THAT(Journal::take(), ElementsAre("ring"));

  walker.callRepeatedly("Ring", 0.01f, 0.03f);
  // The first call comes at 0.01 s and the others 0.03 s apart, so the twentieth is due at 0.01 +
  // 19 * 0.03 = 0.58 s and the next only at 0.61 s.
  stepFor(0.6f);
  EXPECT_EQ(Journal::take().size(), 20u);
  walker.cancelCalls("Ring");
  step(5);
  EXPECT_THAT(Journal::take(), ElementsAre());
  // A name without an operation is refused when it is scheduled and not when it falls due.
  EXPECT_THROW(walker.callLater("NoSuchThing", 1), std::logic_error);
}

}  // namespace
