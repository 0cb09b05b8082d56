/*
 * Drives a ScrollView with simulated fingers and with the focus, and checks where its content
 * comes to rest. The window is 200 high and the content 1000, so there are 800 units to scroll; a
 * share of 0 is the top and 1 is the end. Tests that release a finger while the list moves give it
 * a throw, and they step on to let it play out.
 */
#include "engine/ui/ScrollView.h"

#include "engine/ui/Button.h"
#include "engine/ui/Pointers.h"
#include "tests/support/CanvasTest.h"

namespace {

struct ScrollViewTest : CanvasTest {
  Object& window = place("window", canvas, {0, 0}, {200, 200});
  Object& content = place("content", window, {0, 0}, {200, 1000});
  ScrollView& scroll = window.add<ScrollView>();
};

TEST_F(ScrollViewTest, AFlungListComesToRestAtItsEnd) {
  content.get<Rectangle>()->setSize({200, 500});
  EXPECT_EQ(scroll.share().y, 0) << "it starts at its top";
  press({0, -90});
  // The finger moves 180 of the 300 units that can be scrolled, so the throw has to cover the rest
  // and stop at the end.
  for (float y = -60; y <= 90; y += 30) drag({0, y});
  release({0, 90});
  stepFor(3);
  EXPECT_NEAR(scroll.share().y, 1, 0.001f);
  content.get<Rectangle>()->setSize({200, 800});
  scroll.setShare({0, 0.5f});
  EXPECT_FLOAT_EQ(scroll.share().y, 0.5f);
}

TEST_F(ScrollViewTest, AListStaysWhereAFingerHasHeldIt) {
  press({0, -90});
  for (float y = -60; y <= 60; y += 30) drag({0, y});
  // The finger rests for a second, so the speed of the drag has to be forgotten before the
  // release.
  stepFor(1);
  float held = scroll.contentPosition().y;
  release({0, 60});
  stepFor(2);
  EXPECT_NEAR(scroll.contentPosition().y, held, 1);
}

TEST_F(ScrollViewTest, AFingerStopsAFlungListAndClicksNothing) {
  int clicks = 0;
  auto& button = place("row", content, {0, 0}, {200, 1000}).add<Button>();
  button.clicked.add(canvas, [&] { ++clicks; });
  press({0, -90});
  for (float y = -60; y <= 0; y += 30) drag({0, y});
  release({0, 0});
  step(3);
  // The list still glides after three steps. This press only catches it, so the button below must
  // neither shrink nor click.
  press({0, 0});
  EXPECT_EQ(button.pressScale(), 1);
  float caught = scroll.contentPosition().y;
  step(5);
  release({0, 0});
  stepFor(0.1f);
  EXPECT_EQ(scroll.contentPosition().y, caught);
  EXPECT_EQ(clicks, 0);
  tap({0, 0});
  EXPECT_EQ(clicks, 1) << "once it stands";
}

TEST_F(ScrollViewTest, AListThatLosesRowsShowsItsEnd) {
  scroll.setShare({0, 1});
  content.get<Rectangle>()->setSize({200, 300});
  EXPECT_FLOAT_EQ(scroll.share().y, 1);
  content.get<Rectangle>()->setSize({200, 50});
  // Content smaller than its window has nothing to scroll and lies at the top: 100 - 25 = 75.
  EXPECT_EQ(scroll.contentPosition().y, 75) << "at the top of its window";
}

TEST_F(ScrollViewTest, AListInAWindowThatGrowsStillEndsAtItsEdge) {
  scroll.setShare({0, 1});
  window.get<Rectangle>()->setSize({200, 400});
  EXPECT_FLOAT_EQ(scroll.share().y, 1);
}

TEST_F(ScrollViewTest, AListThatWasHiddenBeyondItsEndComesBackWhole) {
  press({0, 50});
  drag({0, 0});
  drag({0, -90});
  EXPECT_LT(scroll.share().y, 0);
  // Hiding the window ends the drag and brings the list back within its ends at once, without a
  // step.
  window.setActive(false);
  window.setActive(true);
  EXPECT_EQ(scroll.share().y, 0);
  release({0, -90});
  content.get<Rectangle>()->setSize({200, 900});
  EXPECT_EQ(scroll.share().y, 0) << "no finger holds it any more";
}

TEST_F(ScrollViewTest, TheFocusOfARemoteControlIsScrolledIntoSight) {
  Object& shelf = Object::create("shelf", &content);
  shelf.add<Rectangle>().setSize({200, 1000});
  std::vector<Object*> rows;
  for (int i = 0; i < 10; ++i) rows.push_back(&place("row", shelf, {0, 450 - i * 100.f}, {200, 100}));
  auto isInSight = [&](int row) {
    // Half the window less half a row leaves 50 on either side, with 0.1 for rounding.
    float middle = window.toLocal(rows[row]->position()).y;
    return middle >= -50.1f && middle <= 50.1f;
  };
  for (int row : {0, 1, 5, 9, 4, 0}) {
    Pointers::select(rows[row]);
    stepFor(0.5f);
    EXPECT_TRUE(isInSight(row)) << row;
  }
  scroll.setShare({0, 1});
  // The loop ended with this same row, so the focus does not change and the list must not jump
  // back.
  Pointers::select(rows[0]);
  stepFor(0.5f);
  EXPECT_EQ(scroll.share().y, 1) << "a finger may scroll away from it";
}

TEST_F(ScrollViewTest, AThrownListStopsForTheFocus) {
  press({0, -90});
  for (float y = -60; y <= 60; y += 30) drag({0, y});
  release({0, 60});
  Object& row = place("row", content, {0, 0}, {200, 100});
  // The row is already in sight, so revealing it needs no scrolling and only has to end the throw.
  row.setPosition(window.position());
  ScrollView::reveal(row);
  stepFor(1);
  EXPECT_NEAR(row.position().y, window.position().y, 0.01f);
}

TEST_F(ScrollViewTest, TheLastOfTwoFingersMovesTheList) {
  press({0, -50});
  drag({0, -20});
  touch(Touch::Phase::Began, {0, 80}, 1);
  touch(Touch::Phase::Moved, {0, 60}, 1);
  float start = scroll.contentPosition().y;
  drag({0, -90});
  EXPECT_EQ(scroll.contentPosition().y, start);
  release({0, -90});
  touch(Touch::Phase::Moved, {0, 70}, 1);
  // The second finger went from 60 to 70, and the list follows by just that difference.
  EXPECT_NEAR(scroll.contentPosition().y, start + 10, 0.01f);
}

TEST_F(ScrollViewTest, AListThatWasStoppedBeyondItsEndReturns) {
  press({0, 50});
  drag({0, 0});
  drag({0, -90});
  release({0, -90});
  // Two steps are too few for the way back, so the tap catches the list beyond its top.
  step(2);
  EXPECT_LT(scroll.share().y, 0);
  tap({0, 0});
  stepFor(2);
  EXPECT_NEAR(scroll.share().y, 0, 0.001f);
}

}  // namespace
