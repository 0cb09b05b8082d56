/*
 * Times the frames of one fixed scene, a road of boxes with twenty figures on it, first with no
 * display and then with a hidden one whose picture is fetched in each round. Both benchmarks start
 * the engine, let `addFight` build the scene through `addFigure` and `addShape`, and stop the
 * engine at the end, so building stays outside the timed loop.
 */
#include <benchmark/benchmark.h>

#include "engine/Engine.h"
#include "engine/render/Camera.h"
#include "engine/render/Graphics.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"
#include "engine/storage/Resources.h"

namespace {

Object& addShape(Object& parent, const char* mesh, Vec3 position, Vec3 scale, const Rgba& colour) {
  Object& object = Object::create(mesh, &parent);
  object.setLocalPosition(position);
  object.setLocalScale(scale);
  MeshRenderer& renderer = object.add<MeshRenderer>();
  renderer.mesh = Resources::load<Mesh>(mesh);
  renderer.colour = colour;
  return object;
}

// A figure has 3 shapes on its axis and 5 on either side, so 13 in all. Twenty figures and the 10
// road boxes make 270 renderers.
void addFigure(Vec3 position, const Rgba& colour) {
  Object& figure = Object::create("Figure");
  figure.setPosition(position);
  addShape(figure, "Shapes/Pebble", {0, 1, 0}, {0.6f, 0.8f, 0.6f}, colour);
  addShape(figure, "Shapes/Sphere", {0, 1.7f, 0}, Vec3(0.6f), {0.95f, 0.8f, 0.65f});
  addShape(figure, "Shapes/Pebble", {0, 1.9f, 0}, {0.65f, 0.35f, 0.6f}, colour);
  // The sign mirrors the x offset, so the same line puts a shape at -0.4 and at 0.4.
  for (float side : {-1.0f, 1.0f}) {
    addShape(figure, "Shapes/Capsule", {0.4f * side, 1, 0}, {0.5f, 0.6f, 0.5f}, colour);
    addShape(figure, "Shapes/Sphere", {0.4f * side, 0.7f, 0.1f}, Vec3(0.25f), colour);
    addShape(figure, "Shapes/Capsule", {0.15f * side, 0.4f, 0}, {0.5f, 0.7f, 0.5f}, colour);
    addShape(figure, "Shapes/Pebble", {0.15f * side, 0.1f, 0.1f}, {0.25f, 0.2f, 0.4f}, colour);
    addShape(figure, "Shapes/Sphere", {0.15f * side, 1.75f, 0.27f}, Vec3(0.08f), {0.1f, 0.1f, 0.15f});
  }
}

void addFight() {
  Object& eye = Object::create("Eye");
  eye.setPosition({13, 3.5f, 0});
  eye.setEuler({10, -90, 0});
  eye.add<Camera>().fieldOfView = 35;
  for (int i = 0; i < 10; ++i)
    addShape(eye.root(), "Shapes/Box", {0, -0.5f, i * 4 - 20.0f}, {5, 1, 4}, {0.4f, 0.4f, 0.5f});
  // The figures take the lanes -1, 0 and 1 in turn, from z = -7 to 6.3. Blue rises from 0.2 to
  // 0.96 and so stays below 1.
  for (int i = 0; i < 20; ++i) addFigure({i % 3 - 1.0f, 0, i * 0.7f - 7}, {0.3f, 0.5f, 0.2f + i * 0.04f});
}

// The work of the processor for a picture, without the drawing itself. A phone has to do it, too.
void seeRoadAndTwentyFigures(benchmark::State& state) {
  Engine::start({.display = Display::None});
  addFight();
  for (auto _ : state) Engine::step(0.02f);
  Engine::stop();
}
BENCHMARK(seeRoadAndTwentyFigures)->Unit(benchmark::kMicrosecond);

// The whole picture. This machine has no graphics card, so the processor draws it.
void drawRoadAndTwentyFigures(benchmark::State& state) {
  Engine::start({.display = Display::Hidden});
  addFight();
  for (auto _ : state) {
    Engine::step(0.02f);
    benchmark::DoNotOptimize(Graphics::picture());
  }
  Engine::stop();
}
BENCHMARK(drawRoadAndTwentyFigures)->Unit(benchmark::kMillisecond);

}  // namespace
