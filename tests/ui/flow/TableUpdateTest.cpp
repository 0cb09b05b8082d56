// The server replaces tables while the player looks at a panel.
#include "engine/storage/Files.h"
#include "services/payment/PaymentManager.h"
#include "services/prices/PayConfigManager.h"
#include "tests/ui/flow/FlowTest.h"
#include "ui/events/fish/FishManager.h"
#include "ui/events/fish/UIFish.h"
#include "ui/gear/armour/GoldenSkinManger.h"
#include "ui/gear/hats/HatManager.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/ships/ShipManager.h"
#include "ui/gear/ships/UIShipUpgrade.h"
#include "ui/gear/skills/SkillManager.h"
#include "ui/hud/offers/PushUI.h"
#include "ui/hud/offers/Revival.h"
#include "ui/menu/RoleChecks.h"
#include "ui/shell/dialogs/UIQuickToBuyView.h"
#include "ui/shop/buttons/ButtonPayConfig.h"
#include "ui/shop/buttons/PriceManager.h"
#include "ui/shop/packages/PackageManager.h"
#include "ui/shop/pay/OrderRecord.h"
#include "ui/shop/pay/PayFlow.h"
#include "ui/shop/vip/VIPManager.h"
#include "ui/shop/vip/VIPPurchaseUI.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

struct TableUpdateTest : FlowTest {
  static constexpr int kSinger = 101;

  // Puts a table with just these rows in the place of the old one and has it reloaded, as after a
  // download. The two steps give open panels time to follow, so the tests can look at them right
  // after the call.
  static void update(const std::string& table, const std::string& type, const std::string& rows) {
    Files::write(PathConfig::getFilePath(ConfigType::XML, table),
                 fmt::format("<ArrayOf{0}>{1}</ArrayOf{0}>", type, rows));
    FileUtil::ReloadConfig(table);
    step(2);
  }
  // Makes a fresh buy button on UIMain, which has to be shown before; the caller still has to call
  // init() to give it a price.
  static ButtonPayConfig& buyButton() {
    Object& button =
        Resources::load<Template>("UI/Widgets/BuyButton")->copy(*UIManager::instance->GetPanel("UIMain"));
    return *button.get<ButtonPayConfig>();
  }
  static std::string amountOn(const ButtonPayConfig& button) { return button.m_labelPay->text(); }
};

TEST_F(TableUpdateTest, AnOpenPanelGoesOnWithWhatIsNew) {
  GameHelper::SetOpenShopCallback(Callback<ItemID::Id>([](ItemID::Id) {}));  // nobody pays with money here
  UIManager::instance->ShowPanel("UIMain");
  // Taken before the updates and looked at after them: the managers have to renew the objects that
  // others hold, and the singer, whose row goes, has to stay usable.
  auto singer = RoleManager::instance->getRoleAttr(kSinger);
  auto level = ModelLevelManager::instance->getModelLevelMessage(4);
  auto package = PackageManager::instance->getPackage(128);
  ButtonPayConfig& button = buyButton();
  button.init(
      singer->getPayConfigIDUnlock(), [=] { return !singer->isGet(); }, "购买", "已拥有");
  DataController::SaveGameData(false);
  int attack = GameDataManager::getVali(G_DataType::Role_Attack);

  update("pay_config", "PayConfigItem",
         R"(<PayConfigItem id="320" priceInCoin="777"/><PayConfigItem id="9" priceInDiamond="3"/>)");
  EXPECT_EQ(amountOn(button), "X777") << "the button shows what a press costs";

  update(
      "roleAttrs", "RoleAttr",
      R"(<RoleAttr itemID="100" showIndex="1" weaponID="850" attackValues="1050" unlockPayConfigId="9"/>)");
  update(
      "ModelLevelData", "ModelLevelMessage",
      R"(<ModelLevelMessage levelID="4" Star_Condition_Str="1" Star_Reward_Str="2_5" description="new"/>)");
  update("PackageAttr", "PackageConfigUI",
         R"(<PackageConfigUI itemID="128" GiftItemID="1" GiftItemCount="9" GiftLevel="1" unlockPayID="9"/>)");
  DataController::SaveGameData(false);
  // The new table raises the hero from 50 to 1050, and what the weapon adds stays the same. The
  // call before is needed, since the sums are made there.
  EXPECT_EQ(GameDataManager::getVali(G_DataType::Role_Attack), attack + 1000);
  EXPECT_EQ(level->descriptionText, "new");
  EXPECT_THAT(level->getStarCondition(), ElementsAre(1));
  EXPECT_EQ(package->getPayConfigIDUnlock(), 9);
  EXPECT_THAT(package->getGiftItemCount(), ElementsAre(9));

  // The singer is not for sale any more, but the panel still has her.
  EXPECT_THAT(RoleManager::instance->pages(), ElementsAre(1));
  // The price is the new one, 777 of the 1000 coins that a new player has, which leaves 223.
  GameHelper::dealPay(singer, DealReason::Unlock, PayPosCustom::选人界面,
                      {[](bool isPaid) { Journal::note(isPaid ? "paid" : "unpaid"); }, false});
  EXPECT_THAT(Journal::take(), ElementsAre("paid"));
  EXPECT_EQ(count(ItemID::Coin), 1000 - 777);
  button.Refresh();
  EXPECT_EQ(button.m_labelButton->text(), "已拥有");
  RoleManager::instance->setCurRoleItemID(kSinger);
  DataController::SaveGameData(false);
  EXPECT_EQ(GameDataManager::getVali(G_DataType::Role_Id), kSinger - ItemID::Role1) << "until the next start";
  step(5);
  EXPECT_THAT(logged(), IsEmpty());
}

