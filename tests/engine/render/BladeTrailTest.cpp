/*
 * Swings a blade by turning the hand that holds it and looks at the streak it leaves. The blade
 * points up at 0 degrees and towards z at 90, and its streak runs from half its length to its tip.
 * setCuts opens and ends a blow, and turnTo gives the trail one frame for each pose. corners draws
 * the trail into a list and needs one that is not empty.
 */
#include "engine/render/BladeTrail.h"

#include "engine/render/DrawList.h"
#include "tests/support/EngineTest.h"

namespace {

// An arm that turns about x, with a hand at its end and a weapon that reaches on from there.
struct BladeTrailTest : EngineTest {
  Object& hand = Object::create("Hand");
  BladeTrail& trail = Object::create("Trail", hand).add<BladeTrail>();
  Blade& sword = addWeapon("Sword", 1);

  Blade& addWeapon(const char* name, float length) {
    Blade& blade = Object::create(name, hand).add<Blade>();
    blade.from = {0, length / 2, 0};
    blade.to = {0, length, 0};
    return blade;
  }
  void turnTo(float degrees) {
    hand.setEuler({degrees, 0, 0});
    step();
  }
  std::vector<Vec3> corners() {
    DrawList list;
    list.begin({}, 720);
    trail.draw(list);
    list.sort();
    return list.batches().at(0).mesh->positions();
  }
};

TEST_F(BladeTrailTest, IsThereOnlyForABlow) {
  turnTo(0);
  turnTo(40);
  EXPECT_TRUE(trail.isEmpty()) << "no blow, no streak";
  trail.setCuts(true);
  turnTo(80);
  EXPECT_FALSE(trail.isEmpty());
  trail.setCuts(false);
  turnTo(0);
  // The blow begins at 40 degrees, where the inner end of the blade is at z 0.5 * sin 40 = 0.32.
  // Corners from the way back to 0 would lie below that.
  for (Vec3 corner : corners()) EXPECT_GT(corner.z, 0.3f) << "the way back is no part of the blow";
  stepFor(0.2f);
  EXPECT_TRUE(trail.isEmpty());
}

TEST_F(BladeTrailTest, FollowsTheArcBetweenTwoFrames) {
  turnTo(0);
  trail.setCuts(true);
  // One frame covers 120 degrees. A straight line between the two places of the tip would pass the
  // hand at 0.5, and that of the inner end at 0.25.
  turnTo(120);
  float farthest = 0, highest = 0;
  for (Vec3 corner : corners()) {
    EXPECT_LT(length(corner), 1.001f);
    EXPECT_GT(length(corner), 0.499f) << "a straight line would cut through the figure";
    farthest = std::max(farthest, corner.z);
    highest = std::max(highest, corner.y);
  }
  EXPECT_NEAR(farthest, 1, 0.01f);
  EXPECT_NEAR(highest, 1, 0.01f) << "it begins where the blade was before the blow";
}

TEST_F(BladeTrailTest, TakesTheWeaponInTheHand) {
  addWeapon("Spear", 3);
  turnTo(0);
  sword.object().setActive(false);
  trail.setCuts(true);
  turnTo(45);
  turnTo(90);
  float longest = 0;
  for (Vec3 corner : corners()) longest = std::max(longest, length(corner));
  EXPECT_NEAR(longest, 3, 0.01f);

  trail.setCuts(false);
  hand.setActive(false);
  hand.setPosition({0, 0, 50});
  hand.setActive(true);
  trail.setCuts(true);
  turnTo(0);
  EXPECT_TRUE(trail.isEmpty()) << "no streak from where the figure was switched off";

  hand.destroyNow();
  EXPECT_THAT(logged(), testing::IsEmpty());
}

}  // namespace
