/*
 * Times two services that game code calls often: sending an event to its listeners and reading a
 * saved value. `Listener` only counts, so the time of an event is that of the dispatch.
 */
#include <benchmark/benchmark.h>

#include "core/events/CoreEvents.h"
#include "core/events/GameEventDispatcher.h"
#include "core/saved/Saved.h"
#include "engine/Engine.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"

namespace {

struct Listener : Component {
  static const Class description;
  void hear() { ++heard; }
  int heard = 0;
};
const Class Listener::description = Class::of<Listener>("Listener");

void eventTo100Listeners(benchmark::State& state) {
  for (int i = 0; i < 100; ++i)
    GameEventDispatcher::addListener<G_HealthEvent>(
        Object::create("listener").add<Listener>(), &Listener::hear);
  G_HealthEvent event;
  for (auto _ : state) GameEventDispatcher::dispatcherEvent(nullptr, event);
  Engine::clear();
}
BENCHMARK(eventTo100Listeners)->Unit(benchmark::kMicrosecond);

// Each store has a key of its own, so the two runs do not share a value. It is set once before the
// loop, which then times reads alone.
void readOfASavedValue(benchmark::State& state, Store store) {
  Saved<int> coins{store == Store::Plain ? "plainCoins" : "scrambledCoins", store};
  coins = 1200;
  for (auto _ : state) benchmark::DoNotOptimize(coins.get());
  Engine::clear();
}
BENCHMARK_CAPTURE(readOfASavedValue, plain, Store::Plain);
BENCHMARK_CAPTURE(readOfASavedValue, scrambled, Store::Scrambled);

}  // namespace
