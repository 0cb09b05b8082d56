/*
 * Walks a guide through its steps and checks where the cover, the finger and the lifted buttons
 * hang in the tree, and when the guide counts as finished. The cover, finger and steps have to be
 * set before init().
 */
#include "core/guide/GuidManager.h"

#include "tests/support/EngineTest.h"

namespace {

struct GuidManagerTest : EngineTest {
  // Members are made in this order, so parents have to stand before their children.
  Object& panel = Object::create("panel");
  Object& buttons = Object::create("buttons", &panel);
  Object &buy = Object::create("buy", &buttons), &close = Object::create("close", &buttons);
  Object& cover = Object::create("cover", &panel);
  Object& finger = Object::create("finger", &cover);
  GuidManager& guide = panel.add<GuidManager>();

  GuidManagerTest() {
    guide.m_objectShelter = cover;
    guide.spFinger = finger;
    // A step holds the places of finger and cover, two parents, of which the second takes the
    // cover, and the objects to lift.
    guide.steps = {{{5, 0, 0}, Vec3(0), panel, panel, {buy}}, {Vec3(0), {0, 9, 0}, panel, buttons, {close}}};
    guide.init();
  }
  static std::vector<std::string> childrenOf(Object& object) {
    std::vector<std::string> names;
    for (auto& child : object.children()) names.push_back(child->name());
    return names;
  }
};

TEST_F(GuidManagerTest, LiftsWhatIsNextAboveItsCover) {
  EXPECT_FALSE(guide.isGuiding());
  EXPECT_TRUE(guide.ShowNextStep());
  // The number is already one ahead of the step shown, which is steps[0].
  EXPECT_TRUE(guide.isGuiding() && guide.isCurStep(1));
  // buy has left its old parent and now comes after the cover.
  EXPECT_THAT(childrenOf(panel), testing::ElementsAre("buttons", "cover", "buy", "finger"));
  EXPECT_EQ(finger.localPosition(), Vec3(5, 0, 0));

  EXPECT_TRUE(guide.ShowNextStep());
  EXPECT_THAT(childrenOf(buttons), testing::ElementsAre("cover", "close"));
  EXPECT_EQ(cover.localPosition(), Vec3(0, 9, 0));
  EXPECT_FALSE(guide.ShowNextStep());
  EXPECT_FALSE(guide.isGuiding());
  EXPECT_EQ(finger.parent(), &cover);
}

TEST_F(GuidManagerTest, EndsForNowOrForGood) {
  // ShowStep() counts from 0, so 1 is the second and last step, while 2 and -1 below are out of
  // range.
  EXPECT_TRUE(guide.ShowStep(1));
  guide.SetEnd();
  EXPECT_FALSE(guide.isGuiding());
  EXPECT_TRUE(guide.isGuidFinished()) << "it was the last step";
  guide.init();
  // Hide() finishes the guide though no step was shown since init().
  guide.Hide();
  EXPECT_TRUE(guide.isGuidFinished());
  EXPECT_FALSE(guide.ShowStep(2));
  EXPECT_FALSE(guide.ShowStep(-1));
}

}  // namespace
