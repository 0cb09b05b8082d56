/*
 * Checks the text, colour and sale state of a buy button, and the functions that word captions and
 * amounts. The fixture writes a small price table, loads it and copies the button from its
 * template; the tests of the button then call init or Refresh and read the result, mostly through
 * face(). Captions also depend on switches in ServerData::Dynamicparams, and amounts on whether a
 * PriceManager is in the scene, so the tests set these up themselves.
 */
#include "ui/shop/buttons/ButtonPayConfig.h"

#include "core/items/ItemManager.h"
#include "engine/storage/Preferences.h"
#include "engine/ui/Image.h"
#include "services/prices/PayConfigManager.h"
#include "services/server/ServerData.h"
#include "tests/support/ContentFolder.h"
#include "tests/support/DataFolder.h"
#include "tests/support/PanelTest.h"
#include "ui/shop/buttons/PriceManager.h"

namespace {

struct ButtonPayConfigTest : PanelTest {
  ButtonPayConfigTest() {
    Preferences::open();
    content.write("data/pay_config.xml", R"(<ArrayOfPayConfigItem>
      <PayConfigItem id="1"/><PayConfigItem id="2" priceInCoin="50" priceInDiamond="9" priceInMoney="6"/>
      <PayConfigItem id="3" priceInDiamond="20"/><PayConfigItem id="4" priceInMoney="6"/>
      <PayConfigItem id="5" buyInFragmentId="51" priceInFragment="10"/>
      <PayConfigItem id="6" priceInCoin="50" buyInFragmentId="51" priceInFragment="1"/></ArrayOfPayConfigItem>)");
    Object::create("items").add<ItemManager>();
    PayConfigManager::instance->Initialize();
    // One piece is too few for price 5, which asks ten, and enough for price 6, which asks one.
    // Both cases show the bare caption, and the 50 coins of price 6 stay hidden.
    ItemManager::instance->AddItem(51, 1);
  }
  static void server(const char* key, int value) {
    (*ServerData::Dynamicparams)[key] = std::to_string(value);
  }
  // All that can be read on the button.
  std::string face() const {
    if (!button.object().isActive()) return "";
    std::string words = button.m_labelButton->text();
    if (button.m_objectPay->isActive()) words += " " + button.m_labelPay->text();
    if (button.m_objectRMB->isActive()) words += " " + button.m_labelRMB->text();
    if (button.m_objectNumber->isActive()) words += " (" + button.m_labelNumber->text() + ")";
    return words;
  }

