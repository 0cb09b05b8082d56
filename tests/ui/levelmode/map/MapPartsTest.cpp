/*
 * Checks three small parts of the map without the whole game: the dots along the road, the
 * scrolling, and the switch that sets a tester's progress. The objects are built by hand, and
 * their fields are filled before the call or activation that uses them.
 */
#include "ui/levelmode/map/MapParts.h"

#include "tests/support/StoreTest.h"
#include "ui/levelmode/map/MapScroller.h"

namespace {

struct MapPartsTest : StoreTest {
  MapPartsTest() : StoreTest({1150}) {}
};

TEST_F(MapPartsTest, DotsLieBetweenTheLevels) {
  Object& road = Object::create("road");
  // The gaps are 10, 30 and 5 and the wished distance is 9, so they take 1, 3 and 0 dots. The
  // spacing stretches to 10, which puts dots at 10, 20, 30 and 40. The fifth child is the template
  // at index 0, which deleting the dots leaves in place.
  for (float x : {0.f, 10.f, 40.f, 45.f}) Object::create("level", road).setLocalPosition({x, 0, 3});
  auto& dots = road.add<MapInitPoint>();
  dots.m_pointContainer = Object::create("dots");
  dots.m_point = Object::create("dot", *dots.m_pointContainer);
  dots.m_distance = 9;
  dots.InitPoiont();
  ASSERT_EQ(dots.m_pointContainer->childCount(), 5) << "none where two levels are near";
  for (int i = 1; i <= 4; ++i) EXPECT_EQ(dots.m_pointContainer->child(i).localPosition(), Vec3(10 * i, 0, 0));
  dots.DeleteAllPoints();
  EXPECT_EQ(dots.m_pointContainer->childCount(), 1);
}

TEST_F(MapPartsTest, OnlyATallMapScrolls) {
  auto& map = Object::create("map").add<MapScroller>();
  map.generalCollider(0, 600);
  map.OnDrag({0, -90});
  step();
  EXPECT_EQ(map.object().localPosition().y, 0);
  map.Reset(Vec3(0));
  map.generalCollider(0, 1500);
  EXPECT_EQ(map.minY, -200);
  // The drag goes far beyond minY, and the map may need many frames to follow it.
  map.OnDrag({0, -900});
  for (int i = 0; i < 200; ++i) step();
  EXPECT_LT(map.object().localPosition().y, -150);
}

TEST_F(MapPartsTest, TestersChooseTheirProgress) {
  // The lower number comes second, to show that progress is set to the value and not added to or
  // merely raised.
  for (int level : {20, 5}) {
    // Created inactive, so that m_levelData is there when activation applies it.
    Object& tester = Object::createInactive("tester");
    tester.add<OpenAllLevel>().m_levelData = level;
    tester.setActive(true);
    EXPECT_EQ(count(1150), level);
  }
}

}  // namespace
