#include "engine/Engine.h"

#include "engine/base/Clock.h"
#include "engine/base/Routine.h"
#include "engine/scene/DelayedCalls.h"
#include "engine/scene/Life.h"
#include "engine/scene/Roots.h"
#include "engine/scene/Scene.h"
#include "engine/storage/Http.h"
#include "engine/storage/Preferences.h"

namespace {

double nextFixedStep = Clock::kFixedStep;

void fixedSteps() {
  for (; nextFixedStep <= Clock::now(); nextFixedStep += Clock::kFixedStep) {
    Clock::beginFixedStep();
    Life::fixedStep();
    Routine::fixedStep();
    Clock::endFixedStep();
  }
}

}  // namespace

void Engine::step(float seconds) {
  Clock::beginFrame(seconds);
  Http::step();
  Scene::step();
  Life::firstFrames();
  fixedSteps();
  Life::frame();
  Routine::frameStep();
  DelayedCalls::step();
  Life::lateFrame();
  Life::burials();
  Preferences::commit();
}

void Engine::clear() {
  Roots::endAll();
  Life::burials();
  Preferences::close();
  Http::forget();
  Clock::restart();
  nextFixedStep = Clock::kFixedStep;
}
