// The paths on which enemies enter.
#include "game/obstacles/ObstacleMoveComponent.h"

#include "tests/support/EngineTest.h"

namespace {

using testing::ElementsAre;

// Moves one enemy along a path and writes down each callback, so that a whole run can be compared
// with one string: "c2 f0 " means a point reached at z 2, then the end at z 0.
struct ObstacleMoveComponentTest : EngineTest {
  Object& enemy = Object::create("enemy");
  ObstacleMoveComponent& path = Object::create("place").add<ObstacleMoveComponent>();
  ObstacleMoveComponentData data{.nodesPos = {{0, 0, 4}, {0, 0, 2}}, .speed = 10};
  std::string told;  // one letter for each call, and the place where it came

  void begin() {
    told.clear();
    enemy.setPosition({0, 0, 0});
    enemy.setLocalScale(Vec3(1));
    // Deserialize comes before either Init call, and data must be complete by then, since the path
    // takes its points and style from it.
    path.Deserialize(data);
    auto tell = [this](char letter) {
      return Callback<>(
          path, [this, letter] { told += fmt::format("{}{:.0f} ", letter, enemy.position().z); });
    };
    if (data.moveType == ObstacleMoveType::直线移动)
      path.InitStraight(enemy, tell('f'), tell('c'));
    else
      path.InitSplineCurve(enemy, tell('f'), tell('c'));
  }
  void run(float seconds) {
    for (float time = 0; time < seconds; time += 0.02f) {
      step();
      // The update has to match the Init call chosen in begin, so both look at the same moveType.
      data.moveType == ObstacleMoveType::直线移动 ? path.OnStraightUpdate() : path.OnSplineCurveUpdate();
    }
  }
};

TEST_F(ObstacleMoveComponentTest, FollowsItsPathInEachStyle) {
  using enum ObstacleMoveStyle;
  struct Case {
    ObstacleMoveStyle style;
    int loops;
    bool isClosed;
    const char *straight, *curved;
  };
  for (const Case& each : {
           // The path ends at the place itself, at z 0, so it leads 4, 2, 0. A closed one adds the
           // way back to 4. The straight path reports the points between; the curve reports only
           // its turning points and its end.
           Case{Once, 0, false, "c2 f0 ", "f0 "},
           Case{Once, 0, true, "c2 c0 f4 ", "f4 "},
           Case{Loop, 1, false, "c2 f0 ", "f0 "},
           Case{Loop, 2, false, "c2 c4 c2 f0 ", "c0 f0 "},
           Case{PingPongOnce, 0, false, "c2 c0 c2 f4 ", "c0 f4 "},
           Case{PingPongLoop, 2, false, "c2 c0 c2 c4 c2 c0 c2 f4 ", "c0 c4 c0 f4 "},
       }) {
    data.moveStyle = each.style;
    data.loopTimer = each.loops;
    data.close = each.isClosed;
    data.moveType = ObstacleMoveType::直线移动;
    begin();
    EXPECT_EQ(enemy.position().z, 4);
    // The longest case goes there and back twice, 16 units at speed 10 or 1.6 seconds, so 4
    // seconds are enough for all.
    run(4);
    EXPECT_EQ(told, each.straight);
    data.moveType = ObstacleMoveType::曲线移动;
    begin();
    EXPECT_EQ(enemy.position().z, 4);
    run(4);
    EXPECT_EQ(told, each.curved);
  }
}

TEST_F(ObstacleMoveComponentTest, LooksWhereItGoes) {
  data.nodesPos = {{4, 0, 0}, {0, 0, 0}, {0, 0, 4}};
  data.isLineDir = true;
  data.speed = 8;
  path.Deserialize(data);
  EXPECT_EQ(path.GetStartPosition(enemy), Vec3(4, 0, 0));
  // The first leg leads toward negative x, which is shown by a mirrored x scale while forward
  // still points right.
  EXPECT_EQ(enemy.localScale(), Vec3(-1, 1, 1));
  EXPECT_LT(distance(enemy.forward(), kRight), 1e-4f);

  // begin restores place and scale but not the rotation, so that is undone here.
  enemy.setRotation(Quat::none());
  begin();
  // At speed 8 this is 1.6 units, on the first leg of 4. The next checks come at about 5.6 and 9.6
  // units, on the second and third legs.
  run(0.2f);
  EXPECT_EQ(enemy.localScale(), Vec3(-1, 1, 1));
  run(0.5f);
  EXPECT_EQ(enemy.localScale(), Vec3(1, 1, 1));  // along the road
  run(0.5f);
  EXPECT_EQ(enemy.localScale(), Vec3(1, 1, -1));  // and back
}

TEST_F(ObstacleMoveComponentTest, AnUnusablePathIsOverAtOnce) {
  // Without points the enemy stays where begin put it, and the end is still reported, so whoever
  // waits for the callback is not held up.
  data.nodesPos.clear();
  begin();
  run(0.1f);
  EXPECT_EQ(told, "f0 ");
  EXPECT_THAT(logged(), ElementsAre(testing::HasSubstr("直线结点数必须大于0")));
  // The assignment also returns all other fields to their defaults. At speed 0 the path could
  // never be finished, so it ends at once; "f0" shows that the enemy was not even moved to its
  // first point at z 4.
  data = {.moveType = ObstacleMoveType::曲线移动, .nodesPos = {{0, 0, 4}}, .speed = 0};
  begin();
  run(0.1f);
  EXPECT_EQ(told, "f0 ");
  EXPECT_EQ(logged().size(), 1u);
}

}  // namespace
