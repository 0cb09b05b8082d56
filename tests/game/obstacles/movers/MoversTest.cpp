// What moves obstacles: each kind on its own, at several frame rates.
#include "engine/base/Clock.h"
#include "engine/physics/Collider.h"
#include "game/hero/control/PlayerControl.h"
#include "game/obstacles/ObstacleComponent.h"
#include "game/obstacles/movers/BrokenLineAttribute.h"
#include "game/obstacles/movers/MoveObstacleAttribute.h"
#include "game/obstacles/movers/ObstacleMoreMoveVO.h"
#include "game/obstacles/movers/ObstacleMotorCS.h"
#include "game/obstacles/movers/SplineObstacleAttribute.h"
#include "game/obstacles/movers/WaveObstacleAttribute.h"
#include "game/run/loading/SpawnManager.h"
#include "game/run/schemes/ObstacleComponentFieldInfo.h"
#include "tests/game/run/schemes/RoadTest.h"

namespace {

using testing::ElementsAre;
using testing::FloatNear;
using testing::Not;

// The crate is the obstacle as placed on the road, and part is the child that most movers shift.
// Tests fill info, call place, then run.
struct MoversTest : RoadTest {
  Object& crate = Object::create("crate");
  Object& part = Object::create("part", crate);
  ObstacleComponentFieldInfo info;

