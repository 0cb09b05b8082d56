#include "ui/levelmode/rank/UIRank.h"

#include "engine/device/DeviceMessages.h"
#include "engine/ui/TextInput.h"
#include "tests/support/HttpServer.h"
#include "tests/support/Tips.h"
#include "tests/ui/flow/FlowTest.h"
#include "ui/levelmode/rank/UIChangeName.h"
#include "ui/shell/sprites/FileLoader.h"

namespace {

using UIRankTest = FlowTest;

// The time of 90061 seconds is 1 day, 1 hour, 1 minute and 1 second. The first tick comes at once,
// so the panel starts at 01分00秒, and two ticks later it shows 00分58秒.
constexpr const char* kFour = R"({"status": 1, "data": {"time": 90061, "id": "7", "title": "争霸赛",
  "myrank": {"nickname": "[b]me[-]", "score": "8000", "rank": 4},
  "rank": [{"nickname": "a", "score": "9", "rank": 1}, {"nickname": "b", "score": "8", "rank": 2},
           {"nickname": "c", "score": "7", "rank": 3}, {"nickname": "d", "score": "6", "rank": 4}]}})";

TEST_F(UIRankTest, EveryPlayerOfTheContestHasARowAndTheFirstThreeABadge) {
  UIRank::Show();
  UIChangeName::instance->OnClose();
  stepFor(0.6f);  // the stand-in device has answered
  UIRank::instance->testData = kFour;
  platform.isEditor = true;
  UIRank::instance->initData();
  EXPECT_EQ(text("UIRank/Plate/Time/Left"), "01天01时01分00秒");
  stepFor(2.1f);
  EXPECT_EQ(text("UIRank/Plate/Time/Left"), "01天01时00分58秒");
  EXPECT_EQ(UIRank::s_id(), "7");
  auto& rows = UIRank::instance->m_listRankItem;
  ASSERT_EQ(rows.size(), 4u);
  for (int i = 0; i < 4; ++i) {
    EXPECT_EQ(rows[i]->m_textID->text(), toText(i + 1));
    EXPECT_EQ(rows[i]->m_imageRankIcon->isEnabled(), i < 3) << i;
  }
  // The name arrives in the row unchanged, brackets included.
  EXPECT_EQ(text("UIRank/Plate/Own/Row/Name"), "[b]me[-]");
}

TEST_F(UIRankTest, ThePlayerIsAskedForHisNameOnce) {
  UIRank::Show();
  step(2);
  UIChangeName& question = *UIChangeName::instance;
  question.OnClickGet();
  EXPECT_EQ(lastTip(), "昵称不能为空!");
  // This answer carries no nickname, so the name in the player's row can come only from what he
  // types below.
  DeviceMessages::send("TavrinManager", "onGotCompetitionData",
                       R"({"status": 1, "data": {"time": 90, "myrank": {"score": "8", "rank": 4}}})");
  question.m_input->setText("小灯");
  question.OnClickGet();
  stepFor(1);
  EXPECT_FALSE(widget("UIChangeName"));
  EXPECT_EQ(text("UIRank/Plate/Own/Row/Name"), "小灯");
  // The second opening shows that the name was kept, as the question does not come again.
  UIRank::Hide();
  stepFor(0.5f);
  UIRank::Show();
  step(2);
  EXPECT_FALSE(widget("UIChangeName"));
}

TEST_F(UIRankTest, ANameCountsAlsoForWhoeverDoesNotWaitForTheServer) {
  UIRank::Show();
  step(2);
  DeviceMessages::send("TavrinManager", "onGotCompetitionData",
                       R"({"status": 1, "data": {"time": 90, "myrank": {"score": "8", "rank": 4}}})");
  UIChangeName::instance->m_input->setText("小灯");
  UIChangeName::instance->OnClickGet();
  // The question is closed before the server had time to answer, and the typed name must still
  // reach the row.
  UIChangeName::instance->OnClose();
  stepFor(1);
  EXPECT_EQ(text("UIRank/Plate/Own/Row/Name"), "小灯");
}

TEST_F(UIRankTest, WhenAContestHasEndedTheNextOneIsAskedFor) {
  // Doubled braces are plain braces to fmt; the single pairs take the time, the id and the title's
  // number.
  auto contest = [](const char* id, const char* time) {
    return fmt::format(R"({{"status": 1, "data": {{"time": {}, "id": "{}", "title": "争霸赛{}",
                           "myrank": {{"score": "8000", "rank": 4}}}}}})",
                       time, id, id);
  };
  auto answer = [&](const std::string& text) {
    DeviceMessages::send("TavrinManager", "onGotCompetitionData", text);
    step(2);
  };
  UIRank::setNickName("小灯");
  UIRank::Show();
  UIChangeName::instance->OnClose();
  answer(contest("7", "3"));
  EXPECT_EQ(text("UIRank/Plate/Own/Row/Name"), "小灯") << "the answer does not repeat the name";
  // Runs past the 3 seconds of the contest. The countdown goes, but the panel stays open.
  stepFor(4);
  EXPECT_FALSE(widget("UIRank/Plate/Time/Left"));
  EXPECT_TRUE(widget("UIRank"));
  UIRank::Hide();
  // Empties the list of recorded calls, so that the check below sees just those made by opening
  // the panel again.
  StandInDevice::takeCalls();
  UIRank::Show();
  EXPECT_THAT(StandInDevice::takeCalls(), testing::Contains(testing::HasSubstr("getZhengBaiSaiT")));
  answer(contest("8", "90"));
  EXPECT_EQ(UIRank::s_id(), "8");
  EXPECT_EQ(text("UIRank/Plate/Title"), "争霸赛8");
  // Contest 8 has already answered the request, so another answer without a new request must not
  // replace it.
  answer(contest("9", "90"));
  EXPECT_EQ(UIRank::s_id(), "8") << "nobody has asked";
}

TEST_F(UIRankTest, ABannerThatComesLateIsNotThatOfTheNextContest) {
  HttpServer server;
  server.answer("/banner", Texture::makeEmpty(720, 240)->encodePng());
  UIRank::Show();
  platform.isEditor = true;
  // The first contest names a banner and ends its part at once: the second one, which has none,
  // replaces it before the picture can arrive.
  UIRank::instance->testData =
      fmt::format(R"({{"status": 1, "data": {{"time": 1, "banner": "{}/banner"}}}})", server.address());
  UIRank::instance->initData();
  UIRank::instance->testData = kFour;
  UIRank::instance->initData();
  bool hasCome = false;
  // Asks for the same picture to learn when it has come. Without this wait the last check would
  // hold simply because nothing was loaded yet.
  FileLoader::instance().loadAsyncImage(
      server.address() + "/banner", LoadImgCallback([&](const Asset<Texture>&) { hasCome = true; }));
  EXPECT_TRUE(stepUntil([&] { return hasCome; }));
  EXPECT_FALSE(UIRank::getBackground());
}

TEST_F(UIRankTest, WithoutNetworkOrContestItStaysClosed) {
  // Without a network a general message panel appears in place of the ranking.
  platform.isNetworkReachable = [] { return false; };
  UIRank::Show();
  step(2);
  EXPECT_TRUE(widget("UIUniversalView"));
  EXPECT_FALSE(widget("UIRank"));
}

}  // namespace
