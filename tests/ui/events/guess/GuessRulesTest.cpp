/*
 * Plays the guessing game thousands of times and holds the results against its table of chances
 * and the player's items. UIGuessManager chooses the prize and its table row, which GuessRules
 * then plays, so init comes before open. Stars and debts outlast a GuessRules object, except for
 * prizes that are forgotten when the player leaves.
 */
#include "ui/events/guess/GuessRules.h"

#include "tests/ui/events/wheel/WheelTest.h"
#include "ui/events/guess/UIGuessManager.h"

namespace {

struct GuessRulesTest : WheelTest {
  GuessRulesTest() {
    give(ItemID::Coin, 3'000'000);
    UIGuessManager::instance->init(0);
    rules.open();
  }
  // Acts out leaving and coming back: a new object knows nothing, so what is still there after
  // open() was kept elsewhere.
  void reopen() {
    rules = {};
    rules.open();
  }
  GuessRules rules;
};

TEST_F(GuessRulesTest, AHundredThousandGuessesFollowTheTable) {
  constexpr int kGuesses = 100'000;
  while (rules.curlevel() < rules.stars()) {
    int stars = rules.curlevel(), right = 0;
    for (int i = 0; i < kGuesses; ++i) right += rules.isRight();
    // The chance is the table value plus one in a hundred, so 49 means 50%. isRight draws without
    // moving the stars, which allows many tries at one level.
    EXPECT_NEAR(double(right) / kGuesses, (rules.config().chances[stars] + 1) / 100., 0.006) << stars;
    // A lost guess keeps the stars, so this climbs by exactly one.
    while (rules.guess() == GuessResult::Lose) {
    }
  }
}

TEST_F(GuessRulesTest, EachGuessIsPaidAndCountsWhateverEndsTheGame) {
  int prize = rules.config().rewarditem_id, before = count(prize), coins = count(ItemID::Coin), won = 0;
  for (int i = 0; i < 10'000; ++i) {
    // Leaving at random moments must neither cancel a debt nor lose stars, which the checks below
    // would notice.
    if (Random::range(0, 4) == 0) reopen();
    if (rules.mustPay()) {
      ASSERT_TRUE(rules.payToContinue());
      coins -= rules.config().coutinue_itemnum;
      ASSERT_FALSE(rules.mustPay()) << "he has paid";
    }
    int stars = rules.curlevel();
    GuessResult result = rules.guess();
    coins -= rules.config().use_itemnum;
    ASSERT_EQ(rules.curlevel(), stars + (result != GuessResult::Lose));
    ASSERT_EQ(result == GuessResult::BigWin, rules.curlevel() == rules.stars());
    ASSERT_EQ(rules.mustPay(), result == GuessResult::Lose);
    if (result != GuessResult::BigWin) continue;
    ++won;
    EXPECT_FALSE(rules.canGuess());
    reopen();
    ASSERT_EQ(rules.curlevel(), 0);
  }
  EXPECT_EQ(count(ItemID::Coin), coins);
  EXPECT_EQ(count(prize), before + won);
  // Makes sure that the branch for a big win was really tried.
  EXPECT_GT(won, 500);
}

TEST_F(GuessRulesTest, SomePrizesAreForgottenWhenThePlayerLeaves) {
  content.write("data/GuessConfigList.xml",
                "<ArrayOfGuessConfig><GuessConfig id='0' rewarditem_id='800' "
                "chances='100,99,0'/></ArrayOfGuessConfig>");
  readTablesAgain();
  UIGuessManager::instance->init(0);
  reopen();
  // 100 and 99 both make a sure win, so two stars are there to be forgotten.
  EXPECT_EQ(rules.guess(), GuessResult::Win);
  EXPECT_EQ(rules.guess(), GuessResult::Win);
  reopen();
  EXPECT_EQ(rules.curlevel(), 0);
  EXPECT_FALSE(rules.mustPay());
}

TEST_F(GuessRulesTest, AnotherPrizeIsOneThatCanStillBeWon) {
  UIGuessManager& manager = *UIGuessManager::instance;
  std::set<int> seen;
  for (int i = 0; i < 200; ++i) {
    int before = manager.config().id;
    manager.change();
    EXPECT_NE(manager.config().id, before);
    seen.insert(manager.config().id);
  }
  EXPECT_EQ(seen.size(), manager.MakeCurCompetitionVersionGuessConfigList(0).size());
  // Prizes that can be won once are handed to him here, so change() has to pass them over from now
  // on.
  for (const GuessConfig* one : manager.MakeCurCompetitionVersionGuessConfigList(0))
    if (one->ifsingle == "Y") give(one->rewarditem_id, 1);
  for (int i = 0; i < 50; ++i) {
    manager.change();
    EXPECT_FALSE(manager.config().isWonForGood());
  }
  // No prize is on offer for this version, and guessing must be refused.
  manager.init(5);
  reopen();
  EXPECT_FALSE(rules.canGuess()) << "nobody offers anything";
}

}  // namespace
