// Lets virtual players fight the first level, to see how hard it is and whether every run comes to its end:
//
//   fights [SEEDS] [idler|masher|fighter]...
//
// One game plays all fights. Errors that are logged on the way make it fail.
#include <cstdio>

#include "app/players/VirtualPlayer.h"
#include "core/data/GameDataManager.h"
#include "engine/Engine.h"
#include "engine/base/Clock.h"
#include "engine/base/Console.h"
#include "engine/base/EnumNames.h"
#include "engine/base/Numbers.h"
#include "engine/base/Random.h"
#include "engine/play/ScriptHand.h"
#include "engine/scene/Scene.h"
#include "engine/storage/FreshFolder.h"
#include "game/hero/control/Healthy.h"
#include "game/run/control/Master.h"
#include "game/run/roads/GroundManager.h"
#include "ui/flow/WQUIInterface.h"
#include "ui/menu/UIMain.h"
#include "ui/shell/panels/UIManager.h"

namespace {

using Kind = VirtualPlayer::Kind;

constexpr float kLoading = 30, kLongestFight = 900;  // seconds

struct Result {
  enum class End { Victory, Death, None } end = End::None;
  float seconds = 0, health = 0;  // the share that is left
  int road = 0;                   // on which it ended
};

bool isShown(const char* panel) {
  Ref<Object> shown = UIManager::instance->GetPanel(panel);
  return shown && shown->isActive();
}

void passUntil(const char* what, float seconds, const std::function<bool()>& isOver) {
  if (!ScriptHand::passUntil(isOver, seconds)) throw std::runtime_error(fmt::format("{} does not end", what));
}

Result fight(Kind kind, unsigned seed) {
  Random::seed(seed);
  UIManager::instance->GetPanel(UIMain::c_name)->send("OnClickStartGame");
  passUntil("loading", kLoading, Master::IsGameRun);
  VirtualPlayer::begin(kind);
  double start = Clock::now();
  passUntil("a fight", kLongestFight, [] { return isShown("UIGameResult") || isShown("PushPanel"); });
  Result result{
      .end = isShown("PushPanel") ? Result::End::Death : Result::End::Victory,
      .seconds = float(Clock::now() - start),
      .health = Healthy::instance->HPPercent(),
      .road = GroundManager::instance->roadIndex};
  VirtualPlayer::end();
  WQUIInterface::instance->GotoMenuScene(WQUIInterface::kMainMenu);
  passUntil("the way back", kLoading, [] {
    return !WQUIInterface::instance->isChanging() && isShown(UIMain::c_name);
  });
  return result;
}

void playAll(Kind kind, int seeds) {
  int victories = 0;
  float seconds = 0, health = 0;
  for (int seed = 1; seed <= seeds; ++seed) {
    Result result = fight(kind, seed);
    bool hasWon = result.end == Result::End::Victory;
    victories += hasWon;
    seconds += result.seconds / float(seeds);
    health += result.health;
    fmt::print("{} {}: {} after {:.0f} s on road {}, {:.0f} % health\n", *names(kind).nameOf(int(kind)), seed,
               hasWon ? "victory" : "death", result.seconds, result.road, result.health * 100);
    std::fflush(stdout);
  }
  fmt::print(
      "{}: {} of {} won, {:.0f} s, {:.0f} % health left in a victory\n\n", *names(kind).nameOf(int(kind)),
      victories, seeds, seconds, victories ? health * 100 / float(victories) : 0);
}

}  // namespace

int main(int count, char** words) {
  int seeds = count > 1 ? toInt(words[1], 1) : 20;
  std::vector<Kind> kinds;
  for (int i = 2; i < count; ++i)
    if (auto kind = valueOf<Kind>(words[i])) kinds.push_back(*kind);
  if (kinds.empty()) kinds = {Kind::Idler, Kind::Masher, Kind::Fighter};

  std::map<std::string, int> errors;
  Console::subscribe([&](const Console::Message& message) {
    if (message.kind > Console::Kind::Warning) ++errors[message.text];
  });
  FreshFolder player;
  ScriptHand::begin();
  Engine::start({.display = Display::None, .data = player.path(), .seed = 1});
  try {
    for (auto entered = Scene::load(0); !entered->isDone;) ScriptHand::passFrame();
    passUntil("the start", kLoading, [] { return isShown("SelectModelUI"); });
    UIMain::Show(true, true, 0, true);
    for (Kind kind : kinds) playAll(kind, seeds);
  } catch (const std::exception& error) {
    ++errors[error.what()];
  }
  Engine::stop();
  for (const auto& [text, times] : errors) fmt::print("{} x {}\n", times, text);
  return errors.empty() ? 0 : 1;
}
