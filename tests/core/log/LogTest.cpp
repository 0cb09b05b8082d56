/*
 * Covers the ways to write logs and the windows that show them: Log with its levels, OstrunLog
 * with values of many types, and the views drawn on screen. The tests read console lines with
 * logged(), and press buttons or read drawn text through a FakeOverlay. Wall time is fixed so that
 * the time in a line can be compared exactly.
 */
#include "core/log/Log.h"

#include <filesystem>

#include "core/debug/DebugLog.h"
#include "core/debug/GUIDebug.h"
#include "core/debug/OstrunToolView.h"
#include "core/log/DebugLogClose.h"
#include "core/log/OstrunLog.h"
#include "core/update/UpdateInfo.h"
#include "engine/base/Clock.h"
#include "engine/base/Dates.h"
#include "engine/base/Utf8.h"
#include "engine/scene/Scene.h"
#include "tests/support/EngineTest.h"
#include "tests/support/FakeOverlay.h"

namespace {

using testing::ElementsAre;

struct LogTest : EngineTest {
  FakeOverlay overlay;
  // A tick is 100 nanoseconds, so 1,234,000 of them are the .1234 behind 03:07 in the expected
  // lines.
  LogTest() { Clock::setWallTicks(Date(2024, 3, 7, 9, 3, 7).ticks() + 1'234'000); }
  // The clock is shared by the whole program, so it has to run again for the tests that follow.
  ~LogTest() override { Clock::followWallClock(); }

