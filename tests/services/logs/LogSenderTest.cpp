/*
 * Checks the records that the game sends to the log service, as the exact sequence of device
 * calls: one that opens a record of some kind, one for each field, and one that sends it with the
 * same kind number. Most records mix the event itself with state kept elsewhere, such as the run's
 * data, the item counts and the last purchase the player showed interest in. The tests therefore
 * set up that state first, drop the calls made so far, and then trigger one event.
 */
#include "services/logs/LogSender.h"

#include "core/data/GameDataManager.h"
#include "engine/device/Platform.h"
#include "services/logs/Log_Editor.h"
#include "tests/support/ServicesTest.h"

namespace {

using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

// Start-up goes on for some steps after start(), so these are run first and their device calls
// dropped.
struct LogSenderTest : ServicesTest {
  LogSenderTest() {
    start();
    step(20);
    calls();
  }
  static LogSender& logs() { return *TavrinManager::instance->logSender; }
  // Stores what the player wanted, and where, for the consume and payment records that follow.
  // Their HeroId field begins with reason, item and count, as in 1_800_3, and their path 17 is the
  // place given here.
  static void wish(int itemId) {
    LogSender::SaveIntentPayInfo(PayReason::Buy, itemId, 3, -1, PayPos::死亡复活界面, "");
  }
};

TEST_F(LogSenderTest, ARunIsToldWithAllThatItCost) {
  using enum G_DataType;
  GameDataManager::StartGame(0, 850, 4, 100);
  GameDataManager::ResetInGame();
  // These two become the pair of -1 in the HeroId field. They are set after the reset, like the
  // other values of the run.
  for (G_DataType cell : {Pet_ID, Rider_ID}) GameDataManager::setVal(cell, -1);
  GameDataManager::setVal(Snow_Board_Index, 0);
  GameDataManager::setVal(Score_Game, 900);
  GameDataManager::setVal(Distance_Game, 123.9f);
  GameDataManager::addCostItem(ItemID::HpRecover, 2);
  DynamicData::RunTime = 61.8f;
  ItemManager::instance->AddItem(ItemID::Diamond, 5);
  calls();
  logs().sendPlayLog(true);
  // Fractions are cut off, not rounded: distance 123.9 is sent as 123 and time 61.8 as 61. The two
  // HpRecover are sent as 1001_2, item before count.
  EXPECT_THAT(
      calls(),
      ElementsAre(
          "LogAPI.initLogT(1)", "LogAPI.setDeathHeroId(100_1_-1_-1_850_1_960_1_0)",
          "LogAPI.setDeathScore(900)", "LogAPI.setDeathGameStar(0)", "LogAPI.setDeathCoinCollection(0)",
          "LogAPI.setDeathDistance(123)", "LogAPI.setDeathRoadName(4)", "LogAPI.setDeathRevieveCount(0)",
          "LogAPI.setDeathItemCosts([\"1001_2\"])", "LogAPI.setDeathDiamondNum(5)",
          "LogAPI.setDeathResult(1)", "LogAPI.setDeathItems(1_5_1,)", "LogAPI.setDeathGameTime(61)",
          "LogAPI.setDeathPath(0)", "LogAPI.sendLogT(1, OnSendLogResult)"));
  // The start of a run uses the same result field as its end, told apart by -100 where the
  // finished run had 1.
  logs().SendStartGameLog();
  EXPECT_THAT(calls("Result"), Contains("LogAPI.setDeathResult(-100)"));
}

TEST_F(LogSenderTest, SpentCurrencyIsToldWithWhatThePlayerWanted) {
  GameDataManager::SetGameMode(GameModel::冒险模式);
  wish(ItemID::Resurrect);
  ItemManager::instance->AddItem(ItemID::Coin, 100);
  ItemManager::instance->AddItem(ItemID::Magnet, 1);
  // Neither of these two uses may be logged: a magnet is no currency, and the coin is taken
  // through the call that skips the log.
  ItemManager::instance->UseItem(ItemID::Magnet, 1);
  ItemManager::instance->UseItemWithoutLog(ItemID::Coin, 1);
  EXPECT_THAT(calls(), IsEmpty());
  ItemManager::instance->UseItem(ItemID::Coin, 30);
  // CardNum carries the currency, 2 for coins, and DiamondNum the amount spent, 30, whatever their
  // names say. ItemId is the 800 of the wish, not the coins.
  EXPECT_THAT(
      calls(),
      ElementsAre(
          "LogAPI.initLogT(2)", "LogAPI.setConsumeHeroId(1_800_3_0_0_1)", "LogAPI.setConsumeCardNum(2)",
          "LogAPI.setConsumeItemId(800)", "LogAPI.setConsumeDistance(-9999)",
          "LogAPI.setConsumeDiamondNum(30)", "LogAPI.setConsumePath(17)", "LogAPI.setConsumeMaxLevel(0)",
          "LogAPI.sendLogT(2, OnSendLogResult)"));
}

TEST_F(LogSenderTest, OnlyPaidMoneyIsTold) {
  wish(ItemID::Diamond);
  // The same purchase fails and then succeeds. The list below holds one record, so the failed try
  // left no trace.
  for (const char* code : {"2", "1"}) {
    PaymentManager::instance->StartBuyItem(-1, ItemID::Diamond, 70);
    answer("JavaInterface", "handleResult", code);
  }
  EXPECT_THAT(
      calls("LogAPI"),
      ElementsAre("LogAPI.initLogT(3)", "LogAPI.setChargeId(12)", "LogAPI.setChargeHeroId(1_1_3_0_0_0)",
                  "LogAPI.setChargeMoney(6)", "LogAPI.setChargeLevel(-9999)", "LogAPI.setChargePath(17)",
                  "LogAPI.setChargeMaxLevel(0)", "LogAPI.sendLogT(3, OnSendLogResult)"));
  // No charge point 999 is configured, so there is no price to report and no record is opened.
  logs().sendPaymentLog(999);
  EXPECT_THAT(calls(), IsEmpty());
}

TEST_F(LogSenderTest, WithoutNetworkOnlyPagesAreTold) {
  auto reward = ItemManager::instance->CloneItem(ItemID::Coin, 500);
  // Rewards are written as item_count with a comma after each, the last included: 20 diamonds and
  // 500 coins give "1_20,2_500,".
  logs().SendCollectInfo({ItemManager::instance->CloneItem(ItemID::Diamond, 20), reward}, 1000);
  EXPECT_THAT(
      calls("setOutPut"),
      ElementsAre(
          "LogAPI.setOutPutType(1000)", "LogAPI.setOutPutItems(1_20,2_500,)", "LogAPI.setOutPutGamemode(0)"));
  // Offline, these four records are dropped before the device is touched, while a page record
  // still goes out.
  platform.isNetworkReachable = [] { return false; };
  calls();
  logs().SendCollectInfo(reward, 14);
  logs().sendPlayLog(0);
  logs().sendConsumeLog(1, 1, 1);
  logs().sendPaymentLog(12);
  EXPECT_THAT(calls(), IsEmpty());
  logs().SendPageLog(false, "封面", "VIP按钮", "");
  EXPECT_THAT(calls(), ElementsAre("LogAPI.initLogT(8)", "LogAPI.setPageType(2)", "LogAPI.setPageFrom(封面)",
                                   "LogAPI.setPageTo(VIP按钮)", "LogAPI.setPageRemark()",
                                   "LogAPI.sendLogT(8, OnSendLogResult)"));
}

TEST_F(LogSenderTest, TheSameWishTwiceIsSuspicious) {
  GameDataManager::setVal(G_DataType::Game_Level, 4);
  wish(ItemID::Diamond);
  // Reason 1, item 1, count 3 and the -1 come from the wish, and the closing 4 is the game level
  // set above.
  EXPECT_EQ(logs().getExtraData(), "1_1_3_-1_0_4");
  stepFor(1);
  logged();
  // Reading the same wish again still works but logs a warning. The changed wish below gives none,
  // and its remark is added at the end.
  logs().getExtraData();
  EXPECT_THAT(logged(), ElementsAre(HasSubstr("Current log-info equal with last")));
  LogSender::SaveIntentPayInfo(PayReason::Buy, 1, 3, 2, 144, "again");
  EXPECT_EQ(logs().getExtraData(), "1_1_3_2_0_4_again");
  EXPECT_EQ(LogSender::LastPayInfo().path, 144);
  EXPECT_THAT(logged(), IsEmpty());
}

TEST_F(LogSenderTest, TheLevelEditorPrintsEachRecord) {
  logged();
  ServerLib_LOG::Log_Editor log;
  // Sending before InitLog() prints a complaint instead of a record.
  log.SendLog(LogType::点击日志);
  log.InitLog(LogType::点击日志);
  log.CallMethod("a", 1);
  log.CallMethod("b", "灯");
  // A second value for a key replaces the first, so "a" is printed once, as 2.5. Numbers are
  // printed as quoted text.
  log.CallMethod("a", 2.5f);
  log.SendLog(LogType::点击日志);
  EXPECT_THAT(logged(), ElementsAre("日志信息为空?", R"(sendLog : {"a":"2.5","b":"灯"})"));
}

}  // namespace
