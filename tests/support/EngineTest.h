// The base of tests with scene objects. Each test has an empty scene, and time passes only when the test steps it.
#pragma once

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "engine/scene/Class.h"
#include "engine/scene/Object.h"

class EngineTest : public testing::Test {
 protected:
  EngineTest();
  ~EngineTest() override;

  static void step(int frames = 1, float seconds = 0.02f);
  static void stepFor(float seconds);
  // For what threads and servers do in their own time, however busy the machine is: steps until then, or for some seconds.
  static bool stepUntil(const std::function<bool()>& isDone);

  // The warnings and errors that were logged since the last call.
  std::vector<std::string> logged();

 private:
  std::vector<std::string> m_logged;
  int m_subscription;
};

// Notes what happens in a test, in its order: "created A", "enabled A", ...
struct Journal {
  static inline std::vector<std::string> lines;
  static void note(std::string line) { lines.push_back(std::move(line)); }
  static std::vector<std::string> take() { return std::exchange(lines, {}); }
};
