/*
 * Checks widgets that show a number by how many rows or pictures are active. showCells copies the
 * first row when there are too few and deactivates those left over, which stay in the vector for
 * later. UIPositionPoint puts the full sprite on the dot of the current page, and UILevelStar puts
 * it on as many stars as it is given, within the number of pictures it has.
 */
#include "ui/shell/widgets/Cells.h"

#include "engine/ui/Button.h"
#include "tests/support/CanvasTest.h"
#include "ui/shell/remote/IptvPanel.h"
#include "ui/shell/widgets/UILevelStar.h"
#include "ui/shell/widgets/UIPositionPoint.h"

namespace {

struct CellsTest : CanvasTest {
  Asset<Sprite> full = std::make_shared<Sprite>(), empty = std::make_shared<Sprite>();

  // A picture counts when it is active and has the full sprite. Sprites are told apart by
  // identity, so full and empty may be equal in content.
  int countOf(const std::vector<Ref<Image>>& images) {
    return int(std::ranges::count_if(images, [&](const Ref<Image>& image) {
      return image->object().isActive() && image->sprite() == full;
    }));
  }
};

TEST_F(CellsTest, AsManyAsNeededAreShown) {
  std::vector<Ref<Object>> rows;
  EXPECT_THROW(showCells(rows, 3), std::runtime_error) << "there is nothing to copy";
  rows = {place("row", canvas, {0, 0}, {10, 10})};
  // The 3 comes first and makes two copies. The smaller counts reuse them, so there are still
  // three rows at the end, and even 0 keeps the row to copy from.
  for (int count : {3, 1, 0, 2}) {
    showCells(rows, count);
    EXPECT_EQ(std::ranges::count_if(rows, [](const Ref<Object>& row) { return row->isActive(); }), count);
  }
  EXPECT_EQ(rows.size(), 3u);
}

TEST_F(CellsTest, TheRemoteControlVisitsCopiesAsTheFirst) {
  Object& panel = place("panel", canvas, {0, 0}, {100, 100});
  auto& keys = panel.add<IptvPanel>();
  Object& row = place("row", panel, {0, 0}, {10, 10});
  auto button = [this](Object& below, const char* name) {
    return Ref<Control>(place(name, below, {0, 0}, {9, 9}).add<Button>());
  };
  Ref<Control> buy = button(row, "buy");
  button(row, "hint");  // only for fingers
  Ref<Control> close = button(panel, "close");
  // Three rows turn this list into buy, buy, buy, close. The default button therefore has to move
  // from index 1 to 3 to remain close, and the hint stays out of the list in the copies too.
  keys.buttonList = {buy, close};
  keys.defaultButtonIndex = 1;
  std::vector<Ref<Object>> rows{row};
  showCells(rows, 3);
  // The third row is just hidden now, and its button keeps its place in the list.
  showCells(rows, 2);
  ASSERT_EQ(keys.buttonList.size(), 4u);
  for (int i = 0; i < 3; ++i) EXPECT_EQ(keys.buttonList[i]->object().parent(), rows[i].get());
  EXPECT_EQ(keys.buttonList[1]->object().name(), "buy");
  EXPECT_EQ(keys.buttonList[keys.defaultButtonIndex], close);
}

TEST_F(CellsTest, DotsShowThePage) {
  UIPositionPoint& pages = Object::create("pages", &canvas).add<UIPositionPoint>();
  pages.m_listNode = {place("dot", pages.object(), {0, 0}, {10, 10}).get<Image>()};
  pages.m_spriteNodesFill = full;
  pages.m_spriteNodesEmpty = empty;
  // Pages count from 0, so page 2 of 3 is the last dot.
  pages.init(2, 3);
  EXPECT_EQ(countOf(pages.m_listNode), 1);
  EXPECT_EQ(pages.m_listNode[2]->sprite(), full);
  EXPECT_EQ(pages.m_listNode[2]->object().localPosition().x, 50);
  // A negative number of pages shows no dots.
  pages.init(0, -1);
  EXPECT_EQ(countOf(pages.m_listNode), 0);
}

TEST_F(CellsTest, StarsAreNeverMoreThanThereAre) {
  UILevelStar& stars = Object::create("stars", &canvas).add<UILevelStar>();
  for (int i = 0; i < 3; ++i)
    stars.m_listBlood.push_back(place("star", stars.object(), {0, 0}, {9, 9}).get<Image>());
  stars.m_stringBlood = full;
  stars.m_stringEmpty = empty;
  // With three pictures, 7 becomes 3 and -1 becomes 0.
  for (auto [wanted, shown] : {std::pair(2, 2), {7, 3}, {-1, 0}}) {
    stars.init(wanted);
    EXPECT_EQ(stars.GetBloodNumber(), shown);
    EXPECT_EQ(countOf(stars.m_listBlood), shown);
  }
}

}  // namespace
