// The cost of the widgets in a frame without their drawing. There are 20 panels of 50 widgets.
#include <benchmark/benchmark.h>

#include "engine/Engine.h"
#include "engine/input/Input.h"
#include "engine/scene/Object.h"
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

namespace {

Object& makePanels() {
  Object& canvas = Object::create("Canvas");
  canvas.add<Canvas>();
  for (int i = 0; i < 20; ++i) {
    Object& panel = Object::create("panel", &canvas);
    for (int j = 0; j < 50; ++j) {
      Object& widget = Object::create("widget", &panel);
      widget.add<Button>();
      widget.add<Image>();
      Object::create("caption", &widget).add<Text>().setText("升级");
    }
  }
  return canvas;
}

void stillPanels(benchmark::State& state) {
  makePanels();
  for (auto _ : state) Engine::step(0.02f);
  Engine::clear();
}
BENCHMARK(stillPanels)->Unit(benchmark::kMicrosecond);

// In every frame a widget is shown or hidden, as in a fight.
void panelsWhileTheTreeChanges(benchmark::State& state) {
  Object& canvas = makePanels();
  for (auto _ : state) {
    canvas.makeFirstSibling();
    Engine::step(0.02f);
  }
  Engine::clear();
}
BENCHMARK(panelsWhileTheTreeChanges)->Unit(benchmark::kMicrosecond);

// A finger rests on an empty corner, so the canvas has to ask all widgets.
void aFingerOnPanels(benchmark::State& state) {
  makePanels();
  Input::feedTouch(0, Touch::Phase::Began, {5, 5});
  for (auto _ : state) Engine::step(0.02f);
  Engine::clear();
}
BENCHMARK(aFingerOnPanels)->Unit(benchmark::kMicrosecond);

}  // namespace
