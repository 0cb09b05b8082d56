// The record of an obstacle as a designer has placed it.
#include "engine/animation/ClipPlayer.h"
#include "game/obstacles/ObstacleComponent.h"
#include "tests/support/EngineTest.h"

namespace {

struct ObstacleCaptureTest : EngineTest {
  Object& board = Object::create("Board");
  ObstacleComponent& obstacle = board.add<ObstacleComponent>();
};

TEST_F(ObstacleCaptureTest, AJumpIsStoredWithTheSpringsThatAreThere) {
  obstacle.triggerResult = TriggerResult::弹跳;
  obstacle.data.flySpeed = 9;
  TriggerResultData& jump = obstacle.triggerData;
  int number = 0;
  for (Ref<Object>* spring :
       {&jump.openMechanism1, &jump.openMechanism2, &jump.openMechanism3, &jump.openMechanism4}) {
    *spring = Object::create("Spring", board);
    (*spring)->setLocalPosition({0, 0, float(++number)});
    (*spring)->setActive(number % 2 == 0);
  }
  ObstacleComponentFieldInfo record = obstacle.Serialized();
  // Each active spring adds a bit of its own: the second gives 2 and the fourth 8. The third is
  // off and adds nothing, yet its place is stored all the same.
  EXPECT_EQ(record.mechanismCount, 2 + 8);
  EXPECT_EQ(record.openMechanism3, Vec3(0, 0, 3));
  EXPECT_EQ(record.flySpeed, 9);

  obstacle.type = ObstacleType::折线移动;
  EXPECT_EQ(obstacle.Serialized().mechanismCount, 0) << "one that only passes by does nothing to the hero";
}

TEST_F(ObstacleCaptureTest, OnlyWhatStartsItIsStored) {
  obstacle.type = ObstacleType::两点移动;
  obstacle.data.activeDistance = 7;
  obstacle.data.activeTime = 8;
  obstacle.data.PointB = {0, 0, 4};
  // With the start left as it was, the distance of 7 is stored and the time of 8 comes out as 0.
  // Under another kind of start the distance is 0 too, while PointB, which belongs to the
  // movement, stays.
  EXPECT_EQ(obstacle.Serialized().activeDistance, 7);
  EXPECT_EQ(obstacle.Serialized().activeTime, 0);
  obstacle.data.activeType = ActiveType::怪物死光激活;
  EXPECT_EQ(obstacle.Serialized().activeDistance, 0);
  EXPECT_EQ(obstacle.Serialized().PointB, Vec3(0, 0, 4));
}

TEST_F(ObstacleCaptureTest, PartsThatTakeTurnsAreFoundByTheirNumbers) {
  obstacle.multiAnimList.resize(2);
  obstacle.multiAnimList[1].isActive = true;
  obstacle.data.multiAnimDef.nextTime = 3;
  Object& part = Object::create("1", board);
  part.add<ClipPlayer>();
  // The list has two entries, 0 and 1, so a part called 7 fits none of them, and entry 0 finds no
  // part of its name.
  Object::create("7", board);
  obstacle.AddMultiAnimListObj();
  obstacle.AddMultiAnimListAnim();
  obstacle.CheckMultAnim();
  EXPECT_FALSE(obstacle.multiAnimList[0].animTarget);
  EXPECT_EQ(obstacle.multiAnimList[1].animTarget, Ref(part));
  EXPECT_TRUE(obstacle.multiAnimList[1].anim);
  // Entry 0 is not active and takes the common value of 3. Entry 1 is active and keeps its own.
  EXPECT_EQ(obstacle.multiAnimList[0].nextTime, 3);
  EXPECT_NE(obstacle.multiAnimList[1].nextTime, 3);
  EXPECT_THAT(obstacle.GetMultiAnimName(5), testing::ElementsAre("空"));
}

}  // namespace
