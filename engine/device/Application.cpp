#include "engine/device/Application.h"

#include "engine/scene/Life.h"

namespace {
bool paused = false, quitting = false;
}

void Application::pause() {
  if (!std::exchange(paused, true)) Life::announce(Hook::Paused, &Component::onPaused);
}

void Application::resume() {
  if (std::exchange(paused, false)) Life::announce(Hook::Resumed, &Component::onResumed);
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

void Application::end() {
  Life::announce(Hook::Quitting, &Component::onQuitting);
  paused = quitting = false;
}
