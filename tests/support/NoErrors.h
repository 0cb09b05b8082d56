// Fails the test when the game reports an error while this object exists.
#pragma once

#include <gmock/gmock.h>

#include "engine/base/Console.h"

class NoErrors {
 public:
  NoErrors() = default;
  ~NoErrors() {
    Console::unsubscribe(m_subscription);
    EXPECT_THAT(m_errors, testing::IsEmpty());
  }
  NoErrors(const NoErrors&) = delete;
  NoErrors& operator=(const NoErrors&) = delete;

 private:
  std::vector<std::string> m_errors;
  int m_subscription = Console::subscribe([this](const Console::Message& message) {
    if (message.kind > Console::Kind::Warning) m_errors.push_back(message.text);
  });
};
