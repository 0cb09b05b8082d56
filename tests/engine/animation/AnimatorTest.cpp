/*
 * Drives a small state machine over the puppet's clips and reads back its states, the angle of the
 * arm and the journal of clip events. Each test sets triggers, numbers or flags and then steps
 * time by hand, because a trigger is only looked at during a step. The angle shows which clip has
 * a hold on the arm and how far a blend has come: Walk turns it by 100 degrees in a second, Hit
 * takes it from its rest of 10 up to 60 in the middle.
 */
#include "engine/animation/Animator.h"

#include "tests/engine/animation/Puppet.h"

namespace {

using testing::ElementsAre;

struct AnimatorTest : PuppetTest {
  AnimatorTest() {
    content.write("Animators/Puppet.xml", R"(
      <animator clips="Clips/Puppet" triggers="IsHit IsStand" ints="hitId" bools="isDown">
        <state name="Stand" clip="Walk"/>
        <state name="Hit1" clip="Hit" tag="Hurt" speed="2">
          <to state="Stand" when="end and not isDown" blend="0.2"/>
        </state>
        <state name="Hit2" clip="Glow" tag="Hurt"/>
        <any>
          <to state="Hit2" when="IsHit and hitId above 1"/>
          <to state="Hit1" when="IsHit" blend="0.4"/>
          <to state="Stand" when="IsStand" blend="0.4"/>
        </any>
      </animator>)");
    animator.setController(Resources::load<AnimatorController>("Animators/Puppet"));
    // The figure is switched on only after its controller is set, and what this writes to the
    // journal is dropped.
    figure.setActive(true);
    Journal::take();
  }

