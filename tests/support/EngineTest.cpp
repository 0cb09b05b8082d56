/*
 * Gives each test the same start: a restarted clock, a fixed random seed, known layers and tags,
 * and an empty journal. Warnings and errors from the console gather in m_logged until logged()
 * hands them over.
 */
#include "tests/support/EngineTest.h"

#include <unistd.h>

#include "core/log/Log.h"
#include "engine/Engine.h"
#include "engine/base/Clock.h"
#include "engine/base/Console.h"
#include "engine/base/Random.h"
#include "engine/scene/Project.h"

EngineTest::EngineTest() {
  Clock::restart();
  Random::seed(1);
  Project::use(
      {.layers = {{"Default", "Default"}, {"Ground", "Player Enemy"}, {"Player", "Enemy"}, {"Enemy", ""}},
       .tags = {{"Player"}, {"Enemy"}}});
  Journal::take();
  Log::SetPrintLogTypes(PrintLogLevel::ALL);  // a build for players starts without them
  m_subscription = Console::subscribe([this](const Console::Message& message) {
    if (message.kind != Console::Kind::Information) m_logged.push_back(message.text);
  });
}

EngineTest::~EngineTest() {
  // Clearing comes first, so that what it logs still finds its subscriber.
  Engine::clear();
  Console::unsubscribe(m_subscription);
}

void EngineTest::step(int frames, float seconds) {
  for (int i = 0; i < frames; ++i) Engine::step(seconds);
}

void EngineTest::stepFor(float seconds) {
  // Rounded, since a quotient just below a whole number would lose a frame in the cast: 0.5
  // seconds are 25 steps.
  step(static_cast<int>(std::lround(seconds / 0.02f)));
}

bool EngineTest::stepUntil(const std::function<bool()>& isDone) {
  constexpr int kPatience = 10'000;
  // Each step also takes at least a millisecond of real time, so the 10,000 steps give other
  // threads ten seconds or more.
  for (int i = 0; i < kPatience && !isDone(); ++i) step(), usleep(1000);
  return isDone();
}

std::vector<std::string> EngineTest::logged() {
  return std::exchange(m_logged, {});
}
