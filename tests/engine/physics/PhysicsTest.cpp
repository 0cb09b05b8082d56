#include "engine/physics/Physics.h"

#include "engine/physics/CharacterMover.h"
#include "engine/physics/MeshCollider.h"
#include "tests/support/EngineTest.h"

namespace {

constexpr Vec3 kFloor[] = {{-50, 0, -50}, {-50, 0, 50}, {50, 0, 50}, {50, 0, -50}};
constexpr int kSeenFromAbove[] = {0, 1, 2, 0, 2, 3};

Object& boxAt(Vec3 position, Vec3 size, const char* layer = "Default") {
  Object& object = Object::create("box");
  object.setLayer(Project::layer(layer));
  object.setPosition(position);
  object.add<BoxCollider>().setSize(size);
  return object;
}

struct PhysicsTest : EngineTest {
  static void expectNear(Vec3 a, Vec3 b, float tolerance = 1e-3f) {
    EXPECT_LT(distance(a, b), tolerance) << a.x << " " << a.y << " " << a.z;
  }
};

TEST_F(PhysicsTest, RayFindsTheNearestOfItsLayersAsTheyAreNow) {
  Object& near = boxAt({0, 0, 10}, Vec3(2), "Enemy");
  near.get<Collider>()->setTrigger(true);
  Object& far = boxAt({0, 0, 20}, Vec3(2), "Ground");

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
  expectNear(box.bounds().min, {-0.5f, 0, 5});
  expectNear(box.bounds().max, {0.5f, 2, 11});
  SphereCollider& sphere = object.add<SphereCollider>();
  expectNear(sphere.bounds().min, {-1, -1, 9});
}

struct CharacterMoverTest : PhysicsTest {
  CharacterMoverTest() {
    Object& road = Object::create("road");
    road.setLayer(Project::layer("Ground"));
    road.add<MeshCollider>().setTriangles(kFloor, kSeenFromAbove);
    hero.setLayer(Project::layer("Player"));
    hero.add<BoxCollider>().setCentre({0, 1, 0});
  }
  void walk(Vec3 by, int steps) {
    for (int i = 0; i < steps; ++i) mover.move(by * (1.0f / steps));
  }
  Object& hero = Object::create("hero");
  CharacterMover& mover = hero.add<CharacterMover>();
};

TEST_F(CharacterMoverTest, WalksTheRoadWithoutScrapingAndStopsAtWalls) {
  boxAt({0, 1, 10}, {4, 2, 1}, "Ground");
  boxAt({0, 1, 3}, {4, 2, 1}, "Ground").get<Collider>()->setTrigger(true);
  boxAt({0, 1, 4}, {4, 2, 1}, "Player");
  walk({0, 0, 5}, 50);
  expectNear(hero.position(), {0, 0, 5});
  walk({0, 0, 20}, 50);
  expectNear(hero.position(), {0, 0, 9}, 0.03f);
  mover.move({0, 0, 100});
  expectNear(hero.position(), {0, 0, 9}, 0.03f);
  walk({0, 0, -2}, 20);
  expectNear(hero.position(), {0, 0, 7}, 0.03f);
  mover.move({0, -1, 0});
  expectNear(hero.position(), {0, 0, 7}, 0.03f);
}

TEST_F(CharacterMoverTest, SlidesAlongWhatItMeetsUntilACorner) {
  boxAt({0, 1, 10}, {40, 2, 1}, "Ground");
  boxAt({10, 1, 0}, {1, 2, 40}, "Ground");
  walk({5, 0, 20}, 50);
  expectNear(hero.position(), {5, 0, 9}, 0.05f);
  walk({20, 0, 20}, 50);
  expectNear(hero.position(), {9, 0, 9}, 0.05f);
  walk({-3, 0, 1}, 10);
  expectNear(hero.position(), {6, 0, 9}, 0.05f);
}

TEST_F(CharacterMoverTest, CanLeaveWhatItWasPutInto) {
  boxAt({0, 1, 0}, {4, 2, 1}, "Ground");
  hero.setPosition({0, 0, 0.8f});
  walk({0, 0, 2}, 10);
  EXPECT_NEAR(hero.position().z, 2.8f, 0.05f);
}

}  // namespace