  const std::string& window() { return Scene::get<OstrunToolView>()->lines(); }
};

TEST_F(LogTest, CoreLogWritesWhatIsSwitchedOn) {
  Log::SetPrintLogTypes(PrintLogLevel::Error);
  Log::w("dropped");
  Log::e("kept");
  Log::e(std::runtime_error("an error"));
  Log::SetPrintLogTypes(PrintLogLevel::Warining);
  Log::w("warned");
  EXPECT_THAT(logged(), ElementsAre("kept", "an error", "warned"));
}

TEST_F(LogTest, WritesValuesOfAnyKind) {
  // Without values no line is written: four calls, but three lines are expected.
  OstrunLog::Warning();
  OstrunLog::Warning("hp", 5, nullptr);
  int pair[] = {1, 2};
  OstrunLog::Warning(pair);
  OstrunLog::Error(std::vector<std::array<int, 1>>{{{7}}}, Ref<Object>(), 0.5f);
  std::string time = "[时间: 03:07.1234]";
  EXPECT_THAT(logged(), ElementsAre(" [hp]  [5]  [Null] " + time,    //
                                    " [Array: [1] , [2] ] " + time,  //
                                    " [List: [Array: [7] ] ]  [Null]  [0.5] " + time));
}

TEST_F(LogTest, WritesValuesOfOtherTypes) {
  struct Nameless {};
  enum class Side { Left, Right };
  // Building a string from a null pointer is undefined, so it has to be caught before.
  const char* missing = nullptr;
  auto text = [](const auto& value) {
    std::string line;
    OstrunLog::addText(line, value);
    return line;
  };
  EXPECT_EQ(text(missing), "Null");
  EXPECT_EQ(text(std::size_t(7)), "7");
  EXPECT_EQ(text('x'), "x");
  // An enum without names of its own is written as its number, while ConfigType below gives its
  // name.
  EXPECT_EQ(text(Side::Right), "1");
  EXPECT_EQ(text(std::optional<long>()), "Null");
  EXPECT_EQ(text(std::map<int, const char*>{{1, "one"}}), "List: [ [1]  [one] ] ");
  EXPECT_EQ(text(std::filesystem::path("a/b")), "a/b");
  EXPECT_EQ(text(Date(2024, 3, 7)), "03/07/2024 00:00:00");
  EXPECT_EQ(text(ConfigType::IMAGE), "IMAGE");
  EXPECT_THAT(text(UpdateItem()), testing::StartsWith("UpdateItem fileName=fileName id=0 "));
  // Only a part is compared, since how a type's name is spelt depends on the compiler.
  EXPECT_THAT(text(Nameless()), testing::HasSubstr("Nameless"));
}

TEST_F(LogTest, AWindowShowsWhatIsWritten) {
  OstrunToolView::Show();
  OstrunToolView::Show();
  EXPECT_EQ(Scene::getAll<OstrunToolView>().size(), 1u);
  step();
  overlay.press("LOG");
  overlay.type("gold");
  OstrunLog::Log("silver");
  OstrunLog::Log("gold");
  // Only lines that match the typed filter are shown, and they alone are numbered: silver does not
  // use up 0.
  EXPECT_TRUE(window().starts_with("\n[0] [gold] ")) << window();

  overlay.press("关");
  // While switched off, not even an error reaches the window or the console.
  OstrunLog::Error("gold");
  EXPECT_EQ(window(), "");
  EXPECT_THAT(logged(), ElementsAre());
  overlay.press("开");
  OstrunLog::Log("gold");
  // Switching off has also set the numbering back to 0.
  EXPECT_TRUE(window().starts_with("\n[0]"));
}

TEST_F(LogTest, TheWindowForgetsTheOlderHalf) {
  OstrunToolView::Show();
  OstrunToolView& view = *Scene::get<OstrunToolView>();
  view.LogSelf(std::string(8188, 'a'));  // 8192 with its number
  // An empty line still adds its break and "[1]", so 8192 + 4 = 8196.
  view.LogSelf("");
  EXPECT_EQ(lengthOf(window()), 8196u);
  view.LogSelf("灯");
  // The older 4096 characters go and a break, "[2]" and one character come: 8196 - 4096 + 5 =
  // 4105. Characters are counted, not bytes, of which this last one has three in UTF-8.
  EXPECT_EQ(lengthOf(window()), 4105u);
}

TEST_F(LogTest, TheWindowSetsThePaceOfTimeAndShowsTheFrameRate) {
  OstrunToolView::Show();
  step();
  overlay.press("Time");
  overlay.press("0.6X");
  EXPECT_EQ(Clock::scale(), 0.6f);
  overlay.press("暂停 0.6");
  EXPECT_EQ(Clock::scale(), 0);
  overlay.press("恢复");
  // Resuming goes back to full speed, not to the 0.6 from before the pause.
  EXPECT_EQ(Clock::scale(), 1);
  overlay.press("返回");
  overlay.press("FPS");
  overlay.press("ADD");
  step();
  EXPECT_THAT(overlay.draw(), testing::Contains(testing::StartsWith("FPS: ")));
  overlay.press("Remove");
  step();
  EXPECT_THAT(overlay.draw(), ElementsAre("返回", "ADD"));
  overlay.press("返回");
  overlay.press("收起");
  EXPECT_THAT(overlay.draw(), ElementsAre("+"));
}

TEST_F(LogTest, LastLinesOnScreen) {
  GUIDebug::Log("the first one makes the list and is gone");
  Scene::get<GUIDebug>()->mRayDebug = true;
  step();
  for (int i = 0; i < 22; ++i) GUIDebug::Log("line", i);
  auto lines = overlay.draw();
  EXPECT_EQ(lines.size(), 21u);
  EXPECT_EQ(lines.front(), "line, 1");
}

TEST_F(LogTest, NameOfTheObstacles) {
  Object::create("overlay").add<DebugLog>();
  step();
  EXPECT_THAT(overlay.draw(), ElementsAre());
  DebugLog::obstacleName = []() -> std::optional<std::string> { return "Road3Barrel"; };
  EXPECT_THAT(overlay.draw(), ElementsAre("Road3Barrel"));
  // The function is static and would otherwise be asked in later tests too.
  DebugLog::obstacleName = nullptr;
}

TEST_F(LogTest, AnObjectInTheSceneSwitchesLogs) {
  auto& logs = Object::create("logs").add<DebugLogClose>();
  EXPECT_FALSE(OstrunLog::IsOpen());
  // The switches are read when the component is enabled, so it is turned off and on around the
  // change.
  logs.setEnabled(false);
  logs.showLog = logs.ShowSDKLog = true;
  logs.setEnabled(true);
  Log::w("core");
  EXPECT_TRUE(OstrunLog::IsOpen());
  EXPECT_THAT(logged(), ElementsAre("core"));
}

}  // namespace
