/*
 * Walks a hero into solid boxes, along them and out of one, and compares where he ends with where
 * the walls leave room. walk cuts a way into equal small moves that add up, and single calls of
 * move check one large stride. A wall one unit deep at z 10 begins at 9.5, so the hero, who
 * reaches 0.5 forward, stops at 9.
 */
#include "engine/physics/CharacterMover.h"

#include "tests/support/PhysicsTest.h"

namespace {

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
  // Sideways he gets his full 5 while z is held at 9: just the part that runs into the wall is
  // lost.
  walk({5, 0, 20}, 50);
  expectNear(hero.position(), {5, 0, 9}, 0.05f);
  walk({20, 0, 20}, 50);
  expectNear(hero.position(), {9, 0, 9}, 0.05f);
  walk({-3, 0, 1}, 10);
  expectNear(hero.position(), {6, 0, 9}, 0.05f);
}

TEST_F(CharacterMoverTest, CanLeaveWhatItWasPutInto) {
  boxAt({0, 1, 0}, {4, 2, 1}, "Ground");
  // The box ends at z 0.5 and the hero begins at 0.3, so he starts 0.2 deep in it and must still
  // get his full 2.
  hero.setPosition({0, 0, 0.8f});
  walk({0, 0, 2}, 10);
  EXPECT_NEAR(hero.position().z, 2.8f, 0.05f);
}

}  // namespace
