// A scene of its own for every test, stepped by hand.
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

  // What was logged since the last call, warnings and worse.
  std::vector<std::string> logged();

 private:
  std::vector<std::string> m_logged;
  int m_subscription;
};

// Steps of a test in the order in which they happened: "created A", "enabled A", ...
struct Journal {
  static inline std::vector<std::string> lines;
  static void note(std::string line) { lines.push_back(std::move(line)); }
  static std::vector<std::string> take() { return std::exchange(lines, {}); }
};
