// Lets virtual players fight duels on each rank, with its gear:
//
//   duels [SEEDS] [idler|masher|careless|fighter]... [FRAMES A SECOND]
//
// On rank 0 a new player fights his first duel, on the others one of those who fight there. In the end it tells how each role has
// fared from rank 4 on, where all meet.
// One game plays all duels. Errors that are logged on the way make it fail.
#include <cstdio>
#include <map>

#include "app/players/Fights.h"
#include "app/players/PlayerTool.h"
#include "app/players/VirtualPlayer.h"
#include "engine/Engine.h"
#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "game/pk/Challenge.h"
#include "game/pk/Duel.h"
#include "game/pk/HeroFighter.h"
#include "game/pk/PKAIControl.h"

namespace {

using Kind = VirtualPlayer::Kind;

constexpr int kRanks = 11, kFirstOfAllRoles = 4;
constexpr float kPatience = 150;                // seconds
constexpr float kShortest = 20, kLongest = 90;  // seconds that a duel should take

struct Game {
  Game() { Fights::startGame(Display::None); }
  ~Game() { Engine::stop(); }
};

struct Result {
  float seconds = 0, hero = 0, foe = 0;  // the shares of their health that are left
  int heroRole = 0, foeRole = 0;
  bool isWon() const { return hero > foe; }
};

struct Share {
  int won = 0, all = 0;
  void add(bool isWon) {
    won += isWon;
    ++all;
  }
  int percent() const { return all ? 100 * won / all : 0; }
};

Result duel(Kind kind, int rank, unsigned seed) {
  Random::seed(1000 * rank + seed);  // each rank has pairs of its own
  Challenge{.hero = rank == Challenge::kFirstDuel ? 0 : Challenge::kAnybody, .rank = rank}.begin();
  Fights::passUntil("the opening", 30, [] { return Duel::instance && Duel::instance->isOn(); });
  VirtualPlayer::begin(kind);
  double start = Clock::now();
  Fights::passUntil("a duel", kPatience, [=] {
    return !Duel::instance || Duel::instance->isDecided() || Clock::now() - start > 110;
  });
  const Fighter &hero = Duel::instance->hero(), &foe = Duel::instance->opponent();
  Result result{float(Clock::now() - start), hero.healthShare(), foe.healthShare(), hero.role, foe.role};
  VirtualPlayer::end();
  Fights::leave();
  return result;
}

void playAll(Kind kind, int seeds) {
  std::map<int, Share> as, against;  // by role
  for (int rank = Challenge::kFirstDuel; rank <= kRanks; ++rank) {
    int won = 0, odd = 0;
    float seconds = 0, shortest = kPatience, longest = 0;
    for (int seed = 1; seed <= seeds; ++seed) {
      Result result = duel(kind, rank, seed);
      won += result.isWon();
      if (rank >= kFirstOfAllRoles) {
        as[result.heroRole].add(result.isWon());
        against[result.foeRole].add(result.isWon());
      }
      odd += result.seconds < kShortest || result.seconds > kLongest;
      seconds += result.seconds;
      shortest = std::min(shortest, result.seconds);
      longest = std::max(longest, result.seconds);
    }
    fmt::print(
        "{} at rank {}: {} of {} won, {:.0f} s each, from {:.0f} to {:.0f}, {} too short or too long\n",
        nameOf(kind), rank, won, seeds, seconds / float(seeds), shortest, longest, odd);
    std::fflush(stdout);
  }
  for (const auto& [role, share] : as)
    fmt::print("{} wins {} % as role {}, and {} % against it\n", nameOf(kind), share.percent(), role + 1,
               against[role].percent());
}

}  // namespace

int main(int count, char** words) {
  return PlayerTool::run(
      count, words, 10, {Kind::Idler, Kind::Masher, Kind::Fighter},
      [](const PlayerTool::Kinds& kinds, int seeds) {
        Game game;
        for (Kind kind : kinds) playAll(kind, seeds);
      });
}
