/*
 * Checks which console messages are kept in a file, and which are passed to a sender. The channel
 * and the app id have to be set before the component is added, since they decide whether and where
 * it writes; collect() keeps that order.
 */
#include "core/log/UILogCollect.h"

#include "core/data/GameDataManager.h"
#include "engine/storage/Files.h"
#include "tests/support/DataFolder.h"
#include "tests/support/EngineTest.h"

namespace {

using testing::HasSubstr;
using testing::Not;

struct UILogCollectTest : EngineTest {
  DataFolder player;
  const std::string folder = "mnt/sdcard/vkxLog/12/";

  UILogCollect& collect(const char* channel) {
    GameDataManager::Initialize();
    GameDataManager::setVal(G_DataType::GAME_APP_ID, 12);
    GameDataManager::setVal(G_DataType::Channel_ID, channel);
    return Object::create("log").add<UILogCollect>();
  }
  std::string collected() { return Files::read(folder + "log.txt").value_or(""); }
};

TEST_F(UILogCollectTest, KeepsErrorsOfTheTestChannel) {
  Files::write(folder + "log.txt", "of an earlier version");
  // Backup 0 is taken, so the earlier log has to move to number 1 rather than overwrite it.
  Files::write(folder + "log_back_0.txt", "even older");
  UILogCollect& log = collect("9999999");
  Console::warning("harmless");
  Console::error("first");
  Console::error("second");
  // Kept although it is mere information, because the stack names an exception.
  log.ParseLog({Console::Kind::Information, "third", "at NullReferenceException"});
  EXPECT_THAT(collected(), HasSubstr("first--------------"));
  EXPECT_THAT(collected(), HasSubstr("second"));
  EXPECT_THAT(collected(), HasSubstr("third--------------at NullReferenceException--------------"));
  EXPECT_THAT(collected(), Not(HasSubstr("earlier")));
  EXPECT_EQ(Files::read(folder + "log_back_1.txt"), "of an earlier version");
}

TEST_F(UILogCollectTest, NothingElsewhere) {
  UILogCollect& log = collect("1000000");
  std::string sent;
  log.SetSender([&](const std::string& text) { sent += text; });
  Console::error("an error");
  EXPECT_EQ(collected(), "");
  // On other channels there is no file, but an exception still goes to the sender, message and
  // stack joined by "=>". The plain error before it is not sent.
  log.ParseLog({Console::Kind::Exception, "OutOfMemoryException", "StackOverflowException"});
  EXPECT_EQ(sent, "OutOfMemoryException=>StackOverflowException");
}

TEST_F(UILogCollectTest, AFileThatCannotBeWrittenStopsNobody) {
  Files::write("mnt/sdcard", "a file where the folder should be");
  collect("9999999");
  Console::error("an error");
  // The failed write must not be logged itself: it would reach the collector as a new error.
  EXPECT_EQ(logged(), std::vector<std::string>{"an error"});
}

}  // namespace
