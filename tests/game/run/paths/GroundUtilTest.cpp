/*
 * Checks which points lie on a strip of road between two places, and that blended rotations meet
 * their ends.
 */
#include "game/run/paths/GroundUtil.h"

#include "game/run/paths/GoldMathUtils.h"
#include "tests/support/EngineTest.h"

namespace {

struct GroundUtilTest : EngineTest {};

TEST_F(GroundUtilTest, PointsOnAStripCountWhateverTheirHeightIs) {
  Vec3 start{0}, end{0, 0, 10}, third{0, 0, 20};
  // The last argument is half the width: 0.5 to the side is inside and 1.5 is outside. The height
  // of 3 plays no part.
  EXPECT_TRUE(GroundUtil::IsPointInQuad({0.5f, 3, 5}, start, end, third, 1));
  EXPECT_FALSE(GroundUtil::IsPointInQuad({1.5f, 0, 5}, start, end, third, 1));
  Object &from = Object::create("from"), &to = Object::create("to");
  to.setPosition(end);
  EXPECT_TRUE(GroundUtil::IsPointInQuad({0.5f, 3, 5}, from, to, 1));
  EXPECT_FALSE(GroundUtil::IsPointInQuad({0.5f, 3, 12}, from, to, 1));
}

TEST_F(GroundUtilTest, PointsOnASlantedEdgeCount) {
  Vec3 end{7, 0, 9}, side = normalized(Vec3(-9, 0, 7));
  for (int i = 0; i <= 100; ++i) {
    // The side is at a right angle to the way, as -9 * 7 + 7 * 9 = 0, so each point lies exactly
    // on the edge. Rounding may push it slightly out, and it still has to count.
    Vec3 onEdge = end * (float(i) / 100) + side * 1.3f;
    EXPECT_TRUE(GroundUtil::IsPointInQuad(onEdge, Vec3(0), end, end * 2.0f, 1.3f)) << i;
  }
}

TEST_F(GroundUtilTest, ASquadBeginsAndEndsAtItsRotations) {
  Quat a = Quat::fromEuler({0, 10, 0}), b = Quat::fromEuler({20, 60, 0}), c = Quat::fromEuler({0, 90, 10});
  Quat heading = GoldMathUtils::GetSquadIntermediate(a, b, c);
  // At 0 the curve gives a and at 1 it gives b, whatever the helper rotations between them are.
  EXPECT_LT(angleBetween(GoldMathUtils::GetQuatSquad(0, a, b, a, heading), a), 0.1f);
  EXPECT_LT(angleBetween(GoldMathUtils::GetQuatSquad(1, a, b, a, heading), b), 0.1f);
}

}  // namespace
