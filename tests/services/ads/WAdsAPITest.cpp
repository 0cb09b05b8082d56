/*
 * Drives WAdsAPI against a phone played by the test: phone->shown holds the requests that reached
 * it, and phone->tell sends events back for one of them. A show has two results, the AdStatus that
 * ShowAd returns at once and the later call of noting, which leaves "played" or "not played" in
 * the Journal. Journal::take also empties the Journal, so an expectation covers what was noted
 * since the take before it.
 */
#include "services/ads/WAdsAPI.h"

#include "engine/storage/Files.h"
#include "services/ads/DataHelper.h"
#include "tests/services/ads/AdPhone.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

struct WAdsAPITest : AdsTest {
  // Runs one show to its end for the newest request, then lets four seconds pass before the next
  // show is asked for.
  void play(int position) {
    WAdsAPI::ShowAd(position, noting);
    phone->tell("onPlaySuccess", phone->shown.back());
    phone->tell("onClose", phone->shown.back());
    pass(4);
  }
};

TEST_F(WAdsAPITest, TheMostValuableVideoIsShownAndAnsweredOnce) {
  startVideos({"a|app|key|cheap|1|5|10", "b|app|key|dear|1|5|30"});
  EXPECT_EQ(WAdsAPI::ShowAd(-1, noting), AdStatus::PLAYING);
  EXPECT_EQ(phone->shown.back()["unit"].text(), "dear");
  // The status alone does not tell that this request is refused: it is PLAYING as well, and the
  // refusal comes through the callback as "not played".
  EXPECT_EQ(WAdsAPI::ShowAd(-2, noting), AdStatus::PLAYING) << "while another one begins";
  EXPECT_THAT(Journal::take(), ElementsAre("not played"));
  phone->tell("onStartShow", phone->shown.back());
  // Forty seconds without news do not end a video that has started, so nothing may be noted yet.
  pass(40);
  EXPECT_THAT(Journal::take(), IsEmpty());
  for (int i = 0; i < 2; ++i) phone->tell("onPlaySuccess", phone->shown.back());
  step();
  EXPECT_THAT(Journal::take(), ElementsAre("played"));
}

TEST_F(WAdsAPITest, EveryVideoThatFailsIsAnsweredOnce) {
  startVideos({"a|app|key|video|1|50|10"});
  struct Case {
    std::vector<const char*> events;
    float patience;  // seconds
  };
  // Without a success the answer comes from an event or from waiting: at once after a failure,
  // within 1.5 seconds after a close, and within 121 seconds if the phone falls silent, started or
  // not.
  for (const Case& one : {Case{{"onPlayFail"}, 0.1f}, Case{{"onStartShow", "onClose"}, 1.5f},
                          Case{{"onStartShow"}, 121}, Case{{}, 121}}) {
    SCOPED_TRACE(one.events.size());
    ASSERT_EQ(WAdsAPI::ShowAd(-1, noting), AdStatus::PLAYING);
    for (const char* event : one.events) phone->tell(event, phone->shown.back());
    pass(one.patience, 0.05f);
    EXPECT_THAT(Journal::take(), ElementsAre("not played"));
    phone->tell("onPlaySuccess", phone->shown.back());
    pass(5);
    EXPECT_THAT(Journal::take(), IsEmpty()) << "it is too late";
  }
}

TEST_F(WAdsAPITest, RulesOfPositions) {
  std::string rules =
      R"(, "coverParam": [{"site": 1, "rate": 100, "limit": 2}, {"site": "2", "rate": 0, "limit": 9},
                                          {"site": -3, "limit": 1}, {"site": "x", "limit": 0}])";
  start(configOf(pool(AdType::AD, {"a|app|key|picture|0|50|1"}) + "," +
                     pool(AdType::Video, {"a|app|key|video|1|50|1"}, R"(, "pos_control": "-1, -3")"),
                 rules));
  pass(1);
  // Positions below zero belong to videos, the others to pictures.
  auto canEnter = [](int position) {
    return WAdsAPI::checkCanShowEnter(position < 0 ? AdType::Video : AdType::AD, position);
  };
  EXPECT_TRUE(canEnter(1));
  // Position 2 has a rate of 0, so it is skipped, although its site is written as a string.
  // Position 4 has no rule at all and gets another status.
  EXPECT_EQ(WAdsAPI::ShowAd(2), AdStatus::RATE_SKIP);
  EXPECT_EQ(WAdsAPI::ShowAd(4), AdStatus::NO_ADVANCE);
  EXPECT_FALSE(canEnter(4));
  EXPECT_TRUE(canEnter(-1));
  // Only -1 and -3 stand in pos_control, so -2 stays closed while the same video is ready for the
  // other two.
  EXPECT_FALSE(canEnter(-2));
  EXPECT_TRUE(canEnter(-3));
  play(-3);
  EXPECT_FALSE(canEnter(-3));
  EXPECT_EQ(WAdsAPI::ShowAd(-3), AdStatus::PALY_TIMES_LIMIT);
  for (int i = 0; i < 2; ++i) play(1);
  EXPECT_FALSE(canEnter(1));
  EXPECT_EQ(WAdsAPI::ShowAd(1), AdStatus::PALY_TIMES_LIMIT);

  // The VIP mark is looked at before the rate, as position 2 now answers VIP instead of RATE_SKIP.
  // Videos still play.
  Preferences::setInt("__ad_vip__", 1);
  EXPECT_EQ(WAdsAPI::ShowAd(2), AdStatus::VIP);
  EXPECT_EQ(WAdsAPI::ShowAd(-1), AdStatus::PLAYING);
}

