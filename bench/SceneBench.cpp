/*
 * Times the basic work of a scene: a frame of many components, copying a tree, switching pooled
 * objects off and on, and destroying many children with their parent. The small components here do
 * next to nothing themselves, so the time goes to the engine around them.
 */
#include <benchmark/benchmark.h>

#include "engine/Engine.h"
#include "engine/base/Routine.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"

namespace {

struct Counter : Component {
  static const Class description;
  void onFrame() override { ++frames; }
  int frames = 0;
  Ref<Object> partner;
  std::string label = "counter";
};
const Class Counter::description =
    Class::of<Counter>("Counter")
        .field("frames", &Counter::frames)
        .field("partner", &Counter::partner)
        .field("label", &Counter::label);

void frameOf1000Components(benchmark::State& state) {
  for (int i = 0; i < 1000; ++i) Object::create("object").add<Counter>();
  // The first frame runs untimed, so what new components need once is not counted.
  Engine::step(0.02f);
  for (auto _ : state) Engine::step(0.02f);
  Engine::clear();
}
BENCHMARK(frameOf1000Components)->Unit(benchmark::kMicrosecond);

void copyOf60Objects(benchmark::State& state) {
  Object& original = Object::createInactive("figure");
  Object* parent = &original;
  // Every sixth part becomes the parent of the following ones: part 0 holds 1 to 6, part 6 holds 7
  // to 12. With the root that makes 60 objects in a deep tree, not a flat list.
  for (int i = 0; i < 59; ++i) {
    Object& part = Object::create("part", parent);
    // Each part refers to the root of its own tree, so the copy meets references to an object that
    // is being copied too.
    part.add<Counter>().partner = original;
    if (i % 6 == 0) parent = &part;
  }
  for (auto _ : state) {
    original.copy().destroyNow();
    state.PauseTiming();
    Engine::step(0.02f);
    state.ResumeTiming();
  }
  Engine::clear();
}
BENCHMARK(copyOf60Objects)->Unit(benchmark::kMicrosecond);

struct Waiter : Component {
  static const Class description;
  void onEnabled() override { wait(); }
  // At 0.02 seconds a frame the wait lasts 5000 frames, so what is measured is mostly starting and
  // dropping routines, not waking them.
  Routine wait() {
    while (true) co_await seconds(100);
  }
};
const Class Waiter::description = Class::of<Waiter>("Waiter");

// Switches a tenth of the objects, each with a running routine, off and on again, as a pool does.
void poolOfObjectsThatWait(benchmark::State& state) {
  std::vector<Object*> objects;
  for (int i = 0; i < state.range(0); ++i) {
    objects.push_back(&Object::create("object"));
    objects.back()->add<Waiter>();
  }
  Engine::step(0.02f);
  for (auto _ : state) {
    // Of 300 objects this switches 30, of 3000 it switches 300. The frame after it is timed as
    // well.
    for (std::size_t i = 0; i < objects.size(); i += 10) {
      objects[i]->setActive(false);
      objects[i]->setActive(true);
    }
    Engine::step(0.02f);
  }
  Engine::clear();
}
BENCHMARK(poolOfObjectsThatWait)->Arg(300)->Arg(3000)->Unit(benchmark::kMicrosecond);

void shapesThatEndAtOnce(benchmark::State& state) {
  for (auto _ : state) {
    state.PauseTiming();
    Object& all = Object::create("all");
    for (int i = 0; i < state.range(0); ++i) Object::create("shape", &all).add<MeshRenderer>();
    Engine::step(0.02f);
    state.ResumeTiming();
    all.destroyNow();
    state.PauseTiming();
    Engine::clear();
    state.ResumeTiming();
  }
}
BENCHMARK(shapesThatEndAtOnce)->Arg(1000)->Arg(10000)->Unit(benchmark::kMicrosecond);

}  // namespace
