// Lets virtual players fight level 5, to see how hard it is and whether every run comes to its end:
//
//   fights [SEEDS] [idler|masher|careless|fighter]... [FRAMES A SECOND]
//
// One game plays all fights. Errors that are logged on the way make it fail.
#include <cstdio>

#include "app/players/Fights.h"
#include "app/players/PlayerTool.h"
#include "app/players/VirtualPlayer.h"
#include "engine/Engine.h"
#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "game/hero/control/Healthy.h"
#include "game/run/roads/GroundManager.h"

namespace {

using Kind = VirtualPlayer::Kind;

constexpr int kLevel = 5;             // for which a beginner's gear just suffices
constexpr float kLongestFight = 900;  // seconds

struct Game {
  Game() { Fights::startGame(Display::None); }
  ~Game() { Engine::stop(); }
};

struct Result {
  bool isVictory = false;
  float seconds = 0, health = 0;  // percents that are left
  int road = 0;                   // on which it ended
};

Result fight(Kind kind, unsigned seed) {
  Random::seed(seed);
  Fights::offerLevel(kLevel);
  Fights::enter();
  VirtualPlayer::begin(kind);
  double start = Clock::now();
  Fights::passUntil("a fight", kLongestFight, [] {
    return Fights::isShown("UIGameResult") || Fights::isShown("PushPanel");
  });
  Result result{
      .isVictory = Fights::isShown("UIGameResult"),
      .seconds = float(Clock::now() - start),
      .health = Healthy::instance->HPPercent() * 100,
      .road = GroundManager::instance->roadIndex};
  VirtualPlayer::end();
  Fights::leave();
  return result;
}

void playAll(Kind kind, int seeds) {
  std::string name = nameOf(kind);
  int victories = 0;
  float seconds = 0, health = 0;
  for (int seed = 1; seed <= seeds; ++seed) {
    Result result = fight(kind, seed);
    victories += result.isVictory;
    seconds += result.seconds;
    health += result.health;
    fmt::print("{} {}: {} after {:.0f} s on road {}, {:.0f} % health\n", name, seed,
               result.isVictory ? "victory" : "death", result.seconds, result.road, result.health);
    std::fflush(stdout);
  }
  fmt::print("{}: {} of {} won, {:.0f} s each, {:.0f} % health left in a victory\n\n", name, victories, seeds,
             seconds / float(seeds), victories ? health / float(victories) : 0);
}

}  // namespace

int main(int count, char** words) {
  return PlayerTool::run(
      count, words, 20, {Kind::Idler, Kind::Masher, Kind::Fighter},
      [](const PlayerTool::Kinds& kinds, int seeds) {
        Game game;
        for (Kind kind : kinds) playAll(kind, seeds);
      });
}
