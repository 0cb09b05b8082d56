#include <benchmark/benchmark.h>

#include "engine/Engine.h"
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
  Engine::step(0.02f);
  for (auto _ : state) Engine::step(0.02f);
  Engine::clear();
}
BENCHMARK(frameOf1000Components)->Unit(benchmark::kMicrosecond);

void copyOf60Objects(benchmark::State& state) {
  Object& original = Object::createInactive("figure");
  Object* parent = &original;
  for (int i = 0; i < 59; ++i) {
    Object& part = Object::create("part", parent);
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

}  // namespace
