/*
 * Checks the arithmetic of a fighter's flight or slide after a hit, without a scene. A flight is
 * begun with the data of a hit and a direction, advanced in small steps whose signed ways are
 * added up, and may be bounced or begun again midway.
 */
#include "game/pk/DuelFlight.h"

#include <gtest/gtest.h>

#include <cmath>

namespace {

struct Flown {
  float seconds = 0, way = 0, top = 0;
};

Flown fly(DuelFlight& flight) {
  Flown flown;
  // The limit of ten seconds turns a flight that does not end into a failed check instead of a
  // hang.
  while (!flight.isOver() && flown.seconds < 10) {
    flown.way += flight.advance(0.02f);
    flown.top = std::max(flown.top, flight.height());
    flown.seconds += 0.02f;
  }
  return flown;
}

TEST(DuelFlightTest, AHitThrowsUpAndAway) {
  DuelFlight flight;
  flight.begin({.height = 2, .distance = 3}, -1);
  Flown flown = fly(flight);
  // Rising 2 m takes sqrt(2 * 2 / 25) = 0.4 s, and falling as long again.
  EXPECT_NEAR(flown.seconds, 0.8f, 0.03f) << "up and down at 25 m/s²";
  EXPECT_NEAR(flown.top, 2, 0.05f);
  EXPECT_NEAR(flown.way, -3, 0.1f);
  EXPECT_EQ(flight.height(), 0);
}

TEST(DuelFlightTest, ASlideStopsWhereTheHitSays) {
  DuelFlight flight;
  flight.begin({.distance = 2, .slowing = 8}, 1);
  EXPECT_NEAR(fly(flight).way, 2, 0.05f);
}

TEST(DuelFlightTest, DataWithoutSlowingNeverMakeHimVanish) {
  DuelFlight flight;
  flight.begin({.distance = 2, .slowing = 0}, 1);
  EXPECT_TRUE(flight.isOver());
  flight.begin({.distance = -2, .slowing = 4}, 1);
  EXPECT_TRUE(flight.isOver());

  flight.begin({.height = 2, .distance = 4, .slowing = 0}, 1);
  flight.advance(0.2f);
  flight.bounce();
  Flown flown = fly(flight);
  EXPECT_LT(flown.seconds, 1);
  EXPECT_EQ(flown.way, 0);
}

TEST(DuelFlightTest, OffTheEdgeHeComesBackWithWhatIsLeftOfHisSpeed) {
  DuelFlight flight;
  // The speed is what the slowing uses up in the 0.8 s of flight: 30 * 0.8 = 24. The bounce leaves
  // about 6, now backwards.
  flight.begin({.height = 2, .slowing = 30}, 1);  // 24 m/s at first
  flight.advance(0.02f);
  flight.bounce();
  EXPECT_LT(flight.advance(0.02f), -0.05f);
  fly(flight);
  EXPECT_EQ(flight.height(), 0);

  flight.begin({.height = 2, .slowing = 10}, 1);  // 8 m/s, and a bounce costs 18
  flight.advance(0.1f);
  // 8 is less than 18, so no speed is left in either direction.
  flight.bounce();
  EXPECT_EQ(fly(flight).way, 0);
}

TEST(DuelFlightTest, AHitInTheAirRaisesHimAgain) {
  DuelFlight flight;
  flight.begin({.height = 2}, 1);
  flight.advance(0.3f);
  float height = flight.height();
  flight.begin({.height = 1}, 1);
  EXPECT_FLOAT_EQ(flight.top(), height) << "but not down";
  flight.begin({.height = 3}, 1);
  EXPECT_NEAR(fly(flight).top, 3, 0.1f);
}

}  // namespace
