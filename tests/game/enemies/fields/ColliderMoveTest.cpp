/*
 * Checks a volume that moves and hurts for a limited time, and the grid of places where enemies
 * line up. Both components are set up on an inactive object and read their fields when it is
 * switched on, so the fields have to be filled before that.
 */
#include "engine/physics/Collider.h"
#include "game/enemies/fields/ColliderMove.h"
#include "game/enemies/fields/EnemyPathCreater.h"
#include "tests/support/EngineTest.h"

namespace {

class ColliderMoveTest : public EngineTest {
 protected:
  // A power of two, so that sums of frames are exact and the tests may compare with EXPECT_EQ.
  static constexpr float kFrame = 1 / 64.0f;  // seconds

  // When the volume hurts, as the first and the last frame, and how far it has come.
  struct Flight {
    int first = 0, last = 0;
    float way = 0;
  };
  Flight fly(float delay) {
    Object& attack = Object::createInactive("attack");
    auto& volume = attack.add<BoxCollider>();
    auto& flight = attack.add<ColliderMove>();
    flight.effect = attack;
    flight.delay = delay, flight.moveTime = 8 * kFrame, flight.endTime = 2 * kFrame;
    flight.moveSpeed = 8;
    attack.setActive(true);
    Flight seen{.first = -1};
    for (int frame = 0; attack.isActive() && frame < 100; ++frame) {
      // The first frame is kept once it is set, while the last one moves along; -1 stands for a
      // volume that never hurt.
      if (volume.isEnabled()) seen.last = frame, seen.first = seen.first < 0 ? frame : seen.first;
      step(1, kFrame);
    }
    seen.way = attack.position().z;
    return seen;
  }
};

TEST_F(ColliderMoveTest, HurtsAfterItsDelay) {
  Flight late = fly(5 * kFrame), atOnce = fly(0);
  EXPECT_EQ(late.first, 5);
  EXPECT_EQ(atOnce.first, 0);
  EXPECT_EQ(late.last - late.first, atOnce.last - atOnce.first);
  // 8 frames of 1/64 second at a speed of 8 make exactly 1. The delay adds no way.
  EXPECT_EQ(late.way, 1);
  EXPECT_EQ(atOnce.way, 1);
}

TEST_F(ColliderMoveTest, PlacesForEnemiesBeginInTheMiddle) {
  Object& object = Object::createInactive("places");
  auto& places = object.add<EnemyPathCreater>();
  places.startDistance = 3, places.rowDis = 1.5f;
  places.roadWidth = 10, places.columnDis = 2;
  places.pathCount = 12;
  object.setActive(true);
  // A road of 10 with columns 2 apart holds five places in a row, from the middle outwards in
  // turn. Twelve places fill two rows and begin a third, at 3 + 2 * 1.5 = 6.
  EXPECT_THAT(
      places.frontPath,
      testing::ElementsAre(
          Vec2(0, 3), Vec2(-2, 3), Vec2(2, 3), Vec2(-4, 3), Vec2(4, 3), Vec2(0, 4.5f), Vec2(-2, 4.5f),
          Vec2(2, 4.5f), Vec2(-4, 4.5f), Vec2(4, 4.5f), Vec2(0, 6), Vec2(-2, 6)));
  // Behind the hero the same places lie at negative distances.
  EXPECT_EQ(places.backPath.at(11), Vec2(-2, -6));
}

}  // namespace
