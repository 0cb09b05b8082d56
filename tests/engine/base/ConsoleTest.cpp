/*
 * Checks who hears console messages, and how a line that returns frame after frame is reduced to a
 * count. Subscribers belong to the whole program, so each test has to unsubscribe its own.
 */
#include "engine/base/Console.h"

#include "tests/support/EngineTest.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

TEST(ConsoleTest, SubscribersHearInsideTheCall) {
  std::vector<std::string> heard;
  // Subscribed first, so that its exception would keep the message from the second one if it were
  // not caught.
  int failing = Console::subscribe([](const Console::Message&) { throw std::runtime_error("swallowed"); });
  int talking = Console::subscribe(
      [&](const Console::Message& message) {
        heard.push_back(message.text);
        EXPECT_EQ(message.kind, Console::Kind::Warning);
        EXPECT_NE(message.stackTrace, "");
        // A message written by a subscriber is not delivered to it again, or this would call
        // itself without end.
        Console::error("not passed on");
      },
      Console::Traces::Wanted);
  Console::warning("one {}", 1);
  EXPECT_THAT(heard, ElementsAre("one 1"));
  Console::unsubscribe(talking);
  Console::unsubscribe(failing);
  Console::error("nobody hears this");
  EXPECT_THAT(heard, ElementsAre("one 1"));
}

struct RepeatedLineTest : EngineTest {};

TEST_F(RepeatedLineTest, IsCountedFromTheFourthFrameOn) {
  std::vector<std::string> heard;
  int hearing = Console::subscribe([&](const Console::Message& message) { heard.push_back(message.text); });
  auto pass = [&](int frames, auto&& write) {
    for (int i = 0; i < frames; ++i) write(i), step();
    return std::exchange(heard, {});
  };
  EXPECT_THAT(
      pass(1, [](int) { Console::warning("one"), Console::warning("one"); }), ElementsAre("one", "one"))
      << "in one frame both count";
  EXPECT_THAT(pass(5, [](int) {}), IsEmpty());
  // The changing end is passed apart from the text, so all ten count as one line. Three are let
  // through, and the other seven are summed up once the line stays away.
  EXPECT_THAT(pass(10, [](int i) { Console::write(Console::Kind::Error, "lost", fmt::format(" at {}", i)); }),
              ElementsAre("lost at 0", "lost at 1", "lost at 2"));
  EXPECT_THAT(pass(3, [](int) {}), ElementsAre("repeated 7x: lost"));
  EXPECT_THAT(pass(2, [](int i) { Console::warning("frame {}", i); }), ElementsAre("frame 0", "frame 1"));
  Console::unsubscribe(hearing);
}

}  // namespace
