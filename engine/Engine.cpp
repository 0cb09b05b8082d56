/*
 * Starts the engine's parts, runs the frame loop and takes everything down again. run() turns the
 * time from Pace into frames, frame() may split a long one into several steps, and step() moves
 * each part forward once in a fixed order. clear() empties the running game and puts clock, input
 * and similar state back to their beginning, and stop() calls it before it closes the devices.
 */
#include "engine/Engine.h"

#include "engine/animation/Motion.h"
#include "engine/animation/PartMover.h"
#include "engine/audio/Speaker.h"
#include "engine/base/Clock.h"
#include "engine/base/Console.h"
#include "engine/base/Global.h"
#include "engine/base/Random.h"
#include "engine/base/Routine.h"
#include "engine/debug/FrameCost.h"
#include "engine/debug/OverlayWindow.h"
#include "engine/device/Application.h"
#include "engine/device/Desktop.h"
#include "engine/device/DeviceClass.h"
#include "engine/device/DeviceMessages.h"
#include "engine/device/Pace.h"
#include "engine/device/StandInDevice.h"
#include "engine/graph/BehaviourGraph.h"
#include "engine/input/Input.h"
#include "engine/input/WindowEvents.h"
#include "engine/physics/Physics.h"
#include "engine/render/Atmosphere.h"
#include "engine/render/Graphics.h"
#include "engine/render/Screen.h"
#include "engine/scene/DelayedCalls.h"
#include "engine/scene/Life.h"
#include "engine/scene/Project.h"
#include "engine/scene/Roots.h"
#include "engine/scene/Scene.h"
#include "engine/storage/Files.h"
#include "engine/storage/Http.h"
#include "engine/storage/LogFile.h"
#include "engine/storage/Preferences.h"
#include "engine/storage/Resources.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Pointers.h"

namespace {

constexpr float kShortStep = 1 / 30.0f;  // seconds, at most

double nextFixedStep = Clock::kFixedStep;
float speed = 1;
bool isStepDrawn = true;
Global<bool> hasShortSteps;

void fixedSteps() {
  // Catches up with the frame clock, so a short frame may run no fixed step and a long one
  // several. The remainder carries over, because the next time advances by whole steps.
  for (; nextFixedStep <= Clock::now(); nextFixedStep += Clock::kFixedStep) {
    Clock::beginFixedStep();
    Life::fixedStep();
    Routine::fixedStep();
    Clock::endFixedStep();
  }
}

}  // namespace

void Engine::start(const EngineOptions& options) {
  bool hasWindow = options.display == Display::Window;
  speed = options.speed;
  platform = desktopPlatform(hasWindow);
  if (options.seed) Random::seed(*options.seed);
  // The folders come before the project is loaded, since that reads from them.
  Resources::addOwnFolders();
  if (options.content) Resources::addFolder(*options.content);
  Project::load();
  if (options.data) Files::useFolder(*options.data);
  if (options.hasLogFile) LogFile::open();
  Preferences::open();
  StandInDevice::install();
  Graphics::start(options.display, Files::areKept() ? "Lantern Road" : "Lantern Road (saves nothing)");
#ifndef NDEBUG
  OverlayWindow::open();
#endif
  if (hasWindow) {
    WindowEvents::open();
    Speaker::open();
  }
}

void Engine::run() {
  Pace pace(speed);
  while (!Application::isQuitting()) {
    float seconds = pace.nextFrame();
    // During a pause window events are still read, but no step runs and nothing is drawn.
    if (Application::isPaused())
      WindowEvents::pump();
    else
      frame(seconds);
  }
  DeviceMessages::deliver();  // whoever closes the window may have paid in this frame
}

void Engine::stop() {
  // Announced while the components still exist, because clear() ends them.
  Life::announce(Hook::Quitting, &Component::onQuitting);
  clear();
  Speaker::close();
  OverlayWindow::close();
  Graphics::stop();
  Resources::forgetFolders();
  DeviceClass::removeAll();
  Life::deleteEnded();  // of the templates' objects
  platform = {};
  Screen::pixels = Screen::kReference;
  LogFile::close();
}

void Engine::frame(float seconds) {
  constexpr float kTolerance = 0.01f;  // 30 frames a second are not split
  // A frame of 0.1 seconds becomes three steps of a thirtieth. The tolerance keeps a frame that is
  // barely longer than a thirtieth in one piece: 1.005 - 0.01 rounds up to 1, not 2.
  int steps = *hasShortSteps ? std::max(1, int(std::ceil(seconds / kShortStep - kTolerance))) : 1;
  // The steps share the time equally, and the last one alone is drawn.
  for (int left = steps; left > 0; --left) step(seconds / float(steps), left == 1);
}

bool Engine::isDrawn() {
  return isStepDrawn;
}
void Engine::setShortSteps(bool on) {
  *hasShortSteps = on;
}

void Engine::step(float seconds, bool isDrawn) {
  isStepDrawn = isDrawn;
  FrameCost::beginFrame();
  WindowEvents::pump();
  Clock::beginFrame(seconds);
  Input::beginFrame();
  Http::step();
  DeviceMessages::deliver();
  Pointers::step();
  Scene::step();
  Life::firstFrames();
  // Needs the time that Clock::beginFrame() has set for this frame.
  fixedSteps();
  Physics::contacts();
  Life::frame();
  Routine::frameStep();
  DelayedCalls::step();
  Motion::stepAll();
  PartMover::stepAll();
  BehaviourGraph::handleEvents();
  // Runs after routines, motions and part movers, so the late hooks see where those have put
  // things in this frame.
  Life::lateFrame();
  // Ended objects go before the canvases are refreshed and the picture is drawn.
  Life::deleteEnded();
  Canvas::refreshAll();
  Preferences::endFrame();
  if (isDrawn) OverlayWindow::step();
  FrameCost::beginDrawing();
  if (isDrawn) Graphics::draw();
  Console::endFrame();
  FrameCost::endFrame();
}

void Engine::clear() {
  Roots::endAll();
  Life::deleteEnded();
  Routine::frameStep();  // lets go of what the routines held
  Input::reset();
  Pointers::reset();
  DeviceMessages::forget();
  Application::reset();
  Atmosphere::reset();
  Preferences::close();
  Http::forget();
  Renewed::renewAll();
  Console::endGame();
  Clock::restart();
  // Has to go back together with the clock. If it stayed at 600 seconds while the clock began
  // anew, no fixed step would run for ten minutes.
  nextFixedStep = Clock::kFixedStep;
}
