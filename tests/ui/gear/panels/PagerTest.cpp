/*
 * Checks the page counter alone, without a real screen. It covers going round at both ends, tables
 * whose page numbers have gaps, and the callback on a change.
 */
#include "ui/gear/panels/Pager.h"

#include "tests/support/PanelTest.h"

namespace {

struct PagerTest : PanelTest {
  // Plays '>' and '<' as steps from page 1 and joins the pages reached. With three pages, ">>>>"
  // gives 2312 and "<<<" then 132. With no pages it stays at 0.
  std::string turn(int count, const std::string& ways) {
    pager.init(1, count);
    std::string pages;
    for (char way : ways) {
      way == '>' ? pager.Next() : pager.Previous();
      pages += std::to_string(pager.page());
    }
    return pages;
  }
  Pager& pager = Object::create("panel", *UIManager::instance->UIRoot).add<Pager>();
};

TEST_F(PagerTest, PagesGoRoundAndRound) {
  EXPECT_EQ(turn(3, ">>>><<<"), "2312132");
  EXPECT_EQ(turn(1, "><"), "11");
  EXPECT_EQ(turn(0, "><"), "00");
}

TEST_F(PagerTest, PagesThatAnUpdateLeftOutArePassed) {
  struct {
    int wanted, shown;
  } const kPages[] = {{2, 2}, {3, 4}, {1, 2}, {5, 5}, {6, 2}, {0, 5}};
  // A missing page moves on to the next that exists: 3 becomes 4, and 6 goes round to 2. Page 0
  // means the last one, 5.
  for (auto [wanted, shown] : kPages) {
    pager.init(wanted, std::vector{2, 4, 5});
    EXPECT_EQ(pager.page(), shown) << wanted;
  }
  pager.Next();
  pager.Next();
  EXPECT_EQ(pager.page(), 4);
  pager.Previous();
  pager.Previous();
  EXPECT_EQ(pager.page(), 5);
  // Page 5 is still in the new list, so nothing turns. The second list lacks it, and the search
  // goes round to 1.
  EXPECT_FALSE(pager.renew({3, 5}));
  EXPECT_TRUE(pager.renew({1, 2}));
  EXPECT_EQ(pager.page(), 1);
}

TEST_F(PagerTest, OnlyAnotherPageIsTold) {
  int turned = 0;
  pager.turned = Callback<>([&] { ++turned; });
  // Neither starting nor turning to the page already shown may call back.
  pager.init(1, 2);
  pager.turnTo(1);
  EXPECT_EQ(turned, 0);
  pager.Next();
  EXPECT_EQ(turned, 1);
}

}  // namespace
