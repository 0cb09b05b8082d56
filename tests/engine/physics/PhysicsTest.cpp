/*
 * Sends rays at boxes and surfaces and asks colliders for their bounds, moving, scaling or
 * relayering the objects in between. No step lies between a change and the question, so the
 * answers have to come from the objects as they are at that moment. Surfaces are hit from the
 * front alone, and boxes not from within.
 */
#include "engine/physics/Physics.h"

#include "tests/support/PhysicsTest.h"

namespace {

TEST_F(PhysicsTest, RayFindsTheNearestOfItsLayersAsTheyAreNow) {
  Object& near = boxAt({0, 0, 10}, Vec3(2), "Enemy");
  near.get<Collider>()->setTrigger(true);
  Object& far = boxAt({0, 0, 20}, Vec3(2), "Ground");

  // The direction is 3 long, yet the distance comes back as 9 units and not as 3 lengths of it.
  auto hit = Physics::ray({0, 0, 0}, {0, 0, 3});
  ASSERT_TRUE(hit);
  EXPECT_EQ(hit->object, Ref(near)) << "triggers are hit";
  expectNear(hit->point, {0, 0, 9});
  expectNear(hit->normal, {0, 0, -1});
  EXPECT_NEAR(hit->distance, 9, 1e-3f);

  EXPECT_EQ(
      Physics::ray({0, 0, 0}, kForward, Physics::kEndless, Project::layerMask("Ground"))->object, Ref(far));
  EXPECT_FALSE(Physics::ray({0, 0, 0}, kForward, 8.9f));
  EXPECT_FALSE(Physics::ray({0, 0, 0}, -kForward));
  EXPECT_FALSE(Physics::ray({0, 0, 0}, Vec3(0)));
  EXPECT_EQ(Physics::ray({0, 0, 10}, kForward)->object, Ref(far)) << "from within the first";
  near.setPosition({5, 0, 10});
  EXPECT_EQ(Physics::ray({0, 0, 0}, kForward)->object, Ref(far)) << "moved in this frame";
  far.setLayer(Project::layer("Player"));
  EXPECT_FALSE(Physics::ray({0, 0, 0}, kForward, Physics::kEndless, Project::layerMask("Ground")));
}

TEST_F(PhysicsTest, SurfaceIsHitFromItsFrontAndFollowsItsObject) {
  Object& road = Object::create("road");
  MeshCollider& surface = road.add<MeshCollider>();
  auto groundBelow = [](Vec3 from) { return Physics::ray(from, -kUp); };
  EXPECT_FALSE(groundBelow({0, 50, 0}));
  surface.setTriangles(kFloor, kSeenFromAbove);
  road.setPosition({0, 3, 400});
  // Mirroring along x or z reverses the order of a triangle's corners, but its front must stay
  // above. Turning y over does move the front below, so the ray that hits comes from there.
  for (Vec3 scale : {Vec3(1), Vec3(1, 1, -1), Vec3(-2, 1, 1), Vec3(1, -1, 1)}) {
    road.setLocalScale(scale);
    bool isUpsideDown = scale.y < 0;
    auto hit = isUpsideDown ? Physics::ray({1, -50, 410}, kUp) : groundBelow({1, 50, 410});
    ASSERT_TRUE(hit);
    expectNear(hit->point, {1, 3, 410});
    expectNear(hit->normal, isUpsideDown ? -kUp : kUp);
    EXPECT_FALSE(isUpsideDown ? groundBelow({1, 50, 410}) : Physics::ray({1, -50, 410}, kUp))
        << "from its back";
  }
  surface.clear();
  EXPECT_FALSE(groundBelow({1, 50, 410}));
  road.setLocalScale(Vec3(1));
  surface.setTriangles(kFloor, kSeenFromAbove);
  EXPECT_TRUE(groundBelow({1, 50, 410}));
  road.copyAt({0, 0, 1000});
  EXPECT_TRUE(groundBelow({1, 50, 1010})) << "a copy has the surface, too";
}

TEST_F(PhysicsTest, BoundsAreThoseOfThePresentPose) {
  Object& object = Object::createInactive("enemy");
  object.setPosition({0, 0, 10});
  object.setLocalScale({1, 1, -2});
  BoxCollider& box = object.add<BoxCollider>();
  box.setCentre({0, 1, 1});
  box.setSize({1, 2, 3});
  // The centre lies at z 10 + 1 * -2 = 8 and the half depth is 1.5 * 2 = 3, hence 5 to 11. The
  // sphere below takes the largest scale, 2, and so has a radius of 1.
  expectNear(box.bounds().min, {-0.5f, 0, 5});
  expectNear(box.bounds().max, {0.5f, 2, 11});
  SphereCollider& sphere = object.add<SphereCollider>();
  expectNear(sphere.bounds().min, {-1, -1, 9});
}

}  // namespace
