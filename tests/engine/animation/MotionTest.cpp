/*
 * Plays motions, sequences and a tween component through simulated frames and compares the
 * object's place, scale or turn with expected values. A frame lasts 0.02 s unless step() is told
 * otherwise, and times add up over a test, so changing one step shifts the later expectations.
 * Callbacks write into the shared Journal; take() empties it, so an expectation sees just what was
 * noted since the one before.
 */
#include "engine/animation/MotionSequence.h"
#include "engine/animation/TweenAnimation.h"
#include "tests/engine/animation/Puppet.h"

namespace {

using testing::ElementsAre;

struct MotionTest : EngineTest {
  std::function<void()> note(std::string line) {
    return [line] { Journal::note(line); };
  }
  Object& object = Object::create("thing");
};

TEST_F(MotionTest, StartsBehindItsDelayWhereTheTargetStandsThen) {
  Motion motion =
      Motion::move(object, {10, 0, 0}, 1)
          .ease(Ease::Linear)
          .delay(0.5f)
          .onStart(object, note("starts"))
          .onDone(object, note("done"));
  step(1, 0.25f);
  object.setLocalPosition({2, 0, 0});
  // Now 1 s has passed, 0.5 s of it beyond the delay. Half of the way from 2 to 10 gives 6; a
  // start remembered at creation would give 5.
  step(1, 0.75f);
  EXPECT_NEAR(object.localPosition().x, 6, 1e-4);
  EXPECT_THAT(Journal::take(), ElementsAre("starts"));
  object.setActive(false);
  step(1, 0.75f);
  EXPECT_EQ(object.localPosition().x, 10) << "also while it is off";
  EXPECT_THAT(Journal::take(), ElementsAre("done"));
  EXPECT_FALSE(motion.isRunning());
}

TEST_F(MotionTest, FromJumpsAtOnceAndLoopsRepeat) {
  Motion::move(object, Vec3(0), 1)
      .from(Vec3(8, 0, 0))
      .ease(Ease::Linear)
      .loops(2, Motion::Repeat::ThereAndBack);
  EXPECT_EQ(object.localPosition().x, 8);
  // At 0.75 s the way from 8 to 0 has 2 left, at 1.25 s a quarter of the way back gives 2 again,
  // and by 2.25 s the second pass has ended at 8.
  step(1, 0.75f);
  EXPECT_NEAR(object.localPosition().x, 2, 1e-4);
  step(1, 0.5f);
  EXPECT_NEAR(object.localPosition().x, 2, 1e-4) << "on the way back";
  step(1, 1);
  EXPECT_EQ(object.localPosition().x, 8);

  Motion endless = Motion::scale(object, Vec3(2), 0.1f).loops(-1);
  Motion atOnce = Motion::scale(object, Vec3(2), 0).loops(-1);
  step(100);
  EXPECT_TRUE(endless.isRunning());
  EXPECT_FALSE(atOnce.isRunning()) << "endless passes of no length";
}

TEST_F(MotionTest, StoppedOnesAndThoseOfADeadTargetDoNotReport) {
  Object& other = Object::create("other");
  // Target and callback owner are crossed: stopAll(object) must end the motion that moves object,
  // though other owns its callback, and spare the one that merely reports to object.
  Motion::move(object, Vec3(1), 0.1f).onDone(other, note("by target"));
  Motion::scale(other, Vec3(1), 0.1f).onDone(object, note("the other"));
  Motion::stopAll(object);
  step(10);
  EXPECT_THAT(Journal::take(), ElementsAre("the other"));

  Motion dead = Motion::move(other, Vec3(1), 0.1f).onDone(object, note("dead"));
  other.destroyNow();
  step(10);
  EXPECT_FALSE(dead.isRunning());
  EXPECT_THAT(Journal::take(), ElementsAre());
}

TEST_F(MotionTest, ErrorEndsOneMotion) {
  auto fail = [](float) { throw std::runtime_error("broken"); };
  Motion broken = Motion::value(object, 0.f, 1, 1, fail);
  // Lasts a single frame and is started after the failing one, so its report shows that the
  // exception did not stop the others.
  Motion::move(object, Vec3(1), 0.02f).onDone(object, note("next"));
  step(3);
  EXPECT_FALSE(broken.isRunning());
  EXPECT_THAT(Journal::take(), ElementsAre("next"));
  EXPECT_THAT(logged(), ElementsAre("broken in a motion of thing"));
}

struct Dancer : Component {
  static const Class description;
  Routine dance() {
    co_await Motion::move(object(), Vec3(1), 0.1f);
    Journal::note("there");
    // The routine goes on when the whole sequence is over, pause included. So 8 frames (0.16 s)
    // reach "there" alone, and 20 (0.4 s) reach "back" too.
    co_await MotionSequence().then(Motion::move(object(), Vec3(0), 0.1f)).pause(0.1f);
    Journal::note("back");
  }
};
const Class Dancer::description = Class::of<Dancer>("Dancer");

TEST_F(MotionTest, RoutinesWaitForThem) {
  object.add<Dancer>().dance();
  step(8);
  EXPECT_THAT(Journal::take(), ElementsAre("there"));
  step(12);
  EXPECT_THAT(Journal::take(), ElementsAre("back"));
}

TEST_F(MotionTest, SequenceRunsStepsSideBySideAndOneAfterTheOther) {
  MotionSequence sequence;
  // On the time line the first scale takes 0 to 1 s, the move 1 to 1.25 s and the scale beside it
  // 1 to 2 s. "landed" waits for the longer of the two, and the last move begins at 2.5 s. callAt
  // counts from the start of the sequence, so "half" comes first though it is added late.
  sequence.then(Motion::scale(object, Vec3(2), 1).ease(Ease::Linear))
      .then(Motion::move(object, {0, 5, 0}, 0.25f))
      .with(Motion::scale(object, Vec3(4), 1).ease(Ease::Linear))
      .call(object, note("landed"))
      .pause(0.5f)
      .callAt(0.5f, object, note("half"))
      .then(Motion::move(object, Vec3(0), 0.5f));
  step(3, 0.5f);
  EXPECT_THAT(Journal::take(), ElementsAre("half"));
  EXPECT_EQ(object.localPosition().y, 5);
  EXPECT_NEAR(object.localScale().x, 3, 1e-4) << "from the 2 that the first step left";
  step(2, 0.5f);
  EXPECT_THAT(Journal::take(), ElementsAre("landed"));
  sequence.stop();
  step(4, 0.5f);
  EXPECT_EQ(object.localPosition().y, 5);
  EXPECT_FALSE(sequence.isRunning());
}

TEST_F(MotionTest, JumpsLandOnTheTarget) {
  // Two hops of height 3 share the second: the top of the first is at 0.25 s, the ground between
  // them at 0.5 s.
  Motion::jump(object, {4, 0, 0}, 3, 2, 1);
  step(1, 0.25f);
  EXPECT_NEAR(object.localPosition().x, 1, 1e-4);
  EXPECT_NEAR(object.localPosition().y, 3, 1e-4);
  step(1, 0.25f);
  EXPECT_NEAR(object.localPosition().y, 0, 1e-4);
  step(1, 0.5f);
  EXPECT_EQ(object.localPosition(), Vec3(4, 0, 0));
}

TEST_F(MotionTest, ShakeStaysInItsBoundsAndEndsWhereItBegan) {
  object.setLocalPosition({1, 2, 3});
  Motion::shakePosition(object, 1, {15, 5, 0}, 50);
  Motion::shakeRotation(object, 1, {0, 0, 45}, 10, 180);
  Motion::shakeScale(object, 1, Vec3(0.1f), -3, -90);  // numbers of the wrong sign end nothing
  float widest = 0, mostTurned = 0;
  for (int i = 0; i < 45; ++i) {
    step();
    Vec3 offset = object.localPosition() - Vec3(1, 2, 3);
    EXPECT_LE(std::abs(offset.x), 15);
    EXPECT_LE(std::abs(offset.y), 5);
    EXPECT_EQ(offset.z, 0);
    widest = std::max(widest, length(offset));
    // The remainder folds the angle into -180 to 180, so that 350 counts as a turn of 10.
    mostTurned = std::max(mostTurned, std::abs(std::remainder(object.localEuler().z, 360.f)));
  }
  EXPECT_GT(widest, 3);
  EXPECT_GT(mostTurned, 30) << "a single axis swings fully";
  step(10);
  EXPECT_EQ(object.localPosition(), Vec3(1, 2, 3));
  EXPECT_NEAR(std::remainder(object.localEuler().z, 360.f), 0, 1e-3);
}

TEST_F(MotionTest, LayoutsSetUpTheirOwn) {
  TweenAnimation& shown = Object::createInactive("panel").add<TweenAnimation>();
  Object& panel = shown.object();
  panel.setLocalScale(Vec3(2));
  shown.from = "0";
  shown.duration = 0.1f;
  shown.delay = 0.1f;
  shown.played.add(panel, note("played"));
  shown.done.add(panel, note("done"));
  panel.setActive(true);
  EXPECT_EQ(panel.localScale(), Vec3(0));
  step(3);
  EXPECT_THAT(Journal::take(), ElementsAre());
  step(10);
  EXPECT_THAT(Journal::take(), ElementsAre("played", "done"));
  EXPECT_EQ(panel.localScale(), Vec3(2));

  panel.send("restart");
  step(8);
  // At 0.16 s the delay of 0.1 s is over but the motion is not, so the pause has to hold a scale
  // between the ends and keep "done" from coming.
  shown.pause();
  Vec3 present = panel.localScale();
  step(10);
  EXPECT_EQ(panel.localScale(), present);
  EXPECT_THAT(Journal::take(), ElementsAre("played"));
  shown.rewind();
  EXPECT_EQ(panel.localScale(), Vec3(0));
}

}  // namespace
