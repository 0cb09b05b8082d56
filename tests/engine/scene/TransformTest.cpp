/*
 * Checks how a transform turns angles, positions and scales between world and local space. A
 * parent and a child object, made anew for each test, are posed, reparented and read back. By
 * default a change of parent keeps the world pose, while Pose::KeepLocal keeps the local numbers.
 */
#include "engine/scene/Transform.h"

#include "tests/support/EngineTest.h"

namespace {

struct TransformTest : EngineTest {
  Object& parent = Object::create("parent");
  Object& child = Object::create("child");

  static void expectNear(Vec3 actual, Vec3 expected, float tolerance = 1e-3f) {
    EXPECT_LT(distance(actual, expected), tolerance) << actual.x << " " << actual.y << " " << actual.z;
  }
};

TEST_F(TransformTest, EulerAnglesReadBackAsSet) {
  // Reads are wrapped into 0 up to but not including 360. The case -1e-9 guards the edge: adding
  // 360 in float rounds to exactly 360, which must read as 0.
  for (auto [set, read] :
       {std::pair(-10.0f, 350.0f), {350, 350}, {370, 10}, {360, 0}, {-1e-9f, 0}, {100, 100}}) {
    parent.setLocalEuler({set, 0, 0});
    EXPECT_FLOAT_EQ(parent.localEuler().x, read);
    EXPECT_FLOAT_EQ(parent.euler().x, read);
    parent.setEuler({set, 0, 0});
    EXPECT_FLOAT_EQ(parent.localEuler().x, read);
  }
  child.setParent(&parent);
  child.setEuler({100, 0, 0});
  EXPECT_FLOAT_EQ(child.euler().x, 100);
  EXPECT_NEAR(child.localEuler().x, 0, 0.01f);
  parent.setRotation(Quat::fromEuler({100, 0, 0}));
  // A quaternion carries no angles to remember, so they are worked out anew: {80, 180, 180} is the
  // same rotation as {100, 0, 0}.
  expectNear(parent.euler(), {80, 180, 180}, 0.01f);
}

TEST_F(TransformTest, ZeroAndBrokenValues) {
  parent.setRotation(Quat());
  EXPECT_EQ(parent.forward(), kForward);

  child.setParent(&parent);
  parent.setLocalScale({1, 0, 2});
  child.setPosition({4, 5, 6});
  // Dividing by the parent's scale gives 4/1 and 6/2; the flattened y axis gives 0 instead of
  // infinity.
  EXPECT_EQ(child.localPosition(), Vec3(4, 0, 3));
  EXPECT_EQ(parent.toLocal({1, 1, 1}), Vec3(1, 0, 0.5f));
  child.setParent(nullptr);
  EXPECT_TRUE(isFinite(child.localScale()));

  float none = std::nanf(""), endless = INFINITY;
  child.setPosition({1, 2, 3});
  child.setPosition({none, 0, 0});
  child.setLocalPosition({0, endless, 0});
  child.translate({0, 0, none});
  child.setEuler({none, 0, 0});
  child.setRotation({none, 0, 0, 1});
  child.setLocalScale({1, 1, endless});
  EXPECT_EQ(child.position(), Vec3(1, 2, 3));
  EXPECT_EQ(child.forward(), kForward);
  // One message for each of the six refused calls above, none of which may change the pose.
  EXPECT_EQ(logged().size(), 6u);
  child.lookAt(child.position());
  EXPECT_EQ(child.forward(), kForward);
}

TEST_F(TransformTest, NegativeScaleMirrorsWhatIsBelow) {
  parent.setPosition({0, 0, 10});
  child.setParent(&parent, Pose::KeepLocal);
  child.setLocalPosition({1, 0, 2});
  child.setLocalEuler({0, 30, 0});
  parent.setLocalScale({1, 1, -1});
  expectNear(parent.forward(), kForward);
  expectNear(child.position(), {1, 0, 8});
  // Mirroring z turns the local 30 degrees into -30, read as 330, and the -1 in the scale carries
  // the mirroring.
  expectNear(child.euler(), {0, 330, 0});
  EXPECT_EQ(child.scale(), Vec3(1, 1, -1));
  expectNear(child.toLocal(child.toWorld({1, 2, 3})), {1, 2, 3});

  child.setRotation(Quat::fromEuler({0, 90, 0}));
  expectNear(child.forward(), kRight);
}

TEST_F(TransformTest, AnotherParentKeepsThePose) {
  parent.setPosition({5, 0, 0});
  parent.setEuler({0, 90, 0});
  parent.setLocalScale({2, 2, -2});
  child.setPosition({1, 2, 3});
  child.setEuler({100, 0, 0});
  child.setLocalScale({1, 2, 3});
  for (Object* above : {&parent, static_cast<Object*>(nullptr)}) {
    child.setParent(above);
    expectNear(child.position(), {1, 2, 3});
    expectNear(child.euler(), {100, 0, 0});
    expectNear(child.scale(), {1, 2, 3});
  }
  child.setParent(&parent, Pose::KeepLocal);
  expectNear(child.localPosition(), {1, 2, 3});
  // Scaling {1, 2, 3} gives {2, 4, -6}, the quarter turn about y makes it {-6, 4, -2}, and the
  // parent's x adds 5.
  expectNear(child.position(), {-1, 4, -2});
}

}  // namespace
