/*
 * Holds the two flags of the whole game; pausing and resuming act only when their flag really
 * changes, so repeated calls announce nothing twice.
 */
#include "engine/device/Application.h"

#include "engine/audio/Speaker.h"
#include "engine/scene/Life.h"
#include "engine/storage/Preferences.h"

namespace {
bool paused = false, quitting = false;
}

void Application::pause() {
  if (std::exchange(paused, true)) return;
  Speaker::setAllPaused(true);
  Life::announce(Hook::Paused, &Component::onPaused);
  // Comes after the announcement, so that what components store in `onPaused` is included.
  Preferences::commit();  // the system may end a paused game at any time
}

void Application::resume() {
  if (!std::exchange(paused, false)) return;
  Speaker::setAllPaused(false);
  Life::announce(Hook::Resumed, &Component::onResumed);
}

bool Application::isPaused() {
  return paused;
}
void Application::quit() {
  quitting = true;
}
bool Application::isQuitting() {
  return quitting;
}

void Application::reset() {
  paused = quitting = false;
}
