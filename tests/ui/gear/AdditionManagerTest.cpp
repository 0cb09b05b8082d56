/*
 * Adds up the bonuses of role, ship, backpack and VIP level from small tables written by the
 * fixture. Those tables name bonus ids, and additionCfg.xml says what an id adds, as an amount or
 * as a percentage. The tests then change what the player has or wears and watch the sums follow,
 * so the steps within a test build on each other.
 */
#include "ui/gear/bonuses/AdditionManager.h"

#include "core/data/GameDataManager.h"
#include "tests/support/StoreTest.h"
#include "ui/gear/backpacks/BackpackManager.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/shop/vip/VIPManager.h"

namespace {

struct AdditionManagerTest : StoreTest {
  AdditionManagerTest() : StoreTest({100, 500, 803, 1300, 1301}) {
    content.write(
        "data/roleAttrs.xml",
        R"(<ArrayOfRoleAttr><RoleAttr itemID="100" propertyInfosStr="1,2,3,4,5,11"/></ArrayOfRoleAttr>)");
    content.write("data/ShipAttr.xml", R"(<ArrayOfShipConfig><ShipConfig itemID="1300" propertyInfo="21"/>
      <ShipConfig itemID="1301" propertyInfo="22"/></ArrayOfShipConfig>)");
    content.write(
        "data/BackpackAttrs.xml",
        R"(<ArrayOfBackpackConfig><BackpackConfig index="1" itemID="500" propertyInfo="31"/></ArrayOfBackpackConfig>)");
    content.write("data/VipCfg.xml",
                  R"(<ArrayOfVipMessage><VipMessage level="1" additionId="41"/></ArrayOfVipMessage>)");
    // Role 100 takes one of the ids 1 to 5 by its level, and 11 at every level that has a bonus.
    // Ids 3 to 5 are not defined here.
    content.write("data/additionCfg.xml", R"(<ArrayOfAdditionItem>
      <AdditionItem id="1" scoreAdd="10%" coinAdd="2" bulletType="2"/>
      <AdditionItem id="2" scoreAdd="20%" resurrectionAdd="1.9"/>
      <AdditionItem id="11" scoreAdd="50" propCDTime="50%" dropProbalityAdd="5%"/>
      <AdditionItem id="21" luckyAdd="3"/>
      <AdditionItem id="22" luckyAdd="7" bulletType="3"/>
      <AdditionItem id="31" propCDTime="10" autoShootAdd="true"/>
      <AdditionItem id="41" scoreAdd="100%"/></ArrayOfAdditionItem>)");
    RoleManager::instance->Initialize();
    VIPManager::instance->Init();
    logged();
  }

  const AdditionManager& bonuses() { return *AdditionManager::instance; }
};

TEST_F(AdditionManagerTest, ReadsAmountsAndPercentages) {
  const struct {
    const char* text;
    AdditionType type;
    float value;
  } kCases[] = {
      {"20", AdditionType::NUMBIC, 20}, {"15%", AdditionType::Rate, 15}, {"0.5", AdditionType::NUMBIC, 0.5f},
      {"", AdditionType::NONE, 0},      {"0", AdditionType::NONE, 0},    {"-5", AdditionType::NONE, 0},
      {"many", AdditionType::NONE, 0},  {"%15", AdditionType::NONE, 0},  {"nan", AdditionType::NONE, 0},
  };
  // Whatever is not a positive number, with or without a percent sign behind it, becomes NONE with
  // value 0, so broken text adds nothing.
  for (const auto& one : kCases) {
    Bonus bonus;
    bonus.setText(one.text);
    EXPECT_EQ(bonus.type, one.type) << one.text;
    EXPECT_EQ(bonus.value, one.value) << one.text;
  }
}

TEST_F(AdditionManagerTest, AddsUpAllThatThePlayerHas) {
  // Bonus 11 gives the fixed 50 and bonus 1 the 10%. The percentage applies to the 1000 alone, not
  // to the 50.
  EXPECT_FLOAT_EQ(bonuses().CalcScoreResult(1000), 50 + 1.1f * 1000);
  // A drop chance is itself a percentage, so 5% is added as points: 20 becomes 25, not 21.
  EXPECT_FLOAT_EQ(bonuses().CalcDropPrababityResult(20), 25);
  EXPECT_EQ(bonuses().CalcLuckyResult(), 3) << "everybody has the first ship";
  EXPECT_FLOAT_EQ(bonuses().CalcPropCDTimeResult(15), 7.5f);
  EXPECT_FALSE(bonuses().CalcAutoShoot());
  EXPECT_EQ(bonuses().CalcCount().bulletType, 2);

  BackpackManager::instance->syncBackpackByItemID(500);
  // Ship_ID is an index, so 1 means ship 1301. Its luck of 7 replaces the first ship's 3 and is
  // not added to it.
  GameDataManager::setVal(G_DataType::Ship_ID, 1);
  // Half of 15 goes by the role's 50%, then the backpack takes 10 more: 7.5 - 10 is below zero,
  // and the result stops at 0.
  EXPECT_EQ(bonuses().CalcPropCDTimeResult(15), 0) << "never less than nothing";
  EXPECT_TRUE(bonuses().CalcAutoShoot());
  EXPECT_EQ(bonuses().CalcLuckyResult(), 7);
  EXPECT_EQ(bonuses().CalcCount().bulletType, 3) << "the later one counts";

  BackpackManager::instance->syncBackpackByItemID(-1);
  EXPECT_FALSE(bonuses().CalcAutoShoot());

  give(803, 1);
  // The VIP's 100% joins the role's 10% in one sum, giving 1 + 0.1 + 1 = 2.1. The rates are not
  // multiplied with each other.
  EXPECT_FLOAT_EQ(bonuses().CalcScoreResult(1000), 50 + 2.1f * 1000);
  EXPECT_FLOAT_EQ(bonuses().CalcAdditionCount().scoreAdd.rate, 0.1f) << "not that of a VIP";

  ItemManager::instance->UpgradeItemTo(100, 2);
  // At level 2 bonus 2 replaces bonus 1. Its 1.9 revivals are cut to 1, and the doubled coins of
  // bonus 1 are gone.
  EXPECT_EQ(bonuses().CalcResurrection(), 1);
  EXPECT_EQ(bonuses().getCoinMultiple(100), 100);
  ItemManager::instance->UpgradeItemTo(100, 1);
  EXPECT_EQ(bonuses().getCoinMultiple(100), 200);
  ItemManager::instance->UpgradeItemTo(100, 99);
  EXPECT_EQ(bonuses().getCoinMultiple(100), 100) << "beyond all lists";
}

TEST_F(AdditionManagerTest, AnUnknownBonusAddsNothing) {
  // An unknown id yields an entry with -1 in its ids rather than null, so callers can read it
  // without a check.
  EXPECT_EQ(bonuses().GetAddition(999)->id, -1);
  EXPECT_EQ(bonuses().GetAddition(999)->freeItemID, -1);
  GameDataManager::setVal(G_DataType::Role_Id, 7);
  GameDataManager::setVal(G_DataType::Ship_ID, -1);
  // Neither role 7 nor ship -1 is in the tables, so the score comes back unchanged.
  EXPECT_EQ(bonuses().CalcScoreResult(1000), 1000);
  EXPECT_EQ(bonuses().CalcCountShipByLevel(1).luckyAdd, 0);
}

}  // namespace