TEST_F(WAdsAPITest, WithoutAdvertisementsEverybodyIsAnsweredAtOnce) {
  EXPECT_EQ(WAdsAPI::ShowAd(-1, noting), AdStatus::NO_CONFIG);
  startVideos({"a|app|key|video|1|1|1"});
  play(-1);
  EXPECT_EQ(WAdsAPI::ShowAd(-1, noting), AdStatus::NO_READY);
  EXPECT_FALSE(WAdsAPI::checkCanShowEnter(AdType::Video, -1)) << "once a day";
  *WAdsAPI::closeAds = true;
  EXPECT_EQ(WAdsAPI::ShowAd(-1, noting), AdStatus::ERROR);
  *WAdsAPI::closeAds = false;
  // In the editor the callback gets "played" without a phone, so this is the fifth note, and
  // closeAds has to be false again by then.
  platform.isEditor = true;
  EXPECT_EQ(WAdsAPI::ShowAd(-1, noting), AdStatus::READY);
  EXPECT_THAT(Journal::take(), ElementsAre("not played", "played", "not played", "not played", "played"));
}

// Neither a new start nor another date on the device gives a second day.
TEST_F(WAdsAPITest, TheLimitsOfADayHold) {
  Clock::setWallTicks(Date(2024, 5, 1, 10).ticks());
  std::string today = R"(, "dt": "2024-05-01 10:00:00")";
  startVideos({"a|app|key|video|1|2|1"}, today);
  play(-1);
  Files::write("untouched", *Files::read("__sdk_ads.conf"));
  startAgain();
  Clock::setWallTicks(Date(2024, 5, 9).ticks());
  // The device says 9 May but the server's dt still says 1 May, so the play before the restart
  // counts: one of two is left.
  startVideos({"a|app|key|video|1|2|1"}, today);
  EXPECT_TRUE(WAdsAPI::checkCanShowEnter(AdType::Video, -1));
  play(-1);
  EXPECT_FALSE(WAdsAPI::checkCanShowEnter(AdType::Video, -1));
  EXPECT_EQ(Json::parse(*Files::read("__sdk_ads.conf"))["2024-05-01_pushitem_Video_app_video"].integer(), 2);

  // 14 hours and 2 minutes after 10:00 it is past midnight, and the count starts anew.
  pass(14 * 3600 + 120, 30);
  EXPECT_TRUE(WAdsAPI::checkCanShowEnter(AdType::Video, -1)) << "the game runs on into the next day";
  pass(2);
  EXPECT_EQ(WAdsAPI::ShowAd(-1), AdStatus::PLAYING);
}

TEST_F(WAdsAPITest, StatisticsCountWhatWasPlayed) {
  startVideos({"a|app|key|video|1|50|1"});
  // 18 plays stay below the daily limit of 50 and give 18 / 3 = 6 events for VideoCount_3, but
  // only one for AdCount_15, because 15 is passed once.
  for (int i = 0; i < 18; ++i) play(-1);
  auto sent = [&](const char* event) { return std::ranges::count(phone->logs, event); };
  EXPECT_EQ(sent("VideoPlaySuccess"), 18);
  EXPECT_EQ(sent("VideoLike"), 1);
  EXPECT_EQ(sent("VideoCount_3"), 6);
  EXPECT_EQ(sent("AdCount_15"), 1);
}

}  // namespace
