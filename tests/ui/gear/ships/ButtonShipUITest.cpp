/*
 * Checks the button of a ship that comes and goes by the wall clock and gives coins once in each
 * visit, and that it lies at the place fitting the cleared levels. The fixture sets the clock to a
 * fixed noon and builds the button inactive, so its fields are filled before show() wakes it.
 * pass() then moves the clock and lets the button look at it.
 */
#include "ui/gear/ships/ButtonShipUI.h"

#include "engine/base/Clock.h"
#include "engine/base/Dates.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Text.h"
#include "tests/support/StoreTest.h"
#include "ui/gear/ships/ShipTimeSystem.h"

namespace {

struct ButtonShipUITest : StoreTest {
  ButtonShipUITest() : StoreTest({1, 2, 100, 1150}) {
    Clock::setWallTicks(Date(2024, 3, 7, 12).ticks());
    Object& canvas = Object::create("canvas");
    canvas.add<Canvas>();
    label = Object::create("label", canvas).add<Text>();
    Object& ship = Object::createInactive("ship", canvas);
    button = ship.add<ButtonShipUI>();
    button->m_labelTime = label;
    button->m_listShip = {{.m_toPosition = {1, 0, 0}, .m_minLevel = 1, .m_maxLevel = 4},
                          {.m_toPosition = {2, 0, 0}, .m_minLevel = 4, .m_maxLevel = 9}};
  }

  void show() { button->object().setActive(true); }
  // The ship looks at the clock once a second.
  void pass(int seconds) {
    Clock::setWallTicks(Date::now().plusSeconds(seconds - 0.5).ticks());
    // Slightly longer than the second between two looks, so at least one look falls into it.
    stepFor(1.1f);
  }
  int coinsAfterClick() {
    button->onClickButton();
    return count(2);
  }

  Ref<Text> label;
  Ref<ButtonShipUI> button;
};

TEST_F(ButtonShipUITest, CoinsComeOnceInEachOfTheShipsVisits) {
  show();
  pass(0);
  // The wait is 150 seconds: 02:30 at the start, 01:30 after 60, and ready after 90 more.
  EXPECT_EQ(label->text(), "02:30");
  EXPECT_EQ(coinsAfterClick(), 0);
  pass(60);
  EXPECT_EQ(label->text(), "01:30");
  pass(90);
  EXPECT_EQ(label->text(), "可领取");
  EXPECT_EQ(coinsAfterClick(), 100);
  // A second click in the same visit adds nothing.
  EXPECT_EQ(coinsAfterClick(), 100);
  EXPECT_EQ(label->text(), "已领取");
  ShipTimeSystem::instance->showAllTime(label);
  EXPECT_EQ(label->text(), "05:00");

  // The visit began at second 150 and lasts 300, so at 450 the ship is gone. Another 150 seconds
  // bring the next visit and the next 100 coins.
  pass(300);
  EXPECT_EQ(coinsAfterClick(), 100) << "it has left";
  pass(150);
  EXPECT_EQ(coinsAfterClick(), 200);
  pass(-86400);
  EXPECT_EQ(label->text(), "02:30") << "the clock was set back";
}

TEST_F(ButtonShipUITest, TheShipLiesBetweenTheLastLevelAndTheNext) {
  // One cleared level gives the first place and four give the second. Three lie at the end of the
  // first range, below the second, and match neither.
  const std::pair<int, float> kCases[] = {{0, 0}, {1, 1}, {3, 0}, {4, 2}, {9, 0}};  // cleared levels, x
  for (auto [cleared, x] : kCases) {
    give(1150, cleared - count(1150));
    // Put back to zero, so that a case without a place is not judged by the position of the case
    // before.
    button->object().setLocalPosition(Vec3(0));
    show();
    EXPECT_EQ(button->object().localPosition().x, x) << cleared;
    button->object().setActive(false);
  }
}

}  // namespace