  MoversTest() {
    info.localScale = Vec3(1);
    info.moveSpeed = 2;
  }
  // Goes through the same order for a new obstacle and for one used again: place, read the record,
  // Init, Reset. Calling it twice with one mover therefore tests that nothing remains of the
  // earlier run.
  void place(ObstacleMover& mover) {
    info.place(crate);
    mover.Deserialize(info, crate);
    mover.Init(crate, part);
    mover.Reset();
  }
  void run(ObstacleMover& mover, float seconds, float frame = 0.02f) {
    // The number of frames is rounded, since a quotient such as 99.99 would otherwise lose a
    // frame.
    for (int i = 0, frames = int(std::round(seconds / frame)); i < frames; ++i) {
      // The clock moves before the mover does, so that Update sees the length of this frame.
      step(1, frame);
      mover.Update();
    }
  }
  static void expectAt(const Object& object, Vec3 place, float tolerance = 1e-3f) {
    EXPECT_LT(distance(object.position(), place), tolerance)
        << object.position().x << " " << object.position().y << " " << object.position().z;
  }
};

TEST_F(MoversTest, GoesToASecondPointInAnyWay) {
  struct Case {
    bool isLoop, isRestart;
    // Speed 2 for 3.5 seconds gives 7 units. Without a loop the part rests at 4; with one it turns
    // round and is at 4 - 3 = 1; with a restart it jumps back to the beginning and is at 7 - 4 =
    // 3.
    float after7;  // units, on a way of 4
  };
  for (float frame : {0.01f, 0.02f, 0.05f})
    for (MoveSpaceType space : {MoveSpaceType::相对世界位置移动, MoveSpaceType::相对局部位置移动})
      for (const Case& each : {Case{false, false, 4}, Case{true, false, 1}, Case{true, true, 3}}) {
        MoveObstacleAttribute mover;
        mover.PointA = Vec3(0);
        info.localPosition = {0, 0, 10};
        // The crate is turned by 90 degrees, so its local z is the x axis of the world. That is
        // why 4 units along z are expected along x.
        info.localRotation = Quat::fromEuler({0, 90, 0});
        info.PointB = {0, 0, 4};
        info.rotationSmooth = 5;
        info.spaceType = space;
        info.isLoop = each.isLoop;
        info.isRestart = each.isRestart;
        place(mover);
        run(mover, 1, frame);
        expectAt(part, {2, 0, 10});
        run(mover, 2.5f, frame);
        // The tolerance covers one of the longest frames, 0.05 seconds at speed 2, or 0.1 units.
        expectAt(part, {each.after7, 0, 10}, 0.11f);
        EXPECT_EQ(mover.isMoveEnd, !each.isLoop);
      }
}

TEST_F(MoversTest, ATurnedPartStillArrives) {
  MoveObstacleAttribute mover;
  // PointA differs from the place where the part begins, so the first way, from z 0, can be told
  // from the restart.
  mover.PointA = {0, 1, 0};
  info.spaceType = MoveSpaceType::相对局部位置移动;
  info.PointB = {0, 0, -4};
  info.rotationSmooth = 50;
  info.isLoop = info.isRestart = true;
  place(mover);
  // 1.9 seconds at speed 2 are 3.8 of the 4 units. The part has meanwhile turned to look along its
  // way, and the turn must not bend that way.
  run(mover, 1.9f);
  expectAt(part, {0, 0, -3.8f});
  EXPECT_LT(distance(part.forward(), -kForward), 0.01f);
  // 2.02 seconds in all lead just past the end, so the part has jumped to PointA.
  run(mover, 0.12f);
  expectAt(part, mover.PointA, 0.1f);
}

TEST_F(MoversTest, CarriesTheHeroUntilSomethingTakesHimOff) {
  MoveObstacleAttribute mover;
  info.PointB = {0, 4, 0};
  place(mover);
  run(mover, 1);
  // The mover cannot shift the hero until Ride has taken the lead; before that the call returns
  // false and leaves him where he is.
  EXPECT_FALSE(mover.CarryHero());
  EXPECT_EQ(hero->position(), Vec3(0));
  PlayerControl::instance->lead.take(Leader::Ride, *PlayerControl::instance);
  EXPECT_TRUE(mover.CarryHero());
  EXPECT_EQ(hero->position(), part.position());
}

TEST_F(MoversTest, FollowsACurveAtItsSpeed) {
  SplineObstacleAttribute mover;
  info.splineNodePos = {{0, 0, 0}, {0, 0, 4}, {4, 0, 4}, {4, 0, 0}};
  info.AutoClose = true;
  info.isLoop = true;
  // One round takes 10 / 2 = 5 seconds, so the third point comes after 2.5, and another 5 seconds
  // lead to the same point at either frame rate.
  for (float frame : {0.01f, 0.05f}) {
    place(mover);
    run(mover, 2.5f + frame, frame);  // half of the 10 seconds, at speed 2
    expectAt(part, {4, 0, 4}, 0.01f);
    run(mover, 5, frame);
    expectAt(part, {4, 0, 4}, 0.01f);
  }
  info.AutoClose = info.isLoop = false;
  place(mover);
  // An open curve also takes 5 seconds: at 4.9 it is still under way, and the single frame of 0.2
  // that follows would overshoot to 5.1.
  run(mover, 4.9f);
  EXPECT_FALSE(mover.isMoveEnd);
  run(mover, 0.2f, 0.2f);  // also a long frame brings it to the very end
  EXPECT_TRUE(mover.isMoveEnd);
  expectAt(part, {4, 0, 0});

  info.moveSpeed = -1;  // it stays at its first point
  place(mover);
  run(mover, 1);
  expectAt(part, {0, 0, 0});
  EXPECT_THAT(logged(), ElementsAre());

  // A single point makes no curve. The part stays at its own place, not at x 5, and one message is
  // logged.
  info.splineNodePos = {{5, 0, 0}};
  place(mover);
  run(mover, 1);
  expectAt(part, {0, 0, 0});
  EXPECT_EQ(logged().size(), 1u);
}

TEST_F(MoversTest, StopsOnABrokenLineUntilItsFieldSaysSo) {
  BrokenLineAttribute mover;
  // Each point holds the condition for leaving it and the speed of the way to the next. The second
  // and third points share one place, so a way of no length has to be passed without getting
  // stuck.
  info.brokenLinePoints = {
      {.point = {0, 0, 0}, .activeType = BrokenLineActiveType::时间激活, .speed = 4},
      {.point = {0, 0, 2},
       .activeType = BrokenLineActiveType::时间激活,
       .speed = 2,
       .fieldId = 1,
       .enemyContainerID = 1,
       .activeTime = 3},
      {.point = {0, 0, 2}, .speed = 2},
      {.point = {0, 2, 2},
       .activeType = BrokenLineActiveType::怪物死光激活,
       .speed = 8,
       .fieldId = 1,
       .enemyContainerID = 2},
      {.point = {0, 2, 6}}};
  info.isSteering = true;
  place(mover);
  mover.UpdateFieldTime(1, 1, 9);  // it does not wait yet
  // The first 2 units at speed 4 take half a second; the rest of the time is spent waiting at the
  // second point.
  run(mover, 1);
  expectAt(part, {0, 0, 2});
  // Each of these four calls misses in one thing: another wave, another field, 2.9 seconds instead
  // of 3, and the end of a wave where a time is awaited.
  mover.UpdateFieldTime(1, 2, 9);
  mover.UpdateFieldTime(2, 1, 9);
  mover.UpdateFieldTime(1, 1, 2.9f);
  mover.EnemyWaveFinished(1, 1);
  run(mover, 1);
  expectAt(part, {0, 0, 2});
  mover.UpdateFieldTime(1, 1, 3);
  // At speed 2 the part has climbed about 1 of the 2 units, and steering makes it look upward.
  run(mover, 0.52f);
  expectAt(part, {0, 1, 2}, 0.05f);
  EXPECT_GT(part.forward().y, 0.9f);
  run(mover, 2);
  expectAt(part, {0, 2, 2});
  // This is the field and wave the fourth point names; the last 4 units at speed 8 take half a
  // second.
  mover.EnemyWaveFinished(1, 2);
  run(mover, 2);
  expectAt(part, {0, 2, 6});
  EXPECT_TRUE(mover.isMoveEnd);
}

TEST_F(MoversTest, LeavesTheRoadAtTheEndOfItsLine) {
  Ref<Object> pooled = SpawnManager::instance->GetSpawnObject(1);
  pooled->setActive(true);
  BrokenLineAttribute mover;
  // With one point the line is over as soon as it begins, so the first Update already gives the
  // obstacle back. Init and Reset alone must not do so.
  info.brokenLinePoints = {{.point = {1, 0, 0}}};
  info.autoRecycle = true;
  mover.Deserialize(info, *pooled);
  mover.Init(pooled, Object::create("part", pooled));
  mover.Reset();
  EXPECT_TRUE(pooled->isActive());
  mover.Update();
  EXPECT_FALSE(pooled->isActive());
  // The pool hands out the very same object, which proves that it was returned and not merely
  // switched off.
  EXPECT_EQ(SpawnManager::instance->GetSpawnObject(1), pooled);
}

TEST_F(MoversTest, FloatsAboutTheHeightOfItsPlace) {
  WaveObstacleAttribute mover;
  mover.GetCurve();
  // The second height shows that the middle of the wave is taken from the new place and not kept
  // from the first.
  for (float height : {2.f, 7.f}) {  // the second time it comes from the pool
    info.localPosition = {0, height, 0};
    place(mover);
    float lowest = 99, highest = 0;
    for (int i = 0; i < 200; ++i) {
      run(mover, 0.02f);
      // This mover shifts the crate itself, not the part in it.
      lowest = std::min(lowest, crate.position().y);
      highest = std::max(highest, crate.position().y);
    }
    EXPECT_NEAR(lowest, height - 0.5f, 0.01f);
    EXPECT_NEAR(highest, height + 0.5f, 0.01f);
  }
  // That is 4,320,000 seconds. A float of this size has steps of 0.5, so a time kept in one would
  // swallow frames of 0.02 and the obstacle would stand still.
  Clock::beginFrame(50 * 24 * 3600);  // the device stays on for weeks
  for (int i = 0; i < 5; ++i) {
    mover.Update();
    float before = crate.position().y;
    Clock::beginFrame(0.02f);
    mover.Update();
    EXPECT_NE(crate.position().y, before);
  }
}

TEST_F(MoversTest, HasOneBoxThatStartsItHoweverOftenItIsPlaced) {
  MoveObstacleAttribute mover;
  // Only active boxes are counted, so a box that is switched off for later use does no harm here.
  auto boxes = [&] { return crate.getAllBelow<BoxCollider>(Inactive::LeaveOut); };
  info.activeType = ActiveType::触发器激活;
  for (float size : {2.f, 6.f}) {
    info.triggerTargetInfo = std::make_shared<TriggerTargetData>();
    info.triggerTargetInfo->localScale = Vec3(1);
    info.triggerTargetInfo->localPosition.z = size;
    info.triggerTargetInfo->size = Vec3(size);
    // On the second round the box has to take the new size and place, 6 instead of 2, without a
    // second one appearing beside it.
    place(mover);
    ASSERT_EQ(boxes().size(), 1u);
    EXPECT_EQ(boxes()[0]->size().z, size);
    EXPECT_EQ(boxes()[0]->object().position().z, size);
  }
  // An obstacle that now waits for a wave must not keep an active box from its earlier use.
  info.activeType = ActiveType::怪物死光激活;
  place(mover);
  EXPECT_TRUE(boxes().empty());
}

TEST_F(MoversTest, SwingsAtAnyFrameRateAndOnlyOnTheScreen) {
  // The motor is a component and is driven by step itself, so no Update is called here.
  auto& motor = crate.add<ObstacleMotorCS>();
  motor.child = part;
  motor.PointB = {0, 0, 4};
  motor.Speed = 10;
  for (float frame : {0.01f, 0.02f, 0.1f}) {
    std::vector<float> places;
    for (float time = 0; time < 2; time += frame) {
      step(1, frame);
      places.push_back(part.position().z);
    }
    // The two extremes are compared, not places at fixed times: at each frame rate the swing has
    // to come within 0.5 of both 0 and 4.
    EXPECT_LT(*std::ranges::min_element(places), 0.5f) << frame;
    EXPECT_GT(*std::ranges::max_element(places), 3.5f) << frame;
  }
  // Off the screen the motor stops and its child is back at the start.
  motor.onBecameInvisible();
  step();
  expectAt(part, {0, 0, 0});
}

TEST_F(MoversTest, MovesAndTurnsWithinATime) {
  part.setLocalPosition({1, 0, 0});
  part.setLocalEuler({0, 350, 0});
  ObstacleMoreMovePosVO move(part, {3, 0, 0}, 1);
  ObstacleMoreMoveRotVO turn(part, {0, 10, 0}, 1);
  // Half the time gives half the way from x 1 to 3, which is 2. The angles are mixed as plain
  // numbers, (350 + 10) / 2 = 180, and not across zero.
  move.Update(0.5f);
  turn.Update(0.5f);
  EXPECT_EQ(part.localPosition(), Vec3(2, 0, 0));
  EXPECT_NEAR(part.localEuler().y, 180, 0.1f);  // the long way
  // Far more time than is left must end exactly at the target, not beyond it.
  move.Update(2);
  EXPECT_TRUE(move.IsComplete());
  EXPECT_EQ(part.localPosition(), Vec3(3, 0, 0));
  // A duration of 0 is complete on construction, with the target already set and no Update needed.
  EXPECT_TRUE(ObstacleMoreMovePosVO(part, {9, 0, 0}, 0).IsComplete());
  EXPECT_EQ(part.localPosition(), Vec3(9, 0, 0));

  part.setLocalEuler({0, 350, 0});
  ObstacleMultAnimMoveVO both;
  both.SetTrans(part);
  // Here the values are added to the present ones: x goes from 9 to 10. The turn by 20 degrees
  // takes 2 seconds, so after one it stands at 350 + 10, a full circle.
  both.SetPosMove({1, 0, 0}, 1);
  both.SetRotMove({0, 20, 0}, 2);
  both.Update(1);
  EXPECT_EQ(part.localPosition(), Vec3(10, 0, 0));
  EXPECT_NEAR(std::fmod(part.localEuler().y, 360.f), 0, 0.1f);
  // The move is over but the turn has a second left, and the whole is complete only when both are.
  EXPECT_FALSE(both.IsComplete());
  // Once the object is gone, the next Update has to end the animation without touching it.
  part.destroyNow();
  both.Update(0.1f);
  EXPECT_TRUE(both.IsComplete());
}

}  // namespace
