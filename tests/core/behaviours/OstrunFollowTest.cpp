/*
 * Lets one object follow another on chosen axes and then look at it, with both behaviours on the
 * same object.
 */
#include "core/behaviours/OstrunFollow.h"

#include "core/behaviours/OstrunLookAt.h"
#include "tests/support/EngineTest.h"

namespace {

struct OstrunFollowTest : EngineTest {
  Object& object = Object::create("object");
  Object& target = Object::create("target");
};

TEST_F(OstrunFollowTest, FollowsOnChosenAxes) {
  object.setPosition({1, 2, 3});
  auto& follow = object.add<OstrunFollow>();
  follow.target = target;
  // With x and z off, the object goes from (1, 2, 3) to (1, 20, 3).
  follow.isPosX = follow.isPosZ = false;
  target.setPosition({10, 20, 30});
  target.setEuler({0, 90, 0});
  step();
  EXPECT_EQ(object.position(), Vec3(1, 20, 3));
  EXPECT_TRUE(sameRotation(object.rotation(), target.rotation()));
  object.add<OstrunLookAt>().target = target;
  // Both behaviours write the rotation, so following gives it up before the direction is checked.
  follow.isRot = false;
  step();
  EXPECT_LT(length(object.forward() - normalized(Vec3(9, 0, 27))), 1e-4f);

  follow.target = nullptr;
  step();
  EXPECT_EQ(logged().size(), 1);
  auto& lost = target.add<OstrunFollow>();
  step();
  EXPECT_FALSE(lost.isEnabled());
}

}  // namespace
