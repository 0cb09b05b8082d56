/*
 * Feeds answers of the server, as JSON text, to PackageList::apply and looks where their members
 * end up: in cells of GameDataManager, in saved player values, in the lists of ServerData, or in
 * the tables that decide about prices. One test goes through the facade instead, where the level
 * editor can put its own value in place of the server's. The fixture starts the services first and
 * then empties the log, so that logged() later returns only lines caused by the test.
 */
#include "services/facade/PackageList.h"

#include "core/data/GameDataManager.h"
#include "core/saved/PlayerUtils.h"
#include "engine/device/Platform.h"
#include "engine/storage/Files.h"
#include "services/facade/TavrinSDK.h"
#include "services/prices/PayConfigManager.h"
#include "services/server/ServerData.h"
#include "tests/support/DataFolder.h"
#include "tests/support/ServicesTest.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::SizeIs;

struct PackageListTest : ServicesTest {
  PackageListTest() {
    start();
    step(20);
    logged();
  }
  static bool apply(const std::string& members) {
    return PackageList::apply(R"({"status": "1", )" + members + "}");
  }
  // The value goes into the JSON as it is, so strings bring their own quotes, and a value can
  // carry further members behind it: 0, "showConfigDialog": 1 sets two parameters in one answer.
  static bool setParameter(const std::string& key, const std::string& value) {
    return apply(fmt::format(R"("param": {{"{}": {}}})", key, value));
  }
};

TEST_F(PackageListTest, ParametersThatActAtOnce) {
  using enum G_DataType;
  // The rows share one game and build on each other. The "x" for pushType must leave the 2 of the
  // row before, and version 0 must leave the 8, while a bad skipPropPage or paymentConfirm gives
  // -1. If both switches for the cost dialog are sent, showConfigDialog wins, whatever
  // isShowCostConfirm says.
  const std::tuple<const char*, const char*, G_DataType, int> cases[] = {
      {"skipPropPage", "\"3\"", SKIP_PROP_PAGE, 3},
      {"skipPropPage", "\"x\"", SKIP_PROP_PAGE, -1},
      {"closeGiftConfirm", "5", CLOSE_GIFT_CONFIRM, 1},
      {"closeGiftConfirm", "0", CLOSE_GIFT_CONFIRM, 0},
      {"pushType", "2", PUSH_TYPE, 2},
      {"pushType", "\"x\"", PUSH_TYPE, 2},
      {"advanceButtonPosition", "4", AdvanceButtonPosition, 4},
      {"OpenGiftReward", "1", Open_Gift_Reward, 1},
      {"VipBtnShowAsCollection", "1", VIP_Button_Collection, 1},
      {"paymentConfirm", "\"0\"", Need_Confirm_Payment, -1},
      {"paymentConfirm", "2", Need_Confirm_Payment, 2},
      {"paymentConfirm", "\"x\"", Need_Confirm_Payment, -1},
      {"openActivity", "6", Open_Activity, 6},
      {"channelIcon", "7", Channel_Icon, 7},
      {"configVerV2", "8", CONFIG_VERSION, 8},
      {"configVerV2", "0", CONFIG_VERSION, 8},
      {"other", "1", Need_Confirm_Currency, 1},
      {"isShowCostConfirm", "0", Need_Confirm_Currency, -1},
      {"isShowCostConfirm", "0, \"showConfigDialog\": 1", Need_Confirm_Currency, 1},
      {"showConfigDialog", "0, \"isShowCostConfirm\": 1", Need_Confirm_Currency, -1},
  };
  for (auto [key, value, cell, expected] : cases) {
    setParameter(key, value);
    EXPECT_EQ(GameDataManager::getVali(cell), expected) << key << " " << value;
  }
  // One answer with four parameters. A bad appLog is stored as 0, so the default 5 is not used.
  // Lists are split at the underscore, and "3_x_7" loses only its bad part.
  setParameter("deviceLog", R"("all", "appLog": "x", "adPages": "a_b", "autoShowPayInLevels": "3_x_7")");
  EXPECT_EQ(PlayerUtils::GetString("device_log", ""), "all");
  EXPECT_EQ(PlayerUtils::GetInt("appLog", 5), 0);
  EXPECT_THAT(*ServerData::initAddPages, ElementsAre("a", "b"));
  EXPECT_THAT(**ServerData::autoPayPropLevelIds, ElementsAre(3, 7));
  // A new list replaces the old one instead of adding to it.
  setParameter("autoShowPayInLevels", "\"5\"");
  EXPECT_THAT(**ServerData::autoPayPropLevelIds, ElementsAre(5));
}

TEST_F(PackageListTest, TheServerChoosesOtherTables) {
  table("sale",
        "<ArrayOfChargeItemTmp><ChargeItemTmp id='1' type='1' itemId='1' "
        "content='1_500_12'/></ArrayOfChargeItemTmp>");
  table("cheap", "<ArrayOfPayConfigItem><PayConfigItem id='3' priceInCoin='1'/></ArrayOfPayConfigItem>");
  // Both files are already there, but they count only once the server names them. Until then -1
  // says that no entry sells 500 diamonds.
  EXPECT_EQ(PaymentManager::instance->FindItemBuyMoney(ItemID::Diamond, 500), -1);
  setParameter("itemChargeCfg", R"("sale", "payShowCfg": "cheap")");
  EXPECT_EQ(PaymentManager::instance->FindItemBuyMoney(ItemID::Diamond, 500), 6);
  EXPECT_EQ(PayConfigManager::instance->getPayConfig(3)->priceInCoin, 1);
}

