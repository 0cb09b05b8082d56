/*
 * Exchanges fragments for a prop, then follows the button that leads to the second exchange panel.
 */
#include "ui/shop/exchange/ExchangePanels.h"

#include "tests/ui/flow/FlowTest.h"

namespace {

using ExchangePanelsTest = FlowTest;

TEST_F(ExchangePanelsTest, TenFragmentsMakeAProp) {
  constexpr int kFragment = 1040;
  // 25 pay for two exchanges of ten; the third tap finds 5 left and must change nothing.
  ItemManager::instance->AddItem(kFragment, 25);
  int magnets = count(ItemID::Magnet);
  UIManager::instance->ShowPanel(ExchangePanelUI::Name);
  stepFor(0.5f);
  for (int i = 0; i < 3; ++i) tap("ExchangePanel/Plate/Row1/Button1");
  EXPECT_EQ(count(ItemID::Magnet), magnets + 2);
  EXPECT_EQ(count(kFragment), 5);
  tap("ExchangePanel/Plate/goodsReward");
  EXPECT_EQ(text("ToyExchangePanel/Plate/Cards/Card1/Count"), "0");
  EXPECT_TRUE(widget("ToyExchangePanel/Plate/exchageButton"));
}

}  // namespace
