#include "core/saved/Saved.h"

#include "core/saved/ConfigParams.h"
#include "core/saved/PlayerPrefsWrapper.h"
#include "core/saved/PlayerUtils.h"
#include "core/time/Countdown.h"
#include "core/time/Days.h"
#include "engine/Engine.h"
#include "engine/base/Clock.h"
#include "engine/device/Platform.h"
#include "engine/storage/Preferences.h"
#include "tests/support/DataFolder.h"
#include "tests/support/EngineTest.h"

namespace {

struct SavedTest : EngineTest {
  DataFolder player;
  SavedTest() {
    Preferences::open();
    setTime(Date(2024, 3, 7, 9, 5, 3));
  }
  ~SavedTest() override { Clock::followWallClock(); }

  static void setTime(const Date& time) { Clock::setWallTicks(time.ticks()); }
  static void pass(int seconds) { setTime(Date::now().plusSeconds(seconds)); }
  static void startAgain() {
    Date now = Date::now();
    Engine::clear();
    setTime(now);
    Preferences::open();
  }
};

TEST_F(SavedTest, EachKindInBothStores) {
  for (Store store : {Store::Plain, Store::Scrambled}) {
    std::string place = store == Store::Plain ? "plain " : "scrambled ";
    Saved<int> number{place + "int", store, 7};
    Saved<float> real{place + "float", store};
    Saved<bool> flag{place + "bool", store, true};
    Saved<std::string> text{place + "text", store, "none"};
    Saved<Date> date{place + "date", store};
    EXPECT_EQ(number + 1, 8);
    EXPECT_TRUE(flag);
    EXPECT_EQ(text.get(), "none");
    EXPECT_EQ(date.get(), Date());
    EXPECT_FALSE(number.exists());

    number = number + 1;
    real = 0.1f;
    flag = false;
    text = "";
    date = Date::now();
    startAgain();
    EXPECT_EQ(number, 8);
    EXPECT_EQ(real, 0.1f);
    EXPECT_FALSE(flag);
    EXPECT_EQ(text.get(), "");
    EXPECT_EQ(date.get(), Date(2024, 3, 7, 9, 5, 3));
  }
  EXPECT_EQ(PlayerUtils::GetString("scrambled date", ""), "2024-3-7 9:5:3");
}

TEST_F(SavedTest, AKeyBelongsToOneStoreAndKindForGood) {
  Saved<int> first{"claimed", Store::Plain};
  Saved<int> again{"claimed", Store::Plain};
  EXPECT_THROW(Saved<int>("claimed", Store::Scrambled), std::logic_error);
  EXPECT_THROW(Saved<float>("claimed", Store::Plain), std::logic_error);
  static_assert(!std::is_copy_assignable_v<Saved<int>>);
}

TEST_F(SavedTest, DaysAreToldApartByTheirFullDate) {
  EXPECT_EQ(todaysKey("free"), "2024-3-7 free");
  EXPECT_NE(dayText(Date(2024, 1, 11)), dayText(Date(2024, 11, 1)));
}

TEST_F(SavedTest, ACountdownGoesOnWhileTheGameIsClosed) {
  Countdown chest{"chest", Store::Scrambled};
  EXPECT_EQ(chest.left(300), 300);
  pass(100);
  startAgain();
  EXPECT_EQ(chest.left(300), 200);
  pass(-1000);  // by hand
  EXPECT_EQ(chest.left(300), 300);
  pass(301);
  EXPECT_EQ(chest.left(300), 0);
  EXPECT_EQ(chest.left(300), 0);
  chest.restart(10);
  EXPECT_EQ(chest.left(10), 10);
}

TEST_F(SavedTest, WhatCanBeClaimedHasToBeWaitedForAgain) {
  ClaimClock balloon{"balloon"};
  EXPECT_FALSE(balloon.isClaimable());
  EXPECT_EQ(balloon.left(), 150);
  pass(150);
  EXPECT_TRUE(balloon.isClaimable());
  pass(100);
  EXPECT_EQ(balloon.left(), 200);
  pass(-1000);
  EXPECT_FALSE(balloon.isClaimable());
  EXPECT_EQ(balloon.left(), 150);
  pass(150);
  EXPECT_TRUE(balloon.isClaimable());
  pass(300);
  EXPECT_FALSE(balloon.isClaimable());
}

TEST_F(SavedTest, SettingsCountStartsAndDays) {
  EXPECT_EQ(ConfigParams::Instance().sessionsCount, 1);
  EXPECT_EQ(Preferences::getInt("InstallDateInSecs"), 1709802303);
  EXPECT_TRUE(ConfigParams::Instance().CanAskForRate());
  ConfigParams::Instance().RateQuestionAsked();
  ConfigParams::Instance().NeverAskForRate();
  ConfigParams::Instance().IncrementPlaysCount();
  ConfigParams::Instance().musicVolume = 0.5f;
  ConfigParams::Instance().SaveSettings();

  setTime(Date(2024, 3, 9, 0, 0, 1));
  startAgain();
  ConfigParams& settings = ConfigParams::Instance();
  EXPECT_EQ(settings.sessionsCount, 2);
  EXPECT_EQ(settings.PlaysCount, 1);
  EXPECT_EQ(settings.daysFromFirstStart, 2);
  EXPECT_EQ(settings.daysFromLastRateQuestion, 2);
  EXPECT_EQ(settings.installDateTime, Date(2024, 3, 7, 9, 5, 3));
  EXPECT_FALSE(settings.CanAskForRate());
  EXPECT_EQ(settings.musicVolume, 1);
  settings.LoadSettings();
  EXPECT_EQ(settings.musicVolume, 0.5f);
}

TEST_F(SavedTest, QualityFollowsTheGraphicsDevice) {
  using Quality = ConfigParams::Quality;
  const std::pair<const char*, Quality> devices[] = {
      {"Mali-400 MP", Quality::High},
      {"NVIDIA Tegra 3", Quality::Med},
      {"Adreno (TM) 320", Quality::High},
      {"Mali-G72", Quality::Low}};
  for (auto [name, quality] : devices) {
    platform.graphicsDevice = name;
    EXPECT_EQ(ConfigParams::Instance().GetQualitySettings(), quality) << name;
  }
  platform = {};
}

TEST_F(SavedTest, BytesAmongTheSettings) {
  std::string bytes("\0\xff", 2);
  PlayerPrefsWrapper::SetByteArray("bytes", bytes);
  EXPECT_EQ(PlayerPrefsWrapper::GetByteArray("bytes"), bytes);
  EXPECT_EQ(PlayerPrefsWrapper::GetByteArray("none", "default"), "default");
  PlayerPrefsWrapper::SetString("bytes", "*");
  EXPECT_ANY_THROW(PlayerPrefsWrapper::GetByteArray("bytes"));
}

}  // namespace
