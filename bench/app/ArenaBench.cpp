#include <benchmark/benchmark.h>

#include "app/arena/figures/Hero.h"
#include "app/arena/figures/Imp.h"
#include "bench/Allocations.h"
#include "engine/Engine.h"
#include "engine/scene/Scene.h"

namespace {

constexpr int kImps = 8;
constexpr float kFrame = 0.02f;

Hero& enterFight() {
  Engine::start({.display = Display::None, .seed = 1});
  auto entered = Scene::load("Arena");
  while (!entered->isDone) Engine::step(kFrame);
  Hero& hero = *Scene::get<Hero>();
  hero.health().maximum = 1e6f;
  hero.health().change(1e6f);
  for (int i = 0; i < kImps; ++i) {
    Object& imp = Resources::load<Template>("Arena/Imp")->copyInactive();
    imp.setPosition({0, 0, float(i) - kImps / 2});
    imp.get<Imp>()->enter(hero.object());
    imp.get<Health>()->maximum = 1e6f;
    imp.setActive(true);
  }
  for (int i = 0; i < 100; ++i) Engine::step(kFrame);
  return hero;
}

// A fight without its drawing: the hero strikes all the time, with imps around him.
void rulesOfAFullFight(benchmark::State& state) {
  Hero& hero = enterFight();
  Allocations before;
  for (auto _ : state) {
    hero.strike();
    Engine::step(kFrame);
  }
  state.counters["allocations"] = before.perRound(state);
  Engine::stop();
}
BENCHMARK(rulesOfAFullFight)->Unit(benchmark::kMicrosecond);

}  // namespace