TEST_F(TableUpdateTest, AnOpenPanelFillsItselfAgain) {
  Object::create("prices").add<PriceManager>();
  VIPPurchaseUI::Show("青铜VIP");
  auto price = [] { return text("VIPPurchasePanel/Plate/m_buttonBuy/m_objectRMB/m_labelRMB"); };
  EXPECT_EQ(price(), "30元");
  // First the level's row changes, then the price itself: the open panel has to follow either
  // table.
  update("VipCfg", "VipMessage", R"(<VipMessage level="1" unlock="202"/>)");
  EXPECT_EQ(price(), "6元") << "the level has another price";
  update("pay_config", "PayConfigItem", R"(<PayConfigItem id="202" priceInMoney="8"/>)");
  EXPECT_EQ(price(), "8元");
}

TEST_F(TableUpdateTest, ANewLevelOfVipRevivesWhoeverLiesThere) {
  ItemManager::instance->AddItem(ItemID::VIP, 4);
  for (int revival = 0; revival < 1 + 3; ++revival) Revival::buy();  // one, and three as a VIP
  *PushUI::canPlayVideo = false;
  PushUI::Show({});
  EXPECT_EQ(text("PushPanel/Plate/Continue"), "继续！");
  // Nothing shows the panel again; the update itself has to change its label.
  update("VipCfg", "VipMessage", R"(<VipMessage level="4" unlock="201"/>)");
  EXPECT_EQ(text("PushPanel/Plate/Continue"), "VIP 继续！");
}

TEST_F(TableUpdateTest, WhoBuysWhatAnUpdateHasBroughtGetsIt) {
  constexpr int kNewHat = 604;
  // Item 604 is new and can be bought at once. Item 2, the coin, exists already and keeps its old
  // name.
  update("items", "Item", R"(<Item itemId="604" name="new" tag="hat"/><Item itemId="2" name="changed"/>)");
  update("HatAttrs", "HatConfig", R"(<HatConfig index="5" itemID="604" unlockPayConfigID="310"/>)");
  auto hat = HatManager::instance->find(kNewHat);
  GameHelper::dealPay(hat, DealReason::Unlock, PayPosCustom::选人界面,
                      {[](bool isPaid) { Journal::note(isPaid ? "paid" : "unpaid"); }, false});
  EXPECT_THAT(Journal::take(), ElementsAre("paid"));
  EXPECT_TRUE(hat->isGet());
  EXPECT_EQ(ItemManager::instance->GetItem(ItemID::Coin)->name, "金币") << "until the next start";
}

