/*
 * Checks how the server's parameters are read, first as bare numbers and flags, then through the
 * switches built on them. The tests put texts into the shared Dynamicparams, which the fixture
 * empties after the start, and ask the getters again after each change, which has to count at
 * once.
 */
#include "ui/flow/ServerSwitches.h"

#include "tests/support/ServicesTest.h"
#include "ui/levelmode/levels/ModelLevelManager.h"

namespace {

struct ServerSwitchesTest : ServicesTest {
  ServerSwitchesTest() {
    start();
    ServerData::Dynamicparams->clear();
  }
  using Switches = ServerSwitches;
  static void says(const char* key, const char* value) { (*ServerData::Dynamicparams)[key] = value; }
};

TEST_F(ServerSwitchesTest, WhatCannotBeReadHasItsDefault) {
  // Text that is no number gives the default, both ways. A number is a flag by its sign: 2 is
  // true, 0 and -3 are false even where the default is true.
  const std::tuple<const char*, int, bool, bool> kCases[] = {
      // the value, as a number and as a flag, with defaults 7 and true
      {"", 7, true, false},
      {"many", 7, true, false},
      {"0", 0, false, false},
      {"-3", -3, false, false},
      {"2", 2, true, true}};
  for (auto [value, number, flag, flagIfNot] : kCases) {
    says("lamps", value);
    EXPECT_EQ(ServerData::GetIntParam("lamps", 7), number) << value;
    EXPECT_EQ(ServerData::GetBoolParam("lamps", true), flag) << value;
    EXPECT_EQ(ServerData::GetBoolParam("lamps", false), flagIfNot) << value;
  }
  EXPECT_EQ(ServerData::GetIntParam("nobody", 7), 7);
  EXPECT_EQ(ServerData::GetStringParam("nobody", "x"), "x");
}

TEST_F(ServerSwitchesTest, TheServerListsLevelsWithATrialButton) {
  // Null means that the key is absent; of the three levels tried without it, 8 alone has the
  // button. A list takes the place of that rule, so "7_9" shows it on level 7.
  const std::tuple<const char*, int, bool> kCases[] = {
      {nullptr, 4, false}, {nullptr, 7, false}, {nullptr, 8, true},
      {"4_7_9", 4, false}, {"7_9", 7, true},    {"8", 7, false}};
  for (auto [list, level, isShown] : kCases) {
    ServerData::Dynamicparams->clear();
    if (list) says("showButtonInLevelDesc", list);
    EXPECT_EQ(Switches::GetIsTryShowButtonInLevelDescPanel(level), isShown) << level;
  }
}

TEST_F(ServerSwitchesTest, AVipCardHoldsCoinsUnlessTheServerSaysOtherwise) {
  // The value is item and count. If either is missing, unreadable or not positive, both come from
  // the default: "1" gives 1000 of item 2, not of item 1.
  const std::tuple<const char*, int, int> kCases[] = {
      {"", 2, 1000},     {"1_50", 1, 50},   {"1", 2, 1000},
      {"0_50", 2, 1000}, {"x_50", 2, 1000}, {"1_-5", 2, 1000}};
  for (auto [value, item, count] : kCases) {
    says("cardVipReward", value);
    auto reward = Switches::GetCardVipReward();
    EXPECT_EQ(std::pair(reward->itemId, reward->Count()), std::pair(item, count)) << value;
  }
}

TEST_F(ServerSwitchesTest, MostCountsOnlyWithTheGeneralSwitch) {
  Object::create("levels").add<ModelLevelManager>();
  for (const char* key : {"isReviveShow", "MapCollection_Open", "ShowGoldSkin", "model_level_end_buy"})
    says(key, "1");
  // This one works the other way round: 0 switches it on, and without the key it is off.
  says("isBackMap", "0");
  says("randomRole", "100");
  for (bool isOn : {false, true}) {
    // Here 2 means off, unlike the flags above, where 2 is true.
    says("GeneralControl", isOn ? "1" : "2");
    ModelLevelManager::instance->CurLevelID = 2;
    EXPECT_EQ(Switches::IsShowPushBuyButton(), isOn);
    ModelLevelManager::instance->CurLevelID = 1;
    EXPECT_FALSE(Switches::IsShowPushBuyButton()) << "only after that level";
    EXPECT_EQ(Switches::IsMapCollectionOpen(), isOn);
    EXPECT_EQ(Switches::IsShowGoldSkin(), isOn);
    EXPECT_EQ(Switches::GameEndPush(), isOn ? "1" : "");
    EXPECT_EQ(Switches::IsBackMap(), isOn);
    EXPECT_EQ(Switches::IsRandomRole(), isOn);
  }
  ServerData::Dynamicparams->erase("isBackMap");
  EXPECT_FALSE(Switches::IsBackMap());
}

}  // namespace
