// Lets new players of each kind fight their way through all levels, to see where they get stuck, when they need new gear
// and where they walk with nothing to do:
//
//   careers [SEEDS] [masher|careless|fighter]... [spends] [FRAMES A SECOND]
//
// They buy gear when a fight was hard, and with `spends` whatever they can afford after each one. A career takes a few seconds.
// Errors that are logged on the way make it fail.
#include <algorithm>
#include <cstdio>
#include <map>
#include <string_view>

#include "app/players/Career.h"
#include "app/players/PlayerTool.h"

namespace {

using Kind = VirtualPlayer::Kind;

constexpr int kLastLevel = 12;
constexpr int kMostFights = 60;  // who has not won by then never will

// What all careers of a kind have met on a level.
struct Stage {
  int fights = 0, victories = 0, deaths = 0, shoppings = 0;
  float seconds = 0, longest = 0, health = 0, worst = 0, power = 0;
  float fighting = 0, quiet = 0;
  int longWalks = 0;
  Pace::Walk walk;

  void add(const Career::Fight& fight) {
    ++fights;
    victories += fight.isVictory;
    deaths += !fight.isVictory + fight.hasRevived;
    shoppings += !fight.gear.empty();
    seconds += fight.seconds;
    longest = std::max(longest, fight.seconds);
    worst = std::max(worst, fight.worst);
    if (fight.isVictory) health += fight.health;
    power += float(fight.power);
    fighting += fight.pace.fighting() * 100;
    quiet += fight.pace.quiet() * 100;
    longWalks += fight.pace.longWalks;
    if (fight.pace.longest.seconds > walk.seconds) walk = fight.pace.longest;
  }
};

// "4: 纸翼 x 2, 阿灯"
std::string purchasesOf(const Career::Fight& fight) {
  std::map<std::string, int> counts;
  for (const std::string& thing : fight.gear) ++counts[thing];
  std::vector<std::string> texts;
  for (const auto& [thing, count] : counts)
    texts.push_back(count > 1 ? fmt::format("{} x {}", thing, count) : thing);
  return fmt::format("  {}: {}", fight.level, fmt::join(texts, ", "));
}

void play(Kind kind, int seed, Career::Shops shops, std::map<int, Stage>& stages) {
  Career career(kind, unsigned(seed), shops);
  std::string purchases, falls;
  int fights = 0;
  for (; Career::level() < kLastLevel && fights < kMostFights; ++fights) {
    Career::Fight fight = career.fight();
    stages[fight.level].add(fight);
    if (!fight.gear.empty()) purchases += purchasesOf(fight);
    if (!fight.defeat.empty())
      falls += fmt::format("  {}: {} in {:.0f} s", fight.level, fight.defeat, fight.fall);
  }
  fmt::print("{} {}: level {} after {} fights\n  gear after{}\n  defeats  {}\n", nameOf(kind), seed,
             Career::level(), fights, purchases, falls);
  std::fflush(stdout);
}

void playAll(Kind kind, int seeds, Career::Shops shops) {
  std::map<int, Stage> stages;
  for (int seed = 1; seed <= seeds; ++seed) play(kind, seed, shops, stages);
  fmt::print(
      "\n{:9}level  won  deaths  seconds  longest  health  worst  power  new gear  enemies  quiet  long "
      "walks  longest\n",
      nameOf(kind));
  for (const auto& [level, stage] : stages) {
    auto fights = float(stage.fights);
    fmt::print(
        "{:14}{:5}{:8}{:9.0f}{:9.0f}{:6.0f} %{:5.0f} %{:7.0f}{:10}{:7.0f} %{:5.0f} %{:12.1f}{:7.1f} s on "
        "road {} at {:.0f}\n",
        level, stage.victories, stage.deaths, stage.seconds / fights, stage.longest,
        stage.health / float(std::max(stage.victories, 1)), stage.worst, stage.power / fights,
        stage.shoppings, stage.fighting / fights, stage.quiet / fights, float(stage.longWalks) / fights,
        stage.walk.seconds, stage.walk.road, stage.walk.place);
  }
  fmt::print("\n");
}

}  // namespace

int main(int count, char** words) {
  int others = int(std::remove(words, words + count, std::string_view("spends")) - words);
  auto shops = others < count ? Career::Shops::AfterEachFight : Career::Shops::AfterHardFights;
  return PlayerTool::run(
      others, words, 4, {Kind::Masher, Kind::Careless, Kind::Fighter},
      [shops](const PlayerTool::Kinds& kinds, int seeds) {
        for (Kind kind : kinds) playAll(kind, seeds, shops);
      });
}
