#include <benchmark/benchmark.h>

#include "app/arena/figures/Hero.h"
#include "app/arena/figures/Imp.h"
#include "bench/Allocations.h"
#include "engine/Engine.h"
#include "engine/render/Graphics.h"
#include "engine/scene/Scene.h"

namespace {

constexpr int kImps = 10;
constexpr float kFrame = 0.02f;

Hero& enterFight(Display display) {
  Engine::start({.display = display, .seed = 1});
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
  Hero& hero = enterFight(Display::None);
  Allocations before;
  for (auto _ : state) {
    hero.strike();
    Engine::step(kFrame);
  }
  state.counters["allocations"] = before.perRound(state);
  Engine::stop();
}
BENCHMARK(rulesOfAFullFight)->Unit(benchmark::kMicrosecond);

// With a graphics card that is all software here. `LP_NUM_THREADS=0` keeps it on one core, which compares better on a
// busy machine.
void picturesOfAFullFight(benchmark::State& state) {
  enterFight(Display::Hidden);
  Graphics::picture();
  for (auto _ : state) {
    Engine::step(kFrame);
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
