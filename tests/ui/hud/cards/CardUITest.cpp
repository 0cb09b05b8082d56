/*
 * Checks the cards dealt after a level: the player turns one for free, takes it, sees the others
 * and may collect those for a price, while a fifth card belongs to VIPs. open() deals, turn() taps
 * a card and waits until it lies open, and the button kTake closes the reward that follows. The
 * tests compare what the player owns with bindCard, the content of each card.
 */
#include "ui/hud/cards/CardUI.h"

#include "tests/ui/hud/HudTest.h"
#include "ui/hud/cards/CardItemUI.h"
#include "ui/hud/cards/CardManager.h"

namespace {

using testing::Each;
using testing::Le;

constexpr const char* kTake = "LevelOverRewardUI/Plate/btnGet";
constexpr const char* kAll = "CardUI/Plate/rlButton";
constexpr int kVip = 4;  // the place of his card

struct CardUITest : HudTest {
  // Places count from 0, while the widgets are named from Card1, hence the place + 1 in turn().
  static CardItemUI& card(int place) { return *CardUI::instance->cards.at(place); }
  static void turn(int place) {
    tap(fmt::format("CardUI/Plate/Card{}/rlBack", place + 1));
    // A turn takes a little time, and the content is granted at its end, so the wait is needed
    // before counting.
    stepFor(0.4f);
  }
  static void open() {
    CardUI::Show();
    stepFor(0.1f);
  }
  static int owned(const CardItemUI& card) { return count(card.bindCard->itemId); }
};

TEST_F(CardUITest, TheCardThatThePlayerTurnsIsHisOnceAndThenTheOthersTurn) {
  // The second round shows that a new deal starts with no card chosen.
  for (int time = 1; time <= 2; ++time) {
    SCOPED_TRACE(time);
    open();
    press(kBack);
    EXPECT_TRUE(widget("CardUI")) << "he has not chosen yet";
    tap("CardUI/Plate/Card2/rlBack");
    // Read while the card is still turning. The goods must come when it lies open and not with the
    // tap, or this count would already include them.
    int before = owned(card(1));
    tap("CardUI/Plate/Card1/rlBack");
    EXPECT_FALSE(card(0).isShowContent) << "another one is turning";
    stepFor(0.4f);
    int after = before + card(1).bindCard->count;
    EXPECT_EQ(owned(card(1)), after) << "he may switch the device off now";
    tap(kTake);
    // Taking the reward only closes its view; it must not grant the card again.
    EXPECT_EQ(owned(card(1)), after);
    EXPECT_FALSE(widget(kTake));

    stepFor(0.4f);
    for (int place = 0; place < kVip; ++place) EXPECT_TRUE(card(place).isShowContent);
    EXPECT_FALSE(card(kVip).isShowContent);
    press(kConfirm);  // the focus does not stand on what costs money
    EXPECT_FALSE(widget("CardUI"));
  }
}

TEST_F(CardUITest, ACardThatIsDealtAnewTurnsNoLonger) {
  open();
  tap("CardUI/Plate/Card1/rlBack");
  // Dealing again in the middle of a turn has to cancel it. A turn that ran on would open a card
  // the player has not chosen in this deal.
  open();
  stepFor(1);
  EXPECT_FALSE(card(0).isShowContent);
  turn(0);
  EXPECT_TRUE(widget(kTake));
}

TEST_F(CardUITest, AllOthersHaveAPriceThatOnlyTheGamesOwnMoneyPays) {
  struct {
    const char* price;
    int level;
    const char *shown, *caption;
  } cases[] = {
      {"", 4, "x50", "全部领取"},     {"2_300", 4, "x300", "全部领取"}, {"1_-20", 4, "x50", "全部领取"},
      {"31_1", 4, "x50", "全部领取"}, {"2_300", 1, "", "免费领取"},
  };
  for (const auto& [price, level, shown, caption] : cases) {
    SCOPED_TRACE(price);
    server("cardCollection", price);
    GameDataManager::setVal(G_DataType::Game_Level, level);
    GameDataManager::setVal(G_DataType::Game_Mode, int(GameModel::冒险模式));
    open();
    turn(0);
    tap(kTake);
    stepFor(0.4f);
    EXPECT_EQ(text(std::string(kAll) + "/rlPay/Price"), shown);
    EXPECT_EQ(text(std::string(kAll) + "/Text"), caption);
    press(kBack);
  }
}

TEST_F(CardUITest, CollectsWhatIsLeftOnce) {
  ItemManager::instance->AddItem(ItemID::Coin, 1000);
  server("cardCollection", "2_300");
  open();
  turn(0);
  tap(kTake);
  stepFor(0.4f);
  // The price goes off and the coins on the cards still closed come on top. Place 0 was paid out
  // before, and the card of VIPs is not part of the purchase.
  int expected = count(ItemID::Coin) - 300;
  for (int place = 1; place < kVip; ++place)
    if (card(place).bindCard->itemId == ItemID::Coin) expected += card(place).bindCard->count;
  tap(kAll);
  EXPECT_EQ(count(ItemID::Coin), expected);
  EXPECT_FALSE(widget(kAll));
  // Closing once more after the collection must simply remove the panel.
  CardUI::instance->OnClose();
  EXPECT_FALSE(widget("CardUI"));
}

TEST_F(CardUITest, WhoOnlyPressesConfirmGetsAllThatIsFreeAndLeaves) {
  GameDataManager::setVal(G_DataType::Game_Level, 1);
  GameDataManager::setVal(G_DataType::Game_Mode, int(GameModel::冒险模式));
  for (int time = 1; time <= 2; ++time) {
    SCOPED_TRACE(time);
    open();
    // Four presses lead through the whole panel, and the focus has to move on after each. The wait
    // is longer than a turn, so no press meets a card still moving.
    for (const char* pressed : {"a card", "what it held", "all others", "the way out"}) {
      EXPECT_TRUE(widget("CardUI")) << pressed;
      press(kConfirm);
      stepFor(0.6f);
      EXPECT_FALSE(widget(PaymentQuestion::Name)) << "the card of VIPs has the focus";
    }
    EXPECT_FALSE(widget("CardUI"));
  }
}

TEST_F(CardUITest, AVipTurnsHisCardFirstAndStillHasOneForEachPlace) {
  ItemManager::instance->AddItem(ItemID::VIP, 1);
  open();
  turn(kVip);
  EXPECT_TRUE(card(kVip).isShowContent);
  // The VIP card opens no reward view and does not use up the free choice, so another card can
  // still be turned.
  EXPECT_FALSE(widget(kTake));
  turn(2);
  tap(kTake);
  stepFor(0.4f);
  std::map<int, int> seen;
  for (const auto& one : CardUI::instance->cards) ++seen[one->bindCard->id];
  // Five cards are dealt, and the same id may appear twice among them but not more often.
  for (auto [id, times] : seen) EXPECT_LE(times, 2) << id;
  EXPECT_TRUE(widget("CardUI/Plate/m_buttonClose"));
}

TEST_F(CardUITest, AVipGetsHisCardByTheRatesToo) {
  std::string rows;
  for (int id = 1; id <= 9; ++id)
    rows += fmt::format("<CardItem id='{}' itemId='2' count='{}' rate='{}'/>", id, id, id == 1 ? 1 : 0);
  content.write("data/cardCfg.xml", "<ArrayOfCardItem>" + rows + "</ArrayOfCardItem>");
  ItemManager::instance->AddItem(ItemID::VIP, 1);
  int coins = count(ItemID::Coin);
  open();
  turn(0);
  tap(kTake);
  stepFor(0.4f);
  EXPECT_EQ(card(kVip).bindCard->id, 1);
  // One coin from the card he turned and one from his VIP card, which was opened without a tap of
  // its own.
  EXPECT_EQ(count(ItemID::Coin), coins + 2);
}

TEST_F(CardUITest, RatesMayHaveAnySumAndATableMayBeShort) {
  content.write(
      "data/cardCfg.xml",
      "<ArrayOfCardItem><CardItem id='1' itemId='2' count='5' rate='1'/><CardItem id='2' "
      "itemId='2' count='6' "
      "rate='0'/></ArrayOfCardItem>");
  CardManager table;
  // The rates add up to 1 here, and the card with rate 0 must not come up in 50 draws.
  for (int i = 0; i < 50; ++i) EXPECT_EQ(table.GetRandomCard()->id, 1);
  // Four cards are wanted from a table of two, so the draw has to fill the number without four
  // different rows.
  EXPECT_EQ(table.GetRandomCard(4, {1}).size(), 4u);
}

TEST_F(CardUITest, TheCardOfVIPsAsksWhoIsNoneOnlyOnce) {
  open();
  // The empty choice declines through agreeToPay(false), the other one cancels at the payment
  // itself. Either way the card stays closed and no further question follows.
  for (const char* choice : {"", "取消"}) {
    turn(kVip);
    EXPECT_FALSE(widget("UIUniversalView"));
    *choice ? payBy(choice) : agreeToPay(false);
    stepFor(0.4f);
    EXPECT_FALSE(widget(PaymentQuestion::Name)) << "he has said no";
    EXPECT_FALSE(card(kVip).isShowContent);
  }
  // Having declined twice does not bar him: the card asks again and opens once it is paid for.
  turn(kVip);
  payBy("支付");
  stepFor(0.4f);
  EXPECT_TRUE(card(kVip).isShowContent);
}

}  // namespace
