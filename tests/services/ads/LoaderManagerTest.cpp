/*
 * Plays the configuration, loading and showing of videos against an AdPhone and checks what
 * LoaderManager keeps ready. A configuration starts the loading, the phone's answers fill the
 * stock, ShowAd takes from it, and the events told afterwards lead to new requests. A load takes
 * half a second to be answered, so the tests pass time before they expect a video.
 */
#include "services/ads/LoaderManager.h"

#include "engine/base/Console.h"
#include "engine/base/Random.h"
#include "services/ads/LogHelper.h"
#include "tests/services/ads/AdPhone.h"

namespace {

using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

struct LoaderManagerTest : AdsTest {
  std::string readyVideo() {
    AdUnit unit = LoaderManager::getReadyAd(AdType::Video);
    return unit ? unit->mAdUnitID : "none";
  }
  static std::string five() {
    // The last field is the value a video is chosen by. Here it equals the unit's number, so 5
    // comes first.
    return pool(
        AdType::Video, {"a|p|k|1|1|9|1", "a|p|k|2|1|9|2", "a|p|k|3|1|9|3", "a|p|k|4|1|9|4", "a|p|k|5|1|9|5"});
  }
};

TEST_F(LoaderManagerTest, TheConfigurationThatCanBeReadCounts) {
  std::string good = configOf(pool(AdType::Video, {"a|app|key|good|1|5|10"}));
  struct Case {
    std::string answer, ready;
  };
  for (const Case& one : {
           // The order matters: the three answers after this one are unreadable and must leave the
           // saved "good" in force. In the last case each entry but one is dropped, for a bad
           // number, missing parts, an unknown network or a limit of 0.
           Case{good, "good"},
           Case{"<html>404</html>", "good"},
           Case{R"({"status": 0})", "good"},
           Case{"", "good"},
           Case{configOf(pool(
                    AdType::Video, {"x|a|k|u|?|5|9", "", "a|b", "|a|k|u|1|5|9", "unknown|a|k|u|1|5|9",
                                    "x|a|k|none|1|0|9", " x | a | k | fine | 1 | 5 | 8 | more"})),
                "fine"},
       }) {
    startAgain();
    start(one.answer);
    pass(1);
    EXPECT_EQ(readyVideo(), one.ready) << one.answer;
  }
}

TEST_F(LoaderManagerTest, WithoutAnyConfigurationItAsksThreeTimes) {
  start("");
  pass(200);
  EXPECT_EQ(phone->requests, 3);
  EXPECT_THAT(phone->logs, Contains("AdConfigFail"));
  startAgain();
  phone->defaultConfig = configOf(five());
  start("");
  pass(1);
  EXPECT_EQ(readyVideo(), "5") << "what the device was delivered with";
}

TEST_F(LoaderManagerTest, LoadsAFewOfTheMostValuable) {
  start(configOf(five()));
  EXPECT_THAT(phone->loads, ElementsAre("5 4 3"));
  pass(1);
  EXPECT_EQ(phone->loads.size(), 1u) << "that is enough";
  WAdsAPI::ShowAd(-1);
  phone->tell("onPlayFail", phone->shown.back());
  step();
  // 4 and 3 are still in stock, so the next three in order of value are 5 again, 2 and 1.
  EXPECT_THAT(phone->loads, ElementsAre("5 4 3", "5 2 1")) << "one that never opened is not closed";
}

TEST_F(LoaderManagerTest, WhatFailsRestsAndIsForgiven) {
  phone->hasNetwork = false;
  phone->defaultConfig = configOf(pool(AdType::Video, {"a|p|k|one|1|9|2", "huaweiad|p|k|two|1|9|1"}));
  start("");
  pass(240);
  EXPECT_EQ(std::ranges::count(phone->loads, "one two"), 2);
  // Both fail together twice, then only "one" is asked for again.
  EXPECT_EQ(std::ranges::count(phone->loads, "one"), 1) << "it gets a third attempt";
  phone->hasNetwork = true;
  phone->loads.clear();
  pass(400);
  EXPECT_NE(readyVideo(), "none");
}

TEST_F(LoaderManagerTest, EqualNumbersOfTwoNetworksAreTwoVideos) {
  phone->answersLoads = false;
  start(configOf(pool(AdType::Video, {"a|p|k|7|1|9|2", "b|p|k|7|1|9|1"})));
  // Only b is answered. If units were matched by number alone, this would settle the request to a
  // as well, and a would not be asked for again after its time ran out.
  phone->tell("onLoadSuccess", Json::parse(R"({"channel": "b", "unit": "7", "unitType": 1, "pool": 1})"));
  pass(59);
  EXPECT_EQ(phone->loads.size(), 1u);
  phone->answersLoads = true;
  pass(65);
  EXPECT_EQ(LoaderManager::getReadyAd(AdType::Video)->mAdPlat, "a") << "its own time was up";
}

// The network comes and goes, and so do results; the game is killed now and then, and the player sets his clock. A stock that runs
// dry, an action that is never taken back and a limit that does not hold show here.
TEST_F(LoaderManagerTest, AThousandVideosInTenDays) {
  const std::map<std::string, int> limits{{"1", 40}, {"2", 40}, {"3", 60}};
  // The sixth field is the limit for a day. Together they allow 140 videos, fewer than the 150
  // tries.
  std::string units = pool(AdType::Video, {"a|p|k|1|1|40|1", "huaweiad|p|k|2|1|40|2", "c|p|k|3|1|60|3"});
  Date serverTime(2024, 5, 1);
  auto begin = [&] {
    phone->hasNetwork = true;
    start(configOf(units, fmt::format(R"(, "dt": "{}")", serverTime.text("yyyy-MM-dd HH:mm:ss"))));
  };
  begin();
  int shown = 0, answered = 0, longestDrought = 0, drought = 0;
  std::map<std::string, int> played;  // by day and video
  Callback<bool> counting([&](bool) { ++answered; });
  constexpr int kDays = 10, kTries = 150, kPause = 24 * 3600 / kTries, kLength = 15;
  for (int i = 0; i < kDays * kTries; ++i) {
    phone->hasNetwork = Random::range(0, 10) > 1;
    pass(kPause, 2);
    serverTime = serverTime.plusSeconds(kPause);
    if (Random::range(0, 50) == 0) {
      startAgain();
      // A random month on the phone's own clock. The limits must follow the "dt" of the
      // configuration instead, or days would start afresh or come back.
      Clock::setWallTicks(Date(2024, Random::range(1, 13), 20).ticks());
      begin();
      pass(1);
    }
    if (WAdsAPI::ShowAd(-1, counting) == AdStatus::PLAYING) {
      ++shown;
      drought = 0;
      static const char* kEvents[] = {
          "onPlaySuccess", "onPlaySuccess", "onPlaySuccess", "onPlayFail", "onClose"};
      std::string event = kEvents[Random::range(0, 5)], unit = phone->shown.back()["unit"].text();
      phone->tell(event, phone->shown.back(), kLength);
      if (event == "onPlaySuccess") {
        // Counted on the server's day at the moment the video ends, 15 seconds after its start, so
        // one that runs past midnight belongs to the new day.
        EXPECT_LE(++played[serverTime.plusSeconds(kLength).text("MM-dd ") + unit], limits.at(unit));
      }
    } else if (++drought > longestDrought) {
      longestDrought = drought;
    }
    // Delayed actions that are not taken back would pile up over the 1500 rounds and pass this
    // bound.
    ASSERT_LT(Handler::waiting(), 20);
  }
  pass(130);
  EXPECT_GT(shown, 1000);
  // Refused tries are answered too, and none twice. The wait before this lets the last event
  // arrive.
  EXPECT_EQ(answered, kDays * kTries);
  EXPECT_LT(longestDrought, 40) << "a day's limit may end it, but not the next day";
}

TEST_F(LoaderManagerTest, NoLogShowsAKeyOfANetwork) {
  std::string lines;
  int subscription = Console::subscribe([&](const Console::Message& message) { lines += message.text; });
  *LogHelper::openLog = true;
  // The second unit has too few fields, so the message about a rejected entry is covered along
  // with the normal ones.
  startVideos({"a|app|SECRET|video|1|5|10", "a|app|SECRET|short"});
  WAdsAPI::ShowAd(-1);
  Console::unsubscribe(subscription);
  EXPECT_THAT(lines, HasSubstr("video"));
  EXPECT_THAT(lines, testing::Not(HasSubstr("SECRET")));
}

}  // namespace
