/*
 * Lays out three children of a list along each of four directions and checks how the rest close up
 * when one drops out. The fixture builds the list inactive, sets the spacing and direction, places
 * the children and only then switches it on. Hidden and destroyed children are both tried.
 */
#include "ui/shell/lists/AutoSort.h"

#include "tests/support/EngineTest.h"
#include "ui/shell/lists/UISortItem.h"

namespace {

using testing::ElementsAre;

struct AutoSortTest : EngineTest {
  // Makes children that stand in this order, 100 units apart. They are made in another order.
  Object& row(SortDirect direct, Vec3 way) {
    Object& list = Object::createInactive("list");
    auto& sort = list.add<AutoSort>();
    sort.itemSize = 100;
    sort.direct = direct;
    // Making "1" before "0" tells the order of places from the order of creation: a list sorted by
    // creation would put "1" first.
    for (int i : {1, 0, 2}) {
      Object& child = Object::create(std::to_string(i), list);
      child.add<UISortItem>();
      child.setLocalPosition(Vec3(7, 5, 3) + way * float(100 * i));
    }
    list.setActive(true);
    return list;
  }
};

TEST_F(AutoSortTest, HiddenItemsLeaveNoGap) {
  const std::pair<SortDirect, Vec3> ways[] = {
      {SortDirect::TopToBottm, -kUp},
      {SortDirect::BottomToTop, kUp},
      {SortDirect::LeftToRight, kRight},
      {SortDirect::RightToLeft, -kRight}};
  for (const auto& [direct, way] : ways) {
    Object& list = row(direct, way);
    // The extra "way = way" makes a plain copy, because older C++ lets no lambda capture a
    // structured binding directly.
    auto places = [&, way = way] {
      std::vector<float> along;
      for (const char* name : {"0", "1", "2"})
        along.push_back(glm::dot(list.find(name)->localPosition() - Vec3(7, 5, 3), way));
      return along;
    };
    list.find("1")->setActive(false);
    EXPECT_THAT(places(), ElementsAre(0, 100, 100)) << "the hidden one keeps its place";
    list.find("1")->setActive(true);
    EXPECT_THAT(places(), ElementsAre(0, 100, 200));
  }
}

TEST_F(AutoSortTest, ADestroyedItemLeavesNoGapEither) {
  Object& list = row(SortDirect::LeftToRight, kRight);
  list.find("1")->destroy();
  step();
  // The third child stood at 7 + 200 = 207 and moves up by one size to 107.
  EXPECT_EQ(list.find("2")->localPosition(), Vec3(107, 5, 3));
}

}  // namespace
