// Guards the boss challenge: nobody can rest there, and whoever watches out gets on.
#include <gtest/gtest.h>

#include "app/players/Fights.h"
#include "app/players/VirtualPlayer.h"
#include "engine/Engine.h"
#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "tests/support/NoErrors.h"
#include "ui/hud/run/GameRunBossUI.h"

namespace {

struct FirstBoss {
  bool isBeaten = false;
  float seconds = 0;  // until it or the hero falls
};

// The seed is set before the fight is entered, so that the same chance rules it from the start.
// The wait ends at a beaten boss or at PushPanel, whichever comes first.
FirstBoss meetFirstBoss(VirtualPlayer::Kind kind, unsigned seed) {
  constexpr int kChallenge = 502;
  constexpr float kLongest = 600;  // seconds
  auto isBeaten = [] { return !GameRunBossUI::s_bossCount->empty(); };
  Random::seed(seed);
  Fights::enter(kChallenge);
  VirtualPlayer::begin(kind);
  double start = Clock::now();
  Fights::passUntil("the first boss", kLongest, [&] { return isBeaten() || Fights::isShown("PushPanel"); });
  // Asks again which of the two ended the wait, and does so before the fight is left.
  FirstBoss boss{isBeaten(), float(Clock::now() - start)};
  VirtualPlayer::end();
  Fights::leave();
  return boss;
}

// With a beginner's gear.
TEST(BossChallengeTest, WhoOnlyStandsThereFallsSoonAndWhoWatchesOutWins) {
  constexpr int kTries = 3;
  constexpr float kSoon = 100;  // seconds
  NoErrors noErrors;
  Fights::startGame(Display::None);
  float stood = 0;
  for (unsigned seed = 1; seed <= kTries; ++seed) {
    // Each try adds its share of the mean: 90, 120 and 60 seconds add 30, 40 and 20, which makes
    // 90 and passes. Both kinds of player meet the boss with the same seeds.
    stood += meetFirstBoss(VirtualPlayer::Kind::Idler, seed).seconds / kTries;
    EXPECT_TRUE(meetFirstBoss(VirtualPlayer::Kind::Fighter, seed).isBeaten) << "seed " << seed;
  }
  EXPECT_LT(stood, kSoon);
  Engine::stop();
}

}  // namespace
