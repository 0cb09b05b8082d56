/*
 * Times the physics of many trigger boxes that move in every frame, and the end of a whole crowd
 * at once. The components place their boxes as a function of the clock and a phase, so neighbours
 * keep meeting and parting. Each benchmark names the touching layers before it adds objects, and
 * clears the engine afterwards so that the next one starts empty.
 */
#include <benchmark/benchmark.h>

#include <cmath>

#include "engine/Engine.h"
#include "engine/base/Clock.h"
#include "engine/physics/Collider.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"
#include "engine/scene/Project.h"

namespace {

struct Drifter : Component {
  static const Class description;
  void onFrame() override {
    float time = static_cast<float>(Clock::now()) + phase;
    // x stays within 2 of the middle and z within 3 of the phase, so the phase decides which part
    // of the road a box roams.
    object().setPosition({std::sin(time * 3) * 2, 1, phase + std::cos(time * 2) * 3});
  }
  void onContactStay(Collider&) override { ++felt; }
  float phase = 0;
  int felt = 0;
};
const Class Drifter::description = Class::of<Drifter>("Drifter");

// The layer also names the object. With 280 at a spacing of 0.5 and 20 at 7, the phases reach
// 139.5 and 133, so both groups share one stretch.
void addDrifters(int count, const char* layer, float spacing) {
  for (int i = 0; i < count; ++i) {
    Object& object = Object::create(layer);
    object.setLayer(Project::layer(layer));
    BoxCollider& box = object.add<BoxCollider>();
    box.setTrigger(true);
    box.setSize({1, 2, 1});
    object.add<Drifter>().phase = static_cast<float>(i) * spacing;
  }
}

// A crowded road. Pickups and blades do not touch each other, but they touch the fighters.
void contactsOf300MovingTriggers(benchmark::State& state) {
  Project::use({.layers = {{"Obstacle", "Fighter"}, {"Fighter", ""}}});
  addDrifters(280, "Obstacle", 0.5f);
  addDrifters(20, "Fighter", 7);
  for (int i = 0; i < 100; ++i) Engine::step(0.02f);
  for (auto _ : state) Engine::step(0.02f);
  Engine::clear();
}
BENCHMARK(contactsOf300MovingTriggers)->Unit(benchmark::kMicrosecond);

// Turns its box as well, so the cost of boxes at an angle can be compared with that of `Drifter`.
struct Dancer : Drifter {
  static const Class description;
  void onFrame() override {
    Drifter::onFrame();
    object().setEuler({0, static_cast<float>(Clock::now()) * 57 + phase, 0});
  }
};
const Class Dancer::description = Class::of<Dancer, Drifter>("Dancer");

// Boxes that stand so close that each touches about ten others.
template <class Behaviour>
void addCrowd(int count, Object* parent = nullptr) {
  constexpr float kSpacing = 0.074f;
  for (int i = 0; i < count; ++i) {
    Object& object = Object::create("box", parent);
    BoxCollider& box = object.add<BoxCollider>();
    box.setTrigger(true);
    box.setSize({1, 2, 1});
    object.add<Behaviour>().phase = static_cast<float>(i) * kSpacing;
    // Called by hand to put the box in its place before the first step. Otherwise the whole crowd
    // would begin in one spot.
    object.get<Behaviour>()->onFrame();
  }
}

template <class Behaviour>
void crowdThatTouches(benchmark::State& state) {
  Project::use({.layers = {{"Default", "Default"}}});
  addCrowd<Behaviour>(int(state.range(0)));
  for (int i = 0; i < 50; ++i) Engine::step(0.02f);
  for (auto _ : state) Engine::step(0.02f);
  Engine::clear();
}
BENCHMARK(crowdThatTouches<Drifter>)->Arg(300)->Unit(benchmark::kMicrosecond);
BENCHMARK(crowdThatTouches<Dancer>)->Arg(300)->Unit(benchmark::kMicrosecond);

// The time for each object must not grow with the number of objects.
void crowdThatEndsAtOnce(benchmark::State& state) {
  Project::use({.layers = {{"Default", "Default"}}});
  for (auto _ : state) {
    // Only `destroyNow` is timed. Building the crowd, its two frames and the clearing happen while
    // the clock stands.
    state.PauseTiming();
    Object& all = Object::create("all");
    addCrowd<Drifter>(int(state.range(0)), &all);
    for (int i = 0; i < 2; ++i) Engine::step(0.02f);
    state.ResumeTiming();
    all.destroyNow();
    state.PauseTiming();
    Engine::clear();
    state.ResumeTiming();
  }
}
BENCHMARK(crowdThatEndsAtOnce)->Arg(300)->Arg(3000)->Unit(benchmark::kMicrosecond);

}  // namespace