  Animator& animator = figure.add<Animator>();
};

TEST_F(AnimatorTest, OldStateStaysCurrentWhileItBlends) {
  step(1, 0.5f);
  animator.setTrigger("IsHit");
  // The trigger is taken after the old state has moved on: Walk stands at 0.6 seconds and the new
  // state still has no weight.
  step(1, 0.1f);
  EXPECT_EQ(animator.current().name, "Stand");
  EXPECT_EQ(animator.next().name, "Hit1");
  EXPECT_EQ(animator.next().tag, "Hurt");
  EXPECT_NEAR(turn(), 60, 0.01) << "the blend begins with the old pose";

  // Walk is at 0.8 seconds, hence 80. Hit1 runs at double speed and is at 0.4 of its clip, hence
  // 50. With 0.2 of the 0.4 seconds gone, both count equally: 65.
  step(1, 0.2f);
  EXPECT_NEAR(turn(), 65, 0.01) << "half-way between the 80 of the old and the 50 of the new";
  step(2, 0.1f);
  EXPECT_EQ(animator.current().name, "Hit1");
  EXPECT_FALSE(animator.next());
  EXPECT_EQ(animator.next().name, "");
  EXPECT_NEAR(animator.current().length, 0.5f, 1e-5) << "at twice the speed";
  EXPECT_NEAR(animator.current().normalizedTime, 0.8f, 1e-4);
}

TEST_F(AnimatorTest, TriggerStaysPendingUntilUsedOrReset) {
  EXPECT_THAT(animator.triggers(), ElementsAre("IsHit", "IsStand"));
  animator.setTrigger("IsHit");
  step(1, 0.1f);
  animator.setTrigger("IsStand");
  step(2, 0.1f);
  EXPECT_EQ(animator.next().name, "Hit1") << "a blend is not broken off";
  // The blend ends in the second of these steps, and the waiting IsStand is taken in the same
  // step, so Stand is already next.
  step(2, 0.1f);
  EXPECT_EQ(animator.current().name, "Hit1");
  EXPECT_EQ(animator.next().name, "Stand");

  animator.setTrigger("IsHit");
  animator.resetTrigger("IsHit");
  step(10, 0.1f);
  EXPECT_EQ(animator.current().name, "Stand");
  EXPECT_FALSE(animator.isInTransition());
}

TEST_F(AnimatorTest, ZeroStepTakesTriggersAndPoseAtOnce) {
  animator.play("Hit1", 0.25f);
  // A step of no length still applies the pose and looks at the triggers, but fires no events.
  animator.step(0);
  EXPECT_EQ(animator.current().name, "Hit1");
  EXPECT_NEAR(turn(), 35, 0.01);
  EXPECT_THAT(Journal::take(), ElementsAre());

  animator.setInt("hitId", 2);
  // A name the controller doesn't know is ignored.
  animator.setInt("NoSuchThing", 2);
  animator.setTrigger("IsHit");
  animator.step(0);
  EXPECT_EQ(animator.current().name, "Hit2") << "without a blend it is there at once";
  EXPECT_FLOAT_EQ(puppet.glow(), 1);
  EXPECT_NEAR(turn(), 10, 0.01) << "what no clip moves any more is at rest";
  // No clip in Hit2 moves the arm, so after one return to its rest it is left alone, and an angle
  // set from outside lasts.
  arm.setLocalEuler({0, 0, 80});
  step();
  EXPECT_NEAR(turn(), 80, 0.01) << "and free for others";
}

TEST_F(AnimatorTest, HoldsItsPoseAtSpeedZero) {
  animator.play("Hit1", 0.25f);
  animator.setSpeed(0);
  step(5);
  EXPECT_EQ(animator.current().normalizedTime, 0.25f);
  EXPECT_NEAR(turn(), 35, 0.01);
  animator.setTrigger("IsStand");
  // A transition can begin at speed 0, but its blend gets no further, so the old state stays
  // current through half a second. At speed 1 the same time is more than the 0.4 it needs.
  step(5, 0.1f);
  EXPECT_EQ(animator.current().name, "Hit1");
  EXPECT_EQ(animator.next().name, "Stand");
  animator.setSpeed(1);
  step(5, 0.1f);
  EXPECT_EQ(animator.current().name, "Stand");
}

TEST_F(AnimatorTest, StateEndsByItsTimeAndHoldsAboveOne) {
  animator.setBool("isDown", true);
  animator.play("Hit1");
  // At double speed 0.8 seconds make 1.6 lengths. The flag blocks the way out, so the time runs on
  // past 1, but the events of the clip are not fired a second time.
  step(8, 0.1f);
  EXPECT_NEAR(animator.current().normalizedTime, 1.6f, 1e-4);
  EXPECT_THAT(Journal::take(), ElementsAre("strike 3", "step"));
  animator.setBool("isDown", false);
  step(4, 0.1f);
  EXPECT_EQ(animator.current().name, "Stand");
}

TEST_F(AnimatorTest, StandsOnTheCoverForDaysWithoutAHalt) {
  // A float near a million moves in steps of 0.0625, so adding 0.01 to it directly would change
  // nothing and the figure would freeze.
  animator.play("Stand", 1e6f);
  step(25, 0.01f);
  EXPECT_NEAR(turn(), 25, 0.1);
}

TEST_F(AnimatorTest, ObjectSwitchedOnStartsOver) {
  animator.setInt("hitId", 2);
  animator.play("Hit1");
  animator.setEnabled(false);
  animator.setEnabled(true);
  EXPECT_EQ(animator.current().name, "Hit1") << "only the component was off";

  // Switching the object off discards its state and pending triggers but keeps its numbers, which
  // is why hitId 2 still leads to Hit2 below. A state played while it is off is kept for the
  // moment it comes back.
  figure.setActive(false);
  animator.setTrigger("IsHit");
  figure.setActive(true);
  EXPECT_EQ(animator.current().name, "Stand");
  step();
  EXPECT_EQ(animator.current().name, "Stand") << "the trigger is gone";

  figure.setActive(false);
  animator.play("Hit1");
  figure.setActive(true);
  EXPECT_EQ(animator.current().name, "Hit1") << "played while it was off";
  animator.setTrigger("IsHit");
  step();
  EXPECT_EQ(animator.current().name, "Hit2") << "the number was kept";

  animator.rebind();
  animator.setTrigger("IsHit");
  step();
  EXPECT_EQ(animator.next().name, "Hit1") << "the number starts over too";
}

TEST_F(AnimatorTest, AFrozenFigureStartsOverToo) {
  animator.play("Hit1");
  // The component is already disabled when its object goes off and enabled again before the object
  // returns, so its own switching alone would not show that it has to start over.
  animator.setEnabled(false);
  figure.setActive(false);
  animator.setEnabled(true);
  figure.setActive(true);
  EXPECT_EQ(animator.current().name, "Stand");
}

struct Starter : Component {
  static const Class description;
  // Sets the trigger in the midst of switching on, when the animator below may not have been
  // enabled yet. It must not be thrown away with the triggers left from before.
  void onEnabled() override { object().getBelow<Animator>()->setTrigger("IsHit"); }
};
const Class Starter::description = Class::of<Starter>("AnimatorStarter");

TEST_F(AnimatorTest, CanBeSetGoingInTheMomentItIsSwitchedOn) {
  Object& stage = Object::create("stage");
  figure.setParent(&stage);
  stage.add<Starter>();
  stage.setActive(false);
  stage.setActive(true);
  step();
  EXPECT_EQ(animator.next().name, "Hit1");
}

TEST_F(AnimatorTest, ControllerCanBeReplacedWhileItPlays) {
  // A state without a clip attribute plays the clip of its own name. Glow doesn't move the arm, so
  // it returns to its rest of 10.
  content.write("Animators/Other.xml", R"(
    <animator clips="Clips/Puppet" ints="hitId"><state name="Glow"/></animator>)");
  step(1, 0.5f);
  animator.setController(Resources::load<AnimatorController>("Animators/Other"));
  EXPECT_TRUE(animator.hasState("Glow"));
  EXPECT_FALSE(animator.hasState("Stand"));
  step();
  EXPECT_NEAR(turn(), 10, 0.01);
  animator.setController(nullptr);
  step();
  EXPECT_FALSE(animator.current());
}

TEST_F(AnimatorTest, EventMayTakeTheControllerOrEndTheFigure) {
  content.write("Animators/Last.xml", R"(<animator clips="Clips/Puppet"><state name="Last"/></animator>)");
  animator.setController(Resources::load<AnimatorController>("Animators/Last"));
  // The reference turns false when the object is gone. The step that fires the event must be able
  // to end properly although its figure has vanished.
  Ref<Object> gone = figure;
  step(1, 1);
  EXPECT_THAT(Journal::take(), ElementsAre("step"));
  EXPECT_FALSE(gone);
}

TEST_F(AnimatorTest, ErrorsInContentAreLoggedWithTheirPlace) {
  content.write("Animators/Wrong.xml", R"(<animator clips="Clips/Puppet" triggers="Go">
    <state name="Jump"/>
    <state name="Walk">
      <to state="Fly" when="Go"/>
      <to state="Jump" when="Went"/>
      <to state="Jump" when="Go far away"/>
    </state>
  </animator>)");
  Resources::load<AnimatorController>("Animators/Wrong");
  using testing::EndsWith;
  EXPECT_THAT(
      logged(),
      ElementsAre(EndsWith("Wrong.xml:2: there is no clip \"Jump\""),
                  EndsWith("Wrong.xml:4: there is no state \"Fly\""),
                  EndsWith("Wrong.xml:5: there is no parameter Went"),
                  EndsWith("Wrong.xml:6: \"Go far away\" is no condition")));
}

}  // namespace
