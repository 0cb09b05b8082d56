/*
 * Checks how a group of animations follows its members, from the start of an intro to the end of
 * an outro. The members are rotations of a chosen length in steps. After each change the group
 * reports how many members are in their intro, in their outro, shown and hidden, and the tests
 * compare these counts.
 */
#include "core/animations/WQAnimaGroup.h"

#include "core/animations/TurnAnimations.h"
#include "tests/support/EngineTest.h"

namespace {

using testing::ElementsAre;

struct WQAnimaGroupTest : EngineTest {
  // The group starts disabled, and startIntro has to get it going.
  WQAnimaGroupTest() { group.setEnabled(false); }

  // It turns for so many steps.
  WQRotateAnima& add(int steps) {
    WQRotateAnima& member = Object::create("member", &top).add<WQRotateAnima>();
    member.setEnabled(false);
    // A step of 0.02 seconds at speed 500 turns 10 degrees, so three steps get 25 degrees: reached
    // within the third, not right at its end, where rounding could decide.
    member.rotateAngle = float(steps * 10 - 5);
    member.startSpeed = 500;
    group.animations.push_back(member);
    return member;
  }
  void watch() {
    group.onGroupEvent.add(
        group, [](Ref<WQAnimaGroup>, bool isToShow, int intros, int outros, int show, int hide) {
          Journal::note(fmt::format("{}: {} {} {} {}", isToShow ? "in" : "out", intros, outros, show, hide));
        });
  }

  // Inactive while members are added and set up, so nothing starts too early.
  Object& top = Object::createInactive("top");
  WQAnimaGroup& group = top.add<WQAnimaGroup>();
};

TEST_F(WQAnimaGroupTest, FollowsItsMembers) {
  add(3), add(6);
  watch();
  top.setActive(true);
  group.startIntro();
  // The members start one after the other with a report each: first one in its intro and one
  // hidden, then two in their intro.
  EXPECT_THAT(Journal::take(), ElementsAre("in: 1 0 0 1", "in: 2 0 0 0"));
  step(5);
  // After five steps the member of three is shown, while that of six still turns, so the group is
  // not done.
  EXPECT_THAT(Journal::take(), ElementsAre("in: 1 0 1 0"));
  EXPECT_EQ(group.status(), WQAnimation::AnimaStatus::INTRO);
  step(5);
  EXPECT_THAT(Journal::take(), ElementsAre("in: 0 0 2 0"));
  EXPECT_EQ(group.status(), WQAnimation::AnimaStatus::SHOW);
  // With its members finished the group turns itself off; startOutro must wake it again.
  EXPECT_FALSE(group.isEnabled());
  group.startOutro();
  step(10);
  EXPECT_EQ(Journal::take().back(), "out: 0 0 0 2");
}

TEST_F(WQAnimaGroupTest, DoesNotFinishBeforeItsOnlyMember) {
  add(10);
  watch();
  // Would hide the object at once if the group took itself for finished too early.
  group.hideAfterFinish = true;
  top.setActive(true);
  group.startIntro();
  step(5);
  EXPECT_EQ(group.status(), WQAnimation::AnimaStatus::INTRO);
  EXPECT_TRUE(top.isActive());
}

TEST_F(WQAnimaGroupTest, GoesOnWithoutMembersThatRemovedThemselves) {
  add(3).removeAnimaAfterFinished = true;
  WQRotateAnima& slow = add(6);
  watch();
  top.setActive(true);
  group.startIntro();
  step(10);
  // The quick member is gone after finishing, so the counts add up to one instead of two.
  EXPECT_EQ(Journal::take().back(), "in: 0 0 1 0");
  group.reset();
  group.startOutro();
  group.stop();
  // Back at the angle it started from, and walking over the removed member has logged no error.
  EXPECT_NEAR(slow.object().localEuler().z, 0, 0.01f);
  EXPECT_THAT(logged(), testing::IsEmpty());
}

TEST_F(WQAnimaGroupTest, MayAloneStartItsMembers) {
  WQRotateAnima& member = add(3);
  member.setEnabled(true);
  // The member would start by itself when enabled, but startBaseOnGroup holds it back until the
  // group starts.
  member.startOnEnable = true;
  group.startBaseOnGroup = true;
  top.setActive(true);
  step(5);
  EXPECT_EQ(member.object().localEuler().z, 0);
  group.startIntro();
  step(5);
  // Three steps of turning end at 3 * 10 - 5 = 25 degrees.
  EXPECT_NEAR(member.object().localEuler().z, 25, 0.01f);
}

}  // namespace
