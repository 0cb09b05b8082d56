#include "engine/base/Console.h"

#include <gmock/gmock.h>

namespace {

using testing::ElementsAre;

TEST(ConsoleTest, SubscribersHearInsideTheCall) {
  std::vector<std::string> heard;
  int failing = Console::subscribe([](const Console::Message&) { throw std::runtime_error("swallowed"); });
  int talking = Console::subscribe([&](const Console::Message& message) {
    heard.push_back(message.text);
    EXPECT_EQ(message.kind, Console::Kind::Warning);
    EXPECT_NE(message.stackTrace, "");
    Console::error("not passed on");
  });
  Console::warning("one {}", 1);
  EXPECT_THAT(heard, ElementsAre("one 1"));
  Console::unsubscribe(talking);
  Console::unsubscribe(failing);
  Console::error("nobody hears this");
  EXPECT_THAT(heard, ElementsAre("one 1"));
}

}  // namespace