TEST_F(TableUpdateTest, WhatThePlayerOwnsWorksWhenItIsNoLongerForSale) {
  constexpr int kVip = 3, kArmour = 901;
  ItemManager::instance->AddItem(kSinger, 1);
  ItemManager::instance->AddItem(kArmour, 1);
  ItemManager::instance->AddItem(ItemID::VIP, kVip);
  // A weight of 10 of fish 6, which the next table no longer lists, and which is sold below.
  FishManager::instance->getFishConfigByFishID(6)->weight(10);
  update("FishAttr", "FishConfig", R"(<FishConfig itemID="1200" fishID="1"/>)");
  update("roleAttrs", "RoleAttr", R"(<RoleAttr itemID="100" showIndex="1" weaponID="850"/>)");
  update("VipCfg", "VipMessage", R"(<VipMessage level="1"/>)");
  update("goldSkin", "GoldenSkinConfig", R"(<GoldenSkinConfig itemID="900" showIndex="1"/>)");
  // Starts the game again as startAgain() does, but with the files left as they are. What the old
  // managers held in memory is gone by then.
  Engine::clear();
  Resources::load<Template>("UI/UIRoot")->copy();
  step();
  startGame();
  // The singer has a page again although her row is gone, because the player owns her; in the
  // first test, where he did not, only page 1 was left.
  EXPECT_THAT(RoleManager::instance->pages(), ElementsAre(1, 2));
  EXPECT_TRUE(RoleManager::instance->getRoleAttr(kSinger));
  EXPECT_EQ(VIPManager::instance->getVipLevel(), kVip);
  // Level 3 lies above the single row of the table, so there is none to go on to.
  EXPECT_FALSE(VIPManager::instance->hasNextLevel());
  EXPECT_TRUE(GoldenSkinManger::s_isShowGoldSkin());
  UIFish::Show();
  step();
  tap("UIFish/Plate/Rows/Row(Clone)/Sell");
  tap("UIFishBuySell/Plate/m_buttonAll");
  EXPECT_GT(count(ItemID::Coin), 8000) << "for fish that is no longer on the market";

  int skillID = RoleManager::instance->getRoleAttr(kSinger)->skillInfoIds.back();
  auto skill = SkillManager::instance->getSkillAttrsBySkillID(skillID);
  // Making the record is enough to store it; latestOf() then has to find the skill of a role whose
  // row is gone.
  OrderRecord(*skill, DealReason::QuickUpgrade);
  EXPECT_EQ(OrderRecord::latestOf(10).thing, skill) << "he gets what he has paid for after the next start";
}

TEST_F(TableUpdateTest, ANewPriceHasToBeSeenFirst) {
  UIManager::instance->ShowPanel("UIMain");
  auto hero = RoleManager::instance->current();
  ButtonPayConfig& upgrade = buyButton();
  upgrade.init(
      *hero, 2, [] { return true; }, "升 级", "");
  // 1000 + 9000 = 10000 coins, so that the later price of 9000 can be paid too and only the wait
  // decides.
  ItemManager::instance->AddItem(ItemID::Coin, 9000);
  Button& button = *upgrade.object().get<Button>();
  stepFor(1);
  EXPECT_TRUE(button.isMeant());
  // A new price starts the wait anew: the press does not count at once, but does after another
  // half second.
  update("pay_config", "PayConfigItem", R"(<PayConfigItem id="2" priceInCoin="9000"/>)");
  EXPECT_EQ(amountOn(upgrade), "X9000");
  EXPECT_FALSE(button.isMeant());
  stepFor(0.5f);
  EXPECT_TRUE(button.isMeant());
}

