#include <benchmark/benchmark.h>

#include "app/players/Fights.h"
#include "app/players/VirtualPlayer.h"
#include "engine/Engine.h"
#include "engine/debug/Allocations.h"
#include "engine/render/Graphics.h"
#include "engine/scene/Scene.h"
#include "game/enemies/fields/EnemyControl.h"
#include "game/enemies/figures/EnemyManager.h"
#include "game/hero/control/Healthy.h"
#include "game/run/roads/GroundManager.h"
#include "ui/flow/doors/WQUIInterface.h"

namespace {

constexpr int kLevel = 4;  // it has every kind of enemy, and no lessons
constexpr std::size_t kEnemies = 10;
constexpr float kFrame = 0.02f;
constexpr int kEndless = 1'000'000;  // health

// Ten enemies around the hero, who strikes all the time. Nobody dies.
void enterFight(Display display) {
  Fights::startGame(display);
  Fights::offerLevel(kLevel);
  Fights::enter();
  EnemyManager& enemies = *EnemyManager::instance;
  enemies.InitEnemyAttributes({{.enemyID = 1, .hp = kEndless}, {.enemyID = 2, .hp = kEndless}});
  VirtualPlayer::begin(VirtualPlayer::Kind::Masher);
  Fights::passUntil("the way to a fight", 30, [] { return GroundManager::instance->hasFieldActive; });
  while (enemies.enemyList.size() < kEnemies)
    for (const auto& entrance : Scene::getAll<EnemyControl>())
      if (enemies.enemyList.size() < kEnemies) entrance->CreateEnemy();
  VirtualPlayer::end();
  for (int i = 0; i < 200; ++i) Engine::step(kFrame);
}

void stepFight() {
  Healthy::instance->HealthyValue(Healthy::instance->maxHP);
  WQUIInterface::instance->ReleaseAttackSkill();
  Engine::step(kFrame);
}

// Without its drawing, but with the HUD. `quiet` is the share of frames that take no memory; in the others something
// appears for the first time. `tests/play/Crowd.play` watches over that.
void rulesOfAFullFight(benchmark::State& state) {
  enterFight(Display::None);
  long before = Allocations::count();
  int quiet = 0;
  for (auto _ : state) {
    long taken = Allocations::count();
    stepFight();
    quiet += Allocations::count() == taken;
  }
  state.counters["allocations"] = double(Allocations::count() - before) / double(state.iterations());
  state.counters["quiet"] = double(quiet) / double(state.iterations());
  Engine::stop();
}
BENCHMARK(rulesOfAFullFight)->Unit(benchmark::kMicrosecond);

// With a graphics card that is all software here. `LP_NUM_THREADS=0` keeps it on one core, which compares better on a
// busy machine.
void picturesOfAFullFight(benchmark::State& state) {
  enterFight(Display::Hidden);
  Graphics::picture();
  for (auto _ : state) {
    stepFight();
    benchmark::DoNotOptimize(Graphics::picture());
  }
  Engine::stop();
}
BENCHMARK(picturesOfAFullFight)->MeasureProcessCPUTime()->UseRealTime()->Unit(benchmark::kMillisecond);

// What the two lines above pay for reading the picture back, which a window does not do.
void readingAPicture(benchmark::State& state) {
  enterFight(Display::Hidden);
  Graphics::picture();
  for (auto _ : state) benchmark::DoNotOptimize(Graphics::picture());
  Engine::stop();
}
BENCHMARK(readingAPicture)->Unit(benchmark::kMillisecond);

}  // namespace
