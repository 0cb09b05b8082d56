/*
 * Checks the player's daily bests, the rank list and the contests. Requests go out as device
 * calls, and replies come back either from the faked phone while time is stepped on or by hand
 * through answer(). A test that counts calls first empties the list with calls(), since start()
 * makes some of its own.
 */
#include "services/ranks/RankManager.h"

#include "core/data/GameDataManager.h"
#include "engine/base/Clock.h"
#include "engine/base/Dates.h"
#include "services/facade/SDKPages.h"
#include "tests/support/ServicesTest.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

struct RankManagerTest : ServicesTest {
  static RankManager& ranks() { return *RankManager::instance; }
  // Noon keeps the date well away from midnight on both sides.
  static void setDate(int month, int day) { Clock::setWallTicks(Date(2024, month, day, 12).ticks()); }
};

TEST_F(RankManagerTest, TheBestOfADayEndsWithTheDay) {
  setDate(5, 5);
  start();
  EXPECT_TRUE(ranks().SaveScore(300));
  // A score that only equals the best is no new best.
  EXPECT_FALSE(ranks().SaveScore(300));
  EXPECT_TRUE(ranks().SaveDistance(40));
  setDate(6, 5);
  EXPECT_TRUE(ranks().SaveScore(100)) << "the same day of another month";
  // The new day clears the distance as well, although only a score was saved.
  EXPECT_EQ(ranks().highestDistance, 0);
  setDate(6, 6);
  calls();
  // Nothing is saved on the new day, so sending the score must itself notice that the 100 has
  // expired.
  SDKPages::SetParamJson();
  EXPECT_THAT(calls("setPlayerScore"), ElementsAre(HasSubstr("(0)")))
      << "the game has stayed on over midnight";
}

TEST_F(RankManagerTest, OnlyTheBestRunIsSent) {
  start();
  calls();
  // The 100 is held back, but the second 200 is sent although it only equals the best; SaveScore()
  // would return false for it.
  for (int score : {200, 100, 200}) ranks().HandlePlayerScoreOnGameOver(score);
  EXPECT_EQ(calls("addRankDataT").size(), 2u);
}

TEST_F(RankManagerTest, TellsHowManyWereBeaten) {
  start();
  answer("TavrinManager", "onGotBeatRat", "43%_124123");
  EXPECT_THAT(ranks().detail, HasSubstr("[ff0000]43%[-]的玩家。\n距离第一名还差124123积分"));
  // Replies without both numbers are ignored, and the text of the last good one stays.
  for (const char* wrong : {"43%", "", "a_b"}) answer("TavrinManager", "onGotBeatRat", wrong);
  EXPECT_THAT(ranks().detail, HasSubstr("43%"));
  answer("TavrinManager", "onGotBeatRat", "50%_500");
  // 30 is 50 × 300 / 500: the share beaten, scaled by the score against the gap.
  EXPECT_EQ(RankManager::getBeatInfo(300), 30);
  answer("TavrinManager", "onGotBeatRat", "100%_0");
  EXPECT_THAT(ranks().detail, HasSubstr("成为第一名"));
  // The leader has a gap of 0, which cannot be divided by, and gets the full 100.
  EXPECT_EQ(RankManager::getBeatInfo(300), 100);
}

TEST_F(RankManagerTest, ReadsTheRanks) {
  start();
  int answers = 0;
  auto ask = [&] { ranks().GetGameRank(Answer<>([&] { ++answers; })); };
  ask();
  stepFor(0.5f);
  EXPECT_EQ(answers, 1);
  ASSERT_EQ(ranks().rankUsersInfo.size(), 3u);
  EXPECT_EQ(ranks().rankUsersInfo[0].nickName, "阿竹");
  EXPECT_EQ(ranks().mUserInfo.rank, 2);
  EXPECT_EQ(ranks().overTime, "1天0时0分");
  ask();
  // A broken reply still answers the caller, but leaves the list empty instead of showing the old
  // ranks.
  answer("TavrinManager", "onGotRankInfo", "<html>");
  EXPECT_EQ(answers, 2);
  EXPECT_THAT(ranks().rankUsersInfo, IsEmpty());
}

struct CompetitionManagerTest : ServicesTest {
  // Can be used once in a test, as it is moved away; another() makes a new one each time and notes
  // something different, which shows who was answered.
  CompetitionManager::GetCompetitionDataCallback noting{
      [](std::shared_ptr<const CompetitionData> data) { Journal::note(data ? data->title + "." : "none"); },
      nullptr};
  CompetitionManager::GetCompetitionDataCallback another() {
    return {[](std::shared_ptr<const CompetitionData> data) {
              Journal::note(data ? fmt::format("{} rows", data->otherRankInfos.size()) : "none");
            },
            nullptr};
  }
};

TEST_F(CompetitionManagerTest, AllWhoAskGetOneAnswer) {
  start();
  CompetitionManager& contests = CompetitionManager::Instance();
  contests.getCompetitionData(std::move(noting));
  contests.getCompetitionData(another());
  stepFor(0.5f);
  EXPECT_THAT(Journal::take(), ElementsAre("争霸赛.", "3 rows"));
  for (const char* none :
       {"", "<html>", R"({"status": 0, "data": {"id": "1"}})", R"({"status": 1, "data": {}})"}) {
    contests.getCompetitionData(another());
    answer("TavrinManager", "onGotCompetitionData", none);
    EXPECT_THAT(Journal::take(), ElementsAre("none")) << none;
    // Lets the phone's own reply to this request pass while nobody waits, so that it cannot answer
    // the next round.
    stepFor(0.5f);
  }
}

TEST_F(CompetitionManagerTest, SendsARunWithItsBonuses) {
  start();
  GameDataManager::setVal(G_DataType::Score_Game, 1000.0f);
  calls();
  CompetitionManager::Instance().addCompetitionData(another(), 0.1f, 0.2f, 0);
  // The bonuses are added up before they are applied: 1000 × (1 + 0.1 + 0.2) = 1300. One after the
  // other they would give 1320.
  EXPECT_THAT(calls("addScoreT"), ElementsAre(HasSubstr("\"totalScore\":1300")));
  stepFor(0.5f);
  EXPECT_THAT(Journal::take(), ElementsAre("3 rows"));
  phone = {};
  DeviceClass::removeAll();
  CompetitionManager::Instance().addCompetitionData(another(), 0, 0, 0);
  // With neither phone nor device the caller gets null at once, without a step.
  EXPECT_THAT(Journal::take(), ElementsAre("none"));
}

}  // namespace