  ContentFolder content;
  DataFolder player;
  ButtonPayConfig& button =
      *Resources::load<Template>("UI/Widgets/BuyButton")
           ->copy(*UIManager::instance->UIRoot)
           .get<ButtonPayConfig>();
};

TEST_F(ButtonPayConfigTest, ItSaysWhatAPressCosts) {
  Object::create("prices").add<PriceManager>();
  using enum TypeButtonPay;
  // Price 2 can be paid in three ways and shows the coins. Price 1 has no price at all: the type
  // then picks a free wording in place of 购买, while 超级进化 stays as given. Price 4 adds 购买 after 6元
  // when the caption is 解锁, but not when it is 购买 already.
  const struct {
    int price;
    TypeButtonPay type;
    const char* caption;
    const char* face;
    bool isBuy;
  } kCases[] = {
      {2, Unlock, "购买", "购买 X50", true},
      {3, Unlock, "购买", "购买 X20", true},
      {4, Unlock, "购买", "购买 6元", true},
      {4, Unlock, "解锁", "解锁 6元购买", true},
      {5, Unlock, "合成", "合成", true},
      {6, Unlock, "购买", "购买", true},
      {1, Unlock, "购买", "免费解锁", false},
      {1, Upgrade, "购买", "免费升级", false},
      {1, Reborn, "购买", "免费进化", false},
      {1, QuickUpgrade, "购买", "免费一键升级", false},
      {1, QuickReborn, "购买", "免费一键进化", false},
      {1, SuperReborn, "超级进化", "超级进化", false},
      {1, None, "购买", "购买 X0", false},
      {-1, Unlock, "出战", "出战", false},
      {2, Unlock, "", "", true},
  };
  for (const auto& one : kCases) {
    // One button serves all cases, so init has to hide what the case before left, such as X20 when
    // 6元 comes.
    button.init(
        one.price, [] { return true; }, one.caption, "已拥有", one.type);
    EXPECT_EQ(face(), one.face) << one.price << " " << one.caption;
    EXPECT_EQ(button.isBuy(), one.isBuy) << one.price;
  }
  bool isForSale = true;
  // The condition is asked again by Refresh, so isForSale must outlive those calls. When it turns
  // false the price goes and the number stays.
  button.init(
      2, [&] { return isForSale; }, "购买", "已拥有", Unlock, 3);
  auto sprite = [this] { return button.object().get<Image>()->shown()->name; };
  EXPECT_EQ(face(), "购买 X50 (3)");
  EXPECT_EQ(sprite(), "ButtonGreen");
  isForSale = false;
  button.Refresh();
  EXPECT_EQ(face(), "已拥有 (3)");
  EXPECT_EQ(sprite(), "ButtonGrey");
  EXPECT_FALSE(button.isBuy());
}

TEST_F(ButtonPayConfigTest, TheServerChoosesTheWords) {
  const struct {
    const char* key;
    int value;
    const char *caption, *words;
  } kCases[] = {
      {"buttonPayConfig", 0, "立即购买", "立即购买"},
      {"buttonPayConfig", 1, "立即购买", "立即领取"},
      {"buttonPayConfig", 2, "立即购买", "立即解锁"},
      {"buttonPayConfig", 2, "购物", "购物"},
      {"buttonBuyQuickUpgrade", 1, "一键满级", "购买一键满级"},
      {"buttonBuyQuickUpgrade", 1, "升级", "升级"},
      {"buttonBuyWing", 1, "觉醒", "购买觉醒"}};
  for (const auto& one : kCases) {
    server("GeneralControl", 1);
    server(one.key, one.value);
    EXPECT_EQ(GameHelper::buttonCaption(one.caption), one.words) << one.key << one.value;
    // Otherwise a switch set for one row would still be on in the next.
    ServerData::Dynamicparams->clear();
  }
  button.init(
      4, [] { return true; }, "购买", "");
  server("GeneralControl", 1);
  server("buttonRMBSmall", 1);
  // Two refreshes, because a size reduced from the current one each time would shrink further on
  // the second.
  for (int i = 0; i < 2; ++i) button.Refresh();
  EXPECT_EQ(button.m_labelRMB->fontSize(), 20);  // it can still be read
}

TEST_F(ButtonPayConfigTest, AmountsInWords) {
  // Whole amounts up to 28 become characters here, while 128 and 6.5 stay digits. The formal form
  // differs from ten upwards: 12 is 十二 in one and 拾贰元 in the other, but 6 is 六 in both.
  const std::tuple<const char*, const char*, const char*> kCases[] = {
      {"", "", ""},
      {"0.1", "一角钱", "0.1元"},
      {"0.01", "一分钱", "0.01元"},
      {"6", "六", "六元"},
      {"10", "十", "拾元"},
      {"12", "十二", "拾贰元"},
      {"20", "二十", "贰拾元"},
      {"28", "二十八", "贰拾捌元"},
      {"128", "128", "128元"},
      {"6.5", "6.5", "6.5元"}};
  for (auto [amount, words, formal] : kCases) {
    EXPECT_EQ(PriceManager::GetChinesePrice(amount), words);
    EXPECT_EQ(ButtonPayConfig::GetChinesePrice(amount), formal);
  }
  EXPECT_EQ(PriceManager::GetChinesePrice("6元"), "六");
  // Has to come last, since from here on the same call answers in digits.
  Object::create("prices").add<PriceManager>();
  EXPECT_EQ(PriceManager::GetChinesePrice("12"), "12") << "the scene wants digits";
}

}  // namespace
