/*
 * Checks a scale animation that repeats while its component is enabled and returns the object to
 * its own scale.
 */
#include "core/tweens/TweenPop.h"

#include "tests/support/TweenTest.h"

namespace {

using testing::ElementsAre;

struct TweenPopTest : TweenTest {};

TEST_F(TweenPopTest, PopsComeAgain) {
  // Kept inactive until the settings are made, so they apply to the first pop.
  object.setActive(false);
  object.setLocalScale(Vec3(2));
  TweenPop& pop = object.add<TweenPop>();
  pop.delay = 0.5f;
  pop.oneTime = false;
  auto isSmall = [&] { return object.localScale().x < 1.5f; };
  object.setActive(true);
  // Pops begin 4.5 seconds apart after the delay.
  EXPECT_THAT(starts(10.5f, isSmall), ElementsAre(about(0.5f), about(5), about(9.5f)));
  EXPECT_EQ(object.localScale(), Vec3(2));
  pop.setEnabled(false);
  EXPECT_THAT(starts(6, isSmall), ElementsAre());
  // Enabling starts over with the delay.
  pop.setEnabled(true);
  EXPECT_THAT(starts(1, isSmall), ElementsAre(about(0.5f)));
  pop.init(0.1f);
  EXPECT_EQ(object.localScale(), Vec3(2));
  EXPECT_THAT(starts(1, isSmall), ElementsAre(about(0.1f)));
}

}  // namespace
