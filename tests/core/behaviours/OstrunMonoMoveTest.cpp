/*
 * Moves one object along its own axis and turns another with two rotations at once, for one
 * second, so that the speeds can be read as distances.
 */
#include "core/behaviours/OstrunMonoMove.h"

#include "tests/support/EngineTest.h"

namespace {

struct OstrunMonoMoveTest : EngineTest {
  Object& object = Object::create("object");
  Object& target = Object::create("target");
};

TEST_F(OstrunMonoMoveTest, MovesAndTurnsEvenly) {
  object.setEuler({0, 90, 0});
  object.add<OstrunMonoMove>().moveSpeed = {0, 0, 5};
  target.add<OstrunMonoRotation>().rotSpeed = {0, 30, 0};
  auto& about = target.add<OstrunMonoRotation>();
  // This one turns about an axis and angle in world space; the other uses a vector of speeds.
  about.rotSpace = Space::World;
  about.isAngle = true;
  about.rotAxis = kUp;
  about.rotAngle = 15;
  stepFor(1);
  EXPECT_LT(length(object.position() - Vec3(5, 0, 0)), 1e-3f);
  EXPECT_NEAR(target.euler().y, 45, 0.01f);
}

}  // namespace
