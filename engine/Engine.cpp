#include "engine/Engine.h"

#include "engine/animation/Motion.h"
#include "engine/animation/PartMover.h"
#include "engine/base/Clock.h"
#include "engine/base/Routine.h"
#include "engine/device/Answers.h"
#include "engine/graph/BehaviourGraph.h"
#include "engine/input/Input.h"
#include "engine/physics/Physics.h"
#include "engine/scene/DelayedCalls.h"
#include "engine/scene/Life.h"
#include "engine/scene/Roots.h"
#include "engine/scene/Scene.h"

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
  Input::beginFrame();
  Answers::deliver();
  Scene::step();
  Life::firstFrames();
  fixedSteps();
  Physics::contacts();
  Life::frame();
  Routine::frameStep();
  DelayedCalls::step();
  Motion::stepAll();
  PartMover::stepAll();
  BehaviourGraph::handleEvents();
  Life::lateFrame();
  Life::burials();
}

void Engine::clear() {
  Roots::endAll();
  Life::burials();
  Input::reset();
  Answers::forget();
  Clock::restart();
  nextFixedStep = Clock::kFixedStep;
}