TEST_F(PackageListTest, NamesOfTablesCannotLeaveTheirFolder) {
  DataFolder player;
  std::string secret =
      "<ArrayOfChargeItemTmp><ChargeItemTmp id='1' type='1' itemId='1' "
      "content='1_500_12'/></ArrayOfChargeItemTmp>";
  // This is the same table that sells 500 diamonds in the test above, so a name that got through
  // to one of these files would give 6 instead of -1.
  Files::write("secret.xml", secret);
  Files::write(PathConfig::getFilePath(ConfigType::XML, "sale.old"), secret);
  // The name with backslashes is unescaped twice, by C++ and by JSON, and arrives as a\b. Each
  // refused name leaves exactly one line in the log.
  for (const char* name : {"../secret", "..", "/etc/passwd", "sale.old", "a\\\\b", "a b"}) {
    setParameter("itemChargeCfg", fmt::format("\"{}\"", name));
    EXPECT_EQ(PaymentManager::instance->FindItemBuyMoney(ItemID::Diamond, 500), -1) << name;
    EXPECT_THAT(logged(), ElementsAre(HasSubstr("没找到配置文件--"))) << name;
  }
  EXPECT_TRUE(Files::exists("secret.xml"));
}

TEST_F(PackageListTest, OneBadNumberCostsOneTable) {
  apply(
      R"("dropList": {"rate1": [[1, 2], [3, "x"]], "rate2": [["4"], [5, 6]], "level": 7, "items": ["1_20", "", "x", "2"]},
           "probability": [10, 90], "charge": ["4", 100], "cardMinDis": 5, "petDistance": -1, "showResurrectCloseBtn": 1,
           "param": {"lamps": 7})");
  // The "x" in rate1 empties that whole table, while rate2 is read in full, with "4" taken as a
  // number. A level that is no list gives an empty table.
  EXPECT_THAT(*ServerData::TresureBoxDropTable1, IsEmpty());
  EXPECT_THAT(*ServerData::TresureBoxDropTable2, ElementsAre(ElementsAre(4), ElementsAre(5, 6)));
  EXPECT_THAT(*ServerData::TresureBoxNumTable, IsEmpty());
  const auto& items = *ServerData::TresureBoxItemTable;
  // Bad items keep their place, so the indices still match the server's list: an empty text
  // becomes null, and "2" without an amount becomes an item with count 0.
  ASSERT_THAT(items, SizeIs(4));
  EXPECT_EQ(items[0]->Count(), 20);
  EXPECT_EQ(items[1], nullptr);
  EXPECT_EQ(items[3]->Count(), 0);
  EXPECT_THAT(*ServerData::lotteryProperties, ElementsAre(10, 90));
  EXPECT_EQ(*ServerData::showResurrectGiftType, 4);
  EXPECT_TRUE(*ServerData::isShowResurrectCloseBtn);
  EXPECT_EQ(GameDataManager::getVali(G_DataType::Card_Min_Distance), 5);
  EXPECT_EQ(GameDataManager::getVali(G_DataType::Card_Max_Distance), 0);
  EXPECT_EQ(ServerData::GetIntParam("lamps", 0), 7);
  EXPECT_EQ(logged().size(), 1);
}

TEST_F(PackageListTest, TheLevelEditorTriesAParameterOut) {
  // The platform is shared by the whole program, so it is put back below. The test fields stay
  // filled after that, yet the server's 7 counts again, because they matter only in the editor.
  const Platform before = platform;
  platform.isEditor = true;
  platform.system = Platform::System::Windows;
  TavrinSDK& facade = *TavrinManager::instance->tavrinSDK;
  facade.testParamKey = "skipPropPage";
  facade.testParamValue = "3";
  facade.onGotPackageListData(R"({"status": 1, "param": {"skipPropPage": 7}})");
  EXPECT_EQ(GameDataManager::getVali(G_DataType::SKIP_PROP_PAGE), 3);
  platform = before;
  facade.onGotPackageListData(R"({"status": 1, "param": {"skipPropPage": 7}})");
  EXPECT_EQ(GameDataManager::getVali(G_DataType::SKIP_PROP_PAGE), 7);
}

TEST_F(PackageListTest, ReadsParametersWithDefaults) {
  setParameter("a", R"("0", "b": 2, "c": "yes", "d": "", "e": "1.5")");
  EXPECT_FALSE(ServerData::GetBoolParam("a", true));
  EXPECT_TRUE(ServerData::GetBoolParam("b", false));
  EXPECT_TRUE(ServerData::GetBoolParam("c", true));
  EXPECT_FALSE(ServerData::GetBoolParam("none", false));
  // "1.5" is no whole number, so the default 4 comes back, while the same text is fine as a float.
  // An empty string counts as given and does not fall back to the default.
  EXPECT_EQ(ServerData::GetIntParam("e", 4), 4);
  EXPECT_EQ(ServerData::GetFloatParam("e", 4), 1.5f);
  EXPECT_EQ(ServerData::GetStringParam("d", "x"), "");
  EXPECT_EQ(ServerData::GetStringParam("none", "x"), "x");
}

}  // namespace