// An update raises the price while the player is asked.
TEST_F(TableUpdateTest, NobodyPaysAPriceThatHeHasNotSeen) {
  Object::create("prices").add<PriceManager>();
  auto singer = RoleManager::instance->getRoleAttr(kSinger);
  auto buy = [&] { GameHelper::dealPay(singer, DealReason::Unlock, PayPosCustom::选人界面, {}); };
  // A player with too few coins for the price gets 10000 by paying with money, which is where the
  // 1000 + 10000 = 11000 below come from.
  auto raiseTo = [](int coins) {
    update("pay_config", "PayConfigItem",
           fmt::format(R"(<PayConfigItem id="320" priceInCoin="{}" priceInLess="10000"/>)", coins));
  };
  buy();
  raiseTo(5000);
  agreeToPay();
  EXPECT_FALSE(DeviceQuestion::top()) << "he would buy coins for something else";

  buy();
  agreeToPay();
  // This time the phone's question is open already. The payment goes through and brings the coins,
  // but they are not spent on a price that has changed.
  raiseTo(6000);
  choose("支付");
  EXPECT_FALSE(singer->isGet());
  EXPECT_EQ(count(ItemID::Coin), 11000) << "the coins are his";

  Component& panel = *UIManager::instance->GetPanel("UIMain")->get<IptvPanel>();
  auto asked = [] { return UIQuickToBuyView::instance->m_labelInfoItem->text(); };
  RoleChecks::offer(panel, singer, "她", PayPosCustom::选人界面, {});
  EXPECT_EQ(asked(), "她未购买,是否立即花费6000金币购买?");
  // The dialog is open with 6000. The first OK only asks again with 7000; the second one buys, and
  // 11000 - 7000 leaves 4000.
  raiseTo(7000);
  UIQuickToBuyView::instance->OnClickOK();
  EXPECT_EQ(asked(), "她未购买,是否立即花费7000金币购买?");
  EXPECT_FALSE(singer->isGet());
  UIQuickToBuyView::instance->OnClickOK();
  EXPECT_EQ(count(ItemID::Coin), 4000);

  PaymentManager::instance->StartPayment(22, -1);
  // The same rule for money: the first yes leads to a new question with 60, and only the second
  // reaches the phone.
  update("chargeItems", "ChargeConfig", R"(<chargeConfig chargeId="22" money="60" desc="VIP"/>)");
  agreeToPay();
  EXPECT_FALSE(DeviceQuestion::top());
  EXPECT_EQ(text("PaymentQuestion/Plate/Info/m_labelInfo"), "点击即为二次确认,花费60元购买VIP");
  agreeToPay();
  EXPECT_TRUE(DeviceQuestion::top());
}

TEST_F(TableUpdateTest, NobodyPaysForALevelThatIsGone) {
  auto hero = RoleManager::instance->current();
  // Without coins the upgrade needs a payment, which is what brings up the question.
  ItemManager::instance->UseItem(ItemID::Coin, count(ItemID::Coin));
  // Each update stays for the next case, so the order matters: with 3 levels left an ordinary
  // upgrade can still be asked for, with 1 it could not. The rows keep their price ids in both
  // cases; only levels are gone.
  for (auto [reason, highest] : {std::pair(DealReason::QuickUpgrade, 3), std::pair(DealReason::Upgrade, 1)}) {
    GameHelper::dealPay(hero, reason, PayPosCustom::选人界面, {});
    update("roleAttrs", "RoleAttr",
           fmt::format(R"(<RoleAttr itemID="100" showIndex="1" weaponID="850" maxLevel="{}"
             unlockPayConfigId="1" upgradePayConfigIDs="2" quickUpgradePayConfigId="2"/>)",
                       highest));
    agreeToPay();
    EXPECT_FALSE(DeviceQuestion::top()) << highest;
  }
}

TEST_F(TableUpdateTest, NorInAContest) {
  // In this mode the coins that count are those of the contest, in Coin_Collection, and not the
  // player's own.
  GameDataManager::SetGameMode(GameModel::捕鱼模式);
  ItemManager::instance->UseItem(ItemID::Coin, count(ItemID::Coin));
  auto ship = ShipManager::instance->getShipConfigByIndex(1);
  ItemManager::instance->AddItem(ship->itemID, 1);
  int level = GameHelper::getLevel(*ship);
  UIShipUpgrade::Show(ship, {});
  auto press = [] { tap("UIShipUpgrade/Plate/m_buttonUpgrade"); };
  press();
  agreeToPay();
  update("pay_config", "PayConfigItem", R"(<PayConfigItem id="308" priceInCoin="7000"/>)");
  // The payment brings 10000 coins, but the ship costs another price by now, so its level stays.
  // The next press pays 7000 of them and leaves 3000.
  choose("支付");
  EXPECT_EQ(GameHelper::getLevel(*ship), level);
  press();
  EXPECT_EQ(GameHelper::getLevel(*ship), level + 1);
  EXPECT_EQ(GameDataManager::getVali(G_DataType::Coin_Collection), 3000);
}

}  // namespace
