/*
 * Buys stamina through the panel in coins, diamonds and money, and checks what is left, what was
 * given and which tip appears. The helper open writes the prices into the game's own price row,
 * sets what the player owns and shows the panel. The tests then click, answer the phone's question
 * where there is one, and look at the counts. Stamina without end is also followed through a
 * killed game and a power cut, as a payment may be confirmed long after it was asked for.
 */
#include "core/items/PayConfigItem.h"
#include "engine/device/DeviceMessages.h"
#include "services/prices/PayConfigManager.h"
#include "tests/support/Tips.h"
#include "tests/ui/flow/FlowTest.h"
#include "ui/levelmode/levels/ModelLevelConfig.h"
#include "ui/levelmode/stamina/PhysicalSystem.h"
#include "ui/levelmode/stamina/UI_ModelLeveBuyPhysicalPanel.h"
#include "ui/shop/buttons/ButtonPayConfig.h"

namespace {

using Panel = UI_ModelLeveBuyPhysicalPanel;

constexpr int kStart = 40;  // points of stamina

struct BuyPhysicalTest : FlowTest {
  // The player has so many coins and diamonds, and the panel is open.
  static void open(int id, const PayConfigItem& price, int coins, int diamonds) {
    // The row belongs to the manager and is changed in place. Writing the four prices together
    // keeps those of the case before from remaining.
    auto row = PayConfigManager::instance->getPayConfig(id);
    row->priceInCoin = price.priceInCoin;
    row->priceInDiamond = price.priceInDiamond;
    row->priceInMoney = price.priceInMoney;
    row->priceInLess = price.priceInLess;
    // Has to come before stamina is set to kStart, or the first reading could fill it up again.
    PhysicalSystem::instance->getPhysicalPoint();  // a new player has all of it
    set(ItemID::Coin, coins);
    set(ItemID::Diamond, diamonds);
    set(ItemID::Physical, kStart);
    Panel::Show();
    step();
  }
  static void set(int item, int wanted) { ItemManager::instance->AddItem(item, wanted - count(item)); }
  static void answer(const std::string& choice) {
    payBy(choice);
    stepFor(0.5f);
  }
};

// Where the player has too little, the phone sells the amount in priceInLess and the price is
// taken from the new total: 1000 + 10000 - 2500 leaves 8500 coins, and 4 + 70 - 5 leaves 69
// diamonds. A refused payment changes nothing.
TEST_F(BuyPhysicalTest, TenPointsArePaidOnceAndGivenOnce) {
  const PayConfigItem inCoins{.priceInCoin = 2500, .priceInLess = 10000},
      inDiamonds{.priceInDiamond = 5, .priceInLess = 70}, inMoney{.priceInMoney = 2};
  const struct {
    const char* name;
    PayConfigItem price;
    int coins, diamonds;
    const char* choice;  // where the phone asks
    int coinsLeft, diamondsLeft, points;
    const char* tip;
  } cases[] = {
      {"coins", inCoins, 3000, 0, "", 500, 0, 10, "消耗2500金币，体力增加10点！"},
      {"too few coins", inCoins, 1000, 0, "支付", 8500, 0, 10, "消耗2500金币，体力增加10点！"},
      {"too few coins, refused", inCoins, 1000, 0, "支付失败", 1000, 0, 0, "购买失败！"},
      {"diamonds", inDiamonds, 0, 6, "", 0, 1, 10, "消耗5钻石，体力增加10点！"},
      {"too few diamonds", inDiamonds, 0, 4, "支付", 0, 69, 10, "消耗5钻石，体力增加10点！"},
      {"money", inMoney, 9000, 90, "支付", 9000, 90, 10, "体力值增加10点"},
      {"money, cancelled", inMoney, 9000, 90, "取消", 9000, 90, 0, "购买失败！"},
  };
  for (const auto& row : cases) {
    SCOPED_TRACE(row.name);
    open(ModelLevelConfig::physicPayConfigId, row.price, row.coins, row.diamonds);
    Panel::_instance->OnClickBuyPhysical();
    answer(row.choice);
    EXPECT_EQ(count(ItemID::Coin), row.coinsLeft);
    EXPECT_EQ(count(ItemID::Diamond), row.diamondsLeft);
    EXPECT_EQ(count(ItemID::Physical), kStart + row.points);
    EXPECT_EQ(lastTip(), row.tip);
  }
  auto isGrey = [] { return Panel::_instance->m_buttonAdd->object().get<Button>()->isGrey(); };
  EXPECT_FALSE(isGrey());
  set(ItemID::Physical, 100);
  // The button turns grey at a check made once a second, so one has to pass.
  stepFor(1.1f);
  EXPECT_TRUE(isGrey());
  Panel::_instance->OnClickBuyPhysical();
  EXPECT_EQ(lastTip(), "体力已满，无需购买体力！");
  EXPECT_EQ(count(ItemID::Physical), 100);
}

TEST_F(BuyPhysicalTest, StaminaWithoutEndIsKeptHoweverLateItIsPaid) {
  Disk disk(player.path());
  open(ModelLevelConfig::endLessPayConfigId, {.priceInMoney = 18}, 0, 0);
  Panel::_instance->OnClickBuyPermanentPhysical();
  answer("支付失败");
  EXPECT_EQ(lastTip(), "购买失败！");
  EXPECT_FALSE(PhysicalSystem::instance->isPermanent());

  Panel::_instance->OnClickBuyPermanentPhysical();
  // The player agrees, but the game is killed before the result arrives. After the restart nothing
  // is given until the phone reports success.
  agreeToPay();
  startAgain(disk, Disk::After::Kill);
  EXPECT_FALSE(PhysicalSystem::instance->isPermanent());
  DeviceMessages::send("JavaInterface", "handleResult", "1");
  step(2);
  EXPECT_TRUE(PhysicalSystem::instance->isPermanent());

  // A power cut keeps just what has really reached the disk, so this shows that the purchase was
  // stored by then.
  startAgain(disk, Disk::After::PowerCut);
  EXPECT_TRUE(PhysicalSystem::instance->isPermanent());
  Panel::Show();
  step();
  EXPECT_EQ(text("ModelLevelBuyPhysicalPanel/Plate/Now/Number"), "无限体力");
  Panel::_instance->OnClickBuyPermanentPhysical();
  EXPECT_EQ(lastTip(), "你已拥有无限体力,无需购买!");
}

TEST_F(BuyPhysicalTest, DiamondsPayForStaminaWithoutEnd) {
  // He has 30 diamonds of 180. The phone sells 180 more and the price takes 180, so 30 are left.
  open(ModelLevelConfig::endLessPayConfigId, {.priceInDiamond = 180, .priceInLess = 180}, 0, 30);
  Panel::_instance->OnClickBuyPermanentPhysical();
  // Stamina changes while the payment is open, and the purchase must still go through.
  PhysicalSystem::instance->addPhysicalNumber(3);  // a few points come back while he looks for his password
  answer("支付");
  EXPECT_EQ(count(ItemID::Diamond), 30);
  EXPECT_TRUE(PhysicalSystem::instance->isPermanent());
  EXPECT_EQ(lastTip(), "恭喜！已经购买了永久体力！");
  EXPECT_FALSE(widget("ModelLevelBuyPhysicalPanel"));
}

}  // namespace
