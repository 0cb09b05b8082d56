/*
 * Plays the store panel inside the whole game flow and checks which packs it shows, at what price,
 * and what a payment or a video brings. Tests swap the table with table(), open the panel with
 * StoreUI::Show() and read it back through packs() or the price labels. pressPack() starts a
 * purchase, and payBy() or choose() answers what is asked next. Panel, managers and item counts
 * are shared instances, so the buying tests compare counts from before and after.
 */
#include "ui/shop/store/StoreUI.h"

#include "engine/device/Platform.h"
#include "services/payment/PaymentManager.h"
#include "tests/ui/flow/FlowTest.h"
#include "ui/shop/buttons/PriceManager.h"
#include "ui/shop/store/StoreItemUI.h"
#include "ui/shop/store/StoreManager.h"

namespace {

struct StoreUITest : FlowTest {
  StoreUITest() {
    Object::create("prices").add<PriceManager>();
    stepFor(1);  // the first video has come
  }

  void table(const std::string& rows) {
    // Callers pass bare rows, because the root element is added here. A panel that is already open
    // is refreshed by the callers themselves.
    content.write("data/shopCfg.xml", "<ArrayOfStoreItemModel>" + rows + "</ArrayOfStoreItemModel>");
    FileUtil::ReloadConfig("shopCfg");
  }
  // Joins the names in list order without a separator, so "abcdef" stands for six active cells and
  // "" for none. Inactive cells stay in the list and have to be skipped.
  static std::string packs() {
    std::string names;
    for (const auto& pack : StoreUI::instance->m_listStoreItem)
      if (pack->object().isActive()) names += pack->labName->text();
    return names;
  }
  static void pressPack(int place) { StoreUI::instance->m_listStoreItem.at(place)->OnClickBuy(); }
};

// What the button shows, what the question names and what the device takes are the same.
TEST_F(StoreUITest, EachPackIsSoldForThePriceThatItShows) {
  StoreUI::Show();
  int sold = 0;
  // Cell 0 offers the video and is left out. Table rows count from 1, so cell 1 belongs to row 2.
  for (int i = 1; i < StoreUI::getCount(); ++i) {
    if (!StoreUI::instance->m_listStoreItem[i]->object().isActive()) continue;
    auto row = StoreManager::instance->getStoreItemByIndex(i + 1);
    SCOPED_TRACE(row->desc);
    std::string price = StoreUI::instance->m_listStoreItem[i]->labPrice->text();
    int before = count(row->itemId);
    // Cancelling comes first because it must leave the count alone, which keeps `before` valid for
    // the paying round. The other way round, the second round would start from a stale count.
    for (const char* choice : {"取消", "支付"}) {
      pressPack(i);
      EXPECT_NE(text("PaymentQuestion/Plate/Info/m_labelInfo").find("花费" + price), std::string::npos)
          << text("PaymentQuestion/Plate/Info/m_labelInfo");
      EXPECT_EQ(count(row->itemId), before);
      payBy(choice);
    }
    EXPECT_EQ(count(row->itemId), before + row->count);
    ++sold;
  }
  // Without this count the test would also pass if every cell were inactive and skipped.
  EXPECT_EQ(sold, 4);
}

TEST_F(StoreUITest, OneCarriersPlayersCanBuyAPackageOfTheirOwnOnce) {
  platform.isEditor = true;  // it counts as a phone of that carrier
  StoreUI::Show();
  EXPECT_THAT(packs(), testing::EndsWith("一分礼包"));
  // No Refresh() follows, so the open panel has to drop the pack by itself as soon as the item is
  // owned.
  ItemManager::instance->AddItem(129, 1);
  EXPECT_THAT(packs(), testing::Not(testing::EndsWith("一分礼包")));
}

// The price of the device counts, whatever an older table of the store says.
TEST_F(StoreUITest, AnOldTableShowsNoOldPrice) {
  table(R"(<StoreItemModel itemId="1" count="70" price="1元" desc="a"/>)");
  StoreUI::Show();
  EXPECT_EQ(StoreUI::instance->m_listStoreItem[0]->labPrice->text(), "6元");
}

// A slow server says what it charges while the player looks at the store.
TEST_F(StoreUITest, ItShowsNewPricesAtOnce) {
  table(R"(<StoreItemModel itemId="1" count="70" desc="a"/>)");
  StoreUI::Show();
  content.write("data/sale.xml", R"(<ArrayOfChargeItemTmp>
      <ChargeItemTmp id="1" type="1" itemId="1" content="1_70_13"/></ArrayOfChargeItemTmp>)");
  // Nothing refreshes the panel here either: the label must follow the new charge items on its
  // own.
  PaymentManager::instance->UseChargeItems("sale");
  EXPECT_EQ(StoreUI::instance->m_listStoreItem[0]->labPrice->text(), "15元");
}

TEST_F(StoreUITest, AVideoBringsDiamondsAndNeverStartsAPayment) {
  StoreUI::Show();
  int before = count(ItemID::Diamond);
  EXPECT_TRUE(StoreUI::instance->m_listStoreItem[0]->tv->isActive());
  pressPack(0);
  // The panel closes while the video is still unanswered, so the reward checked below cannot
  // depend on an open store.
  StoreUI::instance->OnClose();
  step(2);
  EXPECT_TRUE(PaymentManager::instance->CheckCanPay());
  choose("看完");
  EXPECT_EQ(count(ItemID::Diamond), before + 10) << "also when the store is closed by now";
}

TEST_F(StoreUITest, APageHoldsSixPacks) {
  std::string rows;
  // The six rows differ only in desc, which is all that packs() needs to tell them apart.
  for (char name = 'a'; name <= 'f'; ++name)
    rows += fmt::format(R"(<StoreItemModel itemId="2" count="10000" desc="{}"/>)", name);
  table(rows);
  StoreUI::Show();
  StoreUI& store = *StoreUI::instance;
  EXPECT_EQ(packs(), "abcdef");
  EXPECT_FALSE(widget("StorePanel/Plate/Next"));
  store.OnClickNext();
  EXPECT_EQ(packs(), "abcdef") << "there is only one page";

  table(rows + R"(<StoreItemModel itemId="129" count="1" desc="g"/>)");
  platform.isEditor = true;  // it counts as a phone of the carrier that sells this package
  StoreUI::instance->Refresh();
  EXPECT_TRUE(widget("StorePanel/Plate/Next"));
  // Going back from the first page wraps round to the last, which holds only the seventh pack.
  store.OnClickPrevious();
  EXPECT_EQ(packs(), "g");
  GameDataManager::setCurrentChannel(GameChannel::CU);
  // The panel stays on its second page although that is empty now. Only the next click leads back
  // to the first.
  store.Refresh();
  EXPECT_EQ(packs(), "") << "this channel does not sell that package";
  store.OnClickNext();
  EXPECT_EQ(packs(), "abcdef");
}

TEST_F(StoreUITest, APackThatAnUpdateBringsLooksLikeTheOthers) {
  std::string rows =
      R"(<StoreItemModel itemId="-1" desc="v"/><StoreItemModel itemId="2" count="10000" desc="a"/>)";
  table(rows);
  StoreUI::Show();
  table(rows + R"(<StoreItemModel itemId="2" count="10000" desc="b"/>)");
  StoreUI::instance->Refresh();
  const auto& cells = StoreUI::instance->m_listStoreItem;
  // ASSERT ends the test here when a cell is missing, before cells[2] would be read past the end
  // of the list.
  ASSERT_EQ(packs(), "vab");
  EXPECT_EQ(cells[2]->bgImage->sprite(), cells[1]->bgImage->sprite());
  EXPECT_NE(cells[2]->bgImage->sprite(), cells[0]->bgImage->sprite());
}

}  // namespace
