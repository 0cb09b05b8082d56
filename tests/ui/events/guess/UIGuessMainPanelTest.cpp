/*
 * Plays the guessing game through its panel, by taps and by keys, and checks the picture, the
 * payments and the prize. A test that needs a known outcome calls decide() first, which rewrites
 * the table and builds the managers anew; open() then readies the guess manager and waits for the
 * panel to come up. Coins and prizes are compared with counts taken just before, so what the
 * player owns at the start does not matter.
 */
#include "ui/events/guess/UIGuessMainPanel.h"

#include "tests/ui/events/wheel/WheelTest.h"
#include "ui/events/guess/UIGuessManager.h"

namespace {

constexpr const char* kShaken = "UIGuessMainPanel/Stage/Shaken";

struct UIGuessMainPanelTest : WheelTest {
  static UIGuessMainPanel& panel() { return *UIGuessMainPanel::instance; }
  static std::string at(const char* path) { return std::string(kShaken) + path; }
  // The opening panel has to make way by itself within 1.7 seconds; the further two seconds bring
  // the game to where it takes a press.
  static void open() {
    UIGuessManager::instance->init(0);
    UIManager::instance->ShowPanel("GuessBeginPanel");
    stepFor(1.7f);
    EXPECT_FALSE(widget("GuessBeginPanel"));
    stepFor(2);  // the lamps come on
  }
  // Whether the next guesses are right.
  void decide(bool isRight) {
    // Both levels get the same chance: 100 makes a guess right whichever button is pressed, -1
    // makes it wrong. This must come before open(), because the managers that open() readies are
    // replaced here.
    content.write(
        "data/GuessConfigList.xml",
        fmt::format("<ArrayOfGuessConfig><GuessConfig id='0' rewarditem_id='800' chances='{0},{0}' "
                    "use_itemid='2' use_itemnum='10' continue_itemid='2' coutinue_itemnum='30' "
                    "ifsavestars='Y'/></ArrayOfGuessConfig>",
                    isRight ? 100 : -1));
    readTablesAgain();
  }
};

TEST_F(UIGuessMainPanelTest, IsFilledInItsFirstPicture) {
  // No step follows, so the panel must have filled itself while it was being shown.
  UIManager::instance->ShowPanel("UIGuessMainPanel");  // as the show before it does, late in a frame
  EXPECT_TRUE(widget(at("/Start")));
  EXPECT_FALSE(widget(at("/m_BigButton")));
}

TEST_F(UIGuessMainPanelTest, TwoRightAnswersByFingerWinThePrize) {
  decide(true);
  open();
  int owned = count(800), coins = count(ItemID::Coin);
  tap(at("/Start"));
  EXPECT_FALSE(widget(at("/Start")));
  tap(at("/m_BigButton/Main"));
  EXPECT_GT(toInt(text(at("/Board/Card/NumLT")), 1), 5) << "he sees why he was right";
  EXPECT_FALSE(widget(at("/m_SmallButton")));
  // A second tap before the card is settled must not pay again: 10 coins are gone, not 20.
  tap(at("/m_BigButton/Main"));
  EXPECT_EQ(count(ItemID::Coin), coins - 10) << "one at a time";
  stepFor(1.5f);
  tap(at("/m_SmallButton/Main"));
  EXPECT_LE(toInt(text(at("/Board/Card/NumLT")), 1), 5);
  stepFor(1.5f);
  EXPECT_EQ(count(800), owned + 1);
  tap("UIGuessMainPanel/BigWin/OK");
  EXPECT_TRUE(widget(at("/Start")));
  // The win has put the game back to its first level, ready for another start.
  EXPECT_EQ(panel().rules().curlevel(), 0);
  EXPECT_THAT(logged(), testing::IsEmpty());
}

TEST_F(UIGuessMainPanelTest, WhoeverLosesPaysToGoOnOnceEvenTomorrow) {
  decide(false);
  open();
  press(kConfirm);
  press(kConfirm);
  // The second press came too soon after the first and was ignored; half a second later the same
  // key counts as a choice.
  EXPECT_FALSE(widget(at("/Board/Lost"))) << "he has not chosen yet";
  stepFor(0.5f);
  press(kConfirm);
  EXPECT_TRUE(widget(at("/Board/Lost")));
  stepFor(1.5f);
  EXPECT_TRUE(widget("UIGuessMainPanel/Alert/Plate/SecondLine_LoseObj"));
  press(kBack);
  EXPECT_FALSE(UIManager::instance->GetPanel("UIGuessMainPanel"));

  open();
  // The loss outlived the closed panel, so starting leads straight back to the alert.
  press(kConfirm);
  int coins = count(ItemID::Coin);
  press(kConfirm);
  EXPECT_TRUE(widget("UIGuessMainPanel/Alert")) << "he has not read it yet";
  stepFor(1);
  press(kConfirm);
  EXPECT_FALSE(widget("UIGuessMainPanel/Alert"));
  EXPECT_EQ(count(ItemID::Coin), coins - 30);
  // Now that he has paid, back raises the alert again, and its Exit leaves.
  press(kBack);
  tap("UIGuessMainPanel/Alert/Plate/Exit");

  open();
  press(kConfirm);
  EXPECT_FALSE(widget("UIGuessMainPanel/Alert")) << "he has paid";
}

TEST_F(UIGuessMainPanelTest, WhatThePlayerCannotPayIsGrey) {
  auto isGrey = [](const std::string& path) {
    return widget(path)->get<Image>()->shown()->name == "ButtonGrey";
  };
  decide(false);
  // With 39 coins the first guess leaves 29, one short of the 30 for going on. One more coin makes
  // 30, and paying them leaves nothing for the next guess at 10.
  ItemManager::instance->UseItem(ItemID::Coin, count(ItemID::Coin) - 39);
  open();
  tap(at("/Start"));
  EXPECT_FALSE(isGrey(at("/m_BigButton/Main")));
  EXPECT_TRUE(isGrey(at("/Offer/Refresh")));
  tap(at("/m_BigButton/Main"));
  stepFor(1.5f);
  EXPECT_TRUE(isGrey("UIGuessMainPanel/Alert/Plate/Continue"));
  give(ItemID::Coin, 1);
  press(kBack);
  open();
  tap(at("/Start"));
  EXPECT_FALSE(isGrey("UIGuessMainPanel/Alert/Plate/Continue"));
  stepFor(1.1f);
  tap("UIGuessMainPanel/Alert/Plate/Continue");
  EXPECT_TRUE(isGrey(at("/m_BigButton/Main")));
}

TEST_F(UIGuessMainPanelTest, AnotherPrizeIsPaidOnce) {
  open();
  int coins = count(ItemID::Coin), prize = UIGuessManager::instance->config().rewarditem_id;
  auto isGrey = [] { return widget(at("/Offer/Refresh"))->get<Button>()->isGrey(); };
  tap(at("/Offer/Refresh"));
  EXPECT_TRUE(isGrey());
  // Both taps fall into the change of prizes and must do nothing: no second payment and no start.
  tap(at("/Offer/Refresh"));
  tap(at("/Start"));
  EXPECT_EQ(count(ItemID::Coin), coins - panel().RefreshCostNum);
  EXPECT_EQ(panel().guessState, GuessState::Refreshing);
  stepFor(1);
  EXPECT_FALSE(isGrey());
  EXPECT_NE(panel().rules().config().rewarditem_id, prize);
  EXPECT_EQ(panel().RewardItem->alpha(), 1);

  // Once the others belong to version 9, none is left to change to, and the tap must cost nothing.
  for (const GuessConfig* one : UIGuessManager::instance->others())
    const_cast<GuessConfig*>(one)->competition_version = 9;
  tap(at("/Offer/Refresh"));
  EXPECT_EQ(count(ItemID::Coin), coins - panel().RefreshCostNum) << "there is no other";
}

}  // namespace
