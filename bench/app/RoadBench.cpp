#include <benchmark/benchmark.h>

#include "app/roads/RoadViewer.h"
#include "engine/Engine.h"
#include "engine/render/Graphics.h"
#include "engine/scene/Object.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Template.h"
#include "engine/storage/Resources.h"

namespace {

constexpr const char* kEnemies[] = {"Enemy/Imp", "Enemy/Crow", "Enemy/Ram"};
constexpr int kCrowd = 10;
constexpr float kFrame = 0.02f;

// The hero and ten enemies on a road, so many metres after the beginning of the first one. `LP_NUM_THREADS=0` keeps the
// drawing on one core.
void picturesOfARoad(benchmark::State& state) {
  Engine::start({.display = Display::Hidden,
                 .content = Resources::ownFolder().parent_path() / "tests/play/Roads",
                 .seed = 1});
  auto entered = Scene::load("Boot");
  while (!entered->isDone) Engine::step(kFrame);
  Object& view = Scene::get<RoadViewer>()->object();
  view.setPosition({view.position().x, view.position().y, float(state.range(0))});
  for (int i = 0; i < kCrowd; ++i) {
    Object& enemy = Resources::load<Template>(kEnemies[i % std::size(kEnemies)])->copy();
    enemy.setPosition({float(i % 4) - 1.5f, 0, float(state.range(0)) + 1.1f * float(i - kCrowd / 2)});
  }
  for (int i = 0; i < 10; ++i) Engine::step(kFrame);
  Graphics::picture();
  for (auto _ : state) {
    Engine::step(kFrame);
    benchmark::DoNotOptimize(Graphics::picture());
  }
  Engine::stop();
}
BENCHMARK(picturesOfARoad)
    ->ArgName("metres")
    ->Arg(60)   // snow
    ->Arg(200)  // a garden
    ->Arg(350)  // a river
    ->Arg(500)  // a tunnel
    ->MeasureProcessCPUTime()
    ->UseRealTime()
    ->Unit(benchmark::kMillisecond);

}  // namespace
