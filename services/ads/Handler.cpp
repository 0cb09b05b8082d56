/*
 * Runs actions after a delay, on the frame loop. WaitForMillSeconds puts an action into a map
 * sorted by due time and call number, onFrame takes out the first one that is due, and a Timer
 * finds its entry by the same key. Pausing and resuming save the stored numbers, and resuming also
 * tells WAdsAPI how long the pause was.
 */
#include "services/ads/Handler.h"

#include <ctime>

#include "engine/base/Clock.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"
#include "services/ads/DataHelper.h"
#include "services/ads/WAdsAPI.h"

const Class Handler::description = Class::of<Handler>("Handler");

namespace {

// Runs on while the device sleeps, and nobody can set it.
double secondsOfDevice() {
  timespec time{};
  clock_gettime(CLOCK_BOOTTIME, &time);
  return double(time.tv_sec) + double(time.tv_nsec) / 1e9;
}

}  // namespace

Handler& Handler::Instance() {
  if (!s_instance) {
    Object& object = Object::create("Handler__KRWADLIB");
    object.keepAcrossScenes();
    s_instance = &object.add<Handler>();
  }
  return *s_instance;
}

void Handler::ExecuteOnMainThread(Function<void()> action) {
  GHandler::WaitForMillSeconds(0, std::move(action));
}

int Handler::waiting() {
  return s_instance ? int(s_instance->m_actions.size()) : 0;
}

void Handler::onFrame() {
  if (m_actions.empty() || m_actions.begin()->first.first > Clock::realTime()) return;
  // Taken out before it runs, so the action may schedule or stop others, and its own Timer already
  // reads as not running.
  auto due = m_actions.extract(m_actions.begin());
  due.mapped()();
}

void Handler::onPaused() {
  m_pausedAt = secondsOfDevice();
  DataHelper::save();
}
void Handler::onResumed() {
  WAdsAPI::passTime(secondsOfDevice() - m_pausedAt);
  DataHelper::save();
}

GHandler::Timer GHandler::WaitForMillSeconds(std::int64_t delay, Function<void()> action) {
  Handler& handler = Handler::Instance();
  // The call number keeps keys apart when two actions fall due at the same time.
  Handler::Moment moment(Clock::realTime() + double(delay) / 1000, ++handler.m_calls);
  handler.m_actions.emplace(moment, std::move(action));
  return Timer(moment);
}

bool GHandler::Timer::isRunning() const {
  // A default Timer holds (0, 0). Call numbers start at 1, so it matches no entry.
  return Handler::s_instance && Handler::s_instance->m_actions.contains(m_moment);
}
void GHandler::Timer::stop() {
  if (Handler::s_instance) Handler::s_instance->m_actions.erase(m_moment);
}
