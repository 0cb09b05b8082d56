/*
 * Checks the rules of the wheel without its panel: what a spin costs, where it stops, how stars
 * rise and fall, and when the prize is handed over. A spin is paid for in begin() and takes effect
 * in finish(), and restart() readies the ladder for the next one; a spin that was begun but not
 * finished is still owed to the player. The manager holds the chosen wheel and starsOf() the stars
 * that outlast a game, while the rules work on what they read in open(), so changes to either need
 * another open() to be seen.
 */
#include "ui/events/wheel/BigWheelRules.h"

#include "services/payment/Charge.h"
#include "services/prices/PayConfigManager.h"
#include "tests/ui/events/wheel/WheelTest.h"
#include "ui/events/gifts/CallsManager.h"
#include "ui/events/wheel/WheelSpin.h"
#include "ui/levelmode/stamina/PhysicalSystem.h"

namespace {

constexpr int kTicket = 2001;

struct BigWheelRulesTest : WheelTest {
  BigWheelRulesTest() { open(kSeveral); }

  // The new rules know nothing of a spin that the old ones had begun, so calling this between
  // begin() and finish() also plays the player who left in the middle.
  void open(int prize) {
    manager().init(kVersion, prize, 1);
    rules = {};
    rules.open();
  }
  // Takes the free spin, and whatever is left over.
  void beginPaying() {
    while (rules.cost().isFree) rules.finish(*rules.begin(BigWheelRules::kAnyResult, true));
    // A win leaves level() on the last star, so the ladder has to begin again before the next
    // price is asked.
    rules.restart();
  }
  // starsOf() gives a reference to the number that is kept; without open() the rules would go on
  // with the stars they read before.
  void setStars(int stars) {
    BigWheelRules::starsOf(rules.config().id) = stars;
    rules.open();
  }
  std::vector<int> rates(int row) { return manager().chancesAt(row); }

  BigWheelRules rules;
};

// The wheel has a row of chances for each number of stars, so each row is drawn from by itself.
// With 100,000 draws a share of 50 percent strays by about 0.16 points, so the margin of 0.7 is
// more than four times that and chance hardly ever breaks the test.
TEST_F(BigWheelRulesTest, ManyDrawsFollowTheTables) {
  constexpr int kDraws = 100'000;
  for (int prize : {kSeveral, kOnce, 34}) {
    open(prize);
    for (int stars = 0; stars < rules.stars(); ++stars) {
      setStars(stars);
      std::vector<int> drawn(WheelSpin::kSectors);
      for (int i = 0; i < kDraws; ++i) ++drawn.at(rules.GetWheelResultIndex(BigWheelRules::kAnyResult));
      std::vector<int> wanted = rates(rules.config().chancesid[stars]);
      for (int sector = 0; sector < WheelSpin::kSectors; ++sector)
        EXPECT_NEAR(drawn[sector] * 100. / kDraws, wanted.at(sector), 0.7)
            << prize << ", " << stars << " stars";
    }
  }
}

TEST_F(BigWheelRulesTest, WhatIsMissingInATableGoesToTheFirstSector) {
  // The chances add up to 80, so the missing 20 go to sector 0, which then has 70. Sector 1 keeps
  // 30, and as its index is 1 the sum of a thousand results is the number of times it came: about
  // 300, give or take 15. The second star points to row 9, which does not exist.
  content.write(
      "data/BigWheelChanceConfigList.xml",
      "<ArrayOfBigWheelChanceConfig><BigWheelChanceConfig chances='50,30'/></ArrayOfBigWheelChanceConfig>");
  content.write("data/BigWheelConfigList.xml",
                "<ArrayOfBigWheelConfig><BigWheelConfig id='5' rewarditem_id='601' competition_version='2' "
                "results='1,-2' chancesid='0,9' use_payconfigs='301'/></ArrayOfBigWheelConfig>");
  readTablesAgain();
  open(kSeveral);
  int second = 0;
  for (int i = 0; i < 1000; ++i) second += rules.GetWheelResultIndex(BigWheelRules::kAnyResult);
  EXPECT_NEAR(second, 300, 60);
  setStars(1);
  EXPECT_EQ(rules.GetWheelResultIndex(BigWheelRules::kAnyResult), 0) << "there is no such row";
  EXPECT_EQ(rules.GetWheelResultIndex(7), 0) << "no sector gives that";
}

TEST_F(BigWheelRulesTest, ASpinIsFreeOnceThenATicketPaysThenCoins) {
  int coins = count(ItemID::Coin);
  EXPECT_TRUE(rules.cost().isFree);
  give(kTicket, 1);
  EXPECT_TRUE(rules.cost().isFree) << "the ticket is for later";
  // The first argument asks for a certain step instead of leaving it to chance, the second says
  // whether the spin has to be paid for.
  rules.finish(*rules.begin(3, true));
  EXPECT_TRUE(rules.cost().isTicket);
  // Prices depend on the stars, so they are set before each spin whose payment is checked.
  setStars(0);
  rules.finish(*rules.begin(3, true));
  EXPECT_EQ(count(kTicket), 0);
  EXPECT_EQ(count(ItemID::Coin), coins);
  setStars(1);
  EXPECT_EQ(rules.cost().count, 150) << "it gets dearer with each star";
  // Coins go when the spin begins; no finish() is needed for that.
  rules.begin(3, true);
  EXPECT_EQ(count(ItemID::Coin), coins - 150);
}

TEST_F(BigWheelRulesTest, APriceOfNothingIsPaid) {
  int coins = count(ItemID::Coin);
  // The free spin must be gone first, or it would hide how the price of 0 is handled.
  beginPaying();
  PayConfigManager::instance->getPayConfig(rules.config().use_payconfigs[0])->priceInCoin = 0;
  setStars(0);
  EXPECT_TRUE(rules.begin(BigWheelRules::kAnyResult, true));
  EXPECT_EQ(count(ItemID::Coin), coins);
}

TEST_F(BigWheelRulesTest, WithoutAPriceItCannotBePaid) {
  // No price has the number 99999. A spin that must be paid for then cannot begin and begin()
  // returns nothing, while stars that were bought need no price and still play.
  content.write("data/BigWheelConfigList.xml",
                "<ArrayOfBigWheelConfig><BigWheelConfig id='5' rewarditem_id='601' competition_version='2' "
                "results='1,-2' chancesid='0' use_payconfigs='99999'/></ArrayOfBigWheelConfig>");
  readTablesAgain();
  open(kSeveral);
  beginPaying();
  EXPECT_FALSE(rules.begin(BigWheelRules::kAnyResult, true));
  EXPECT_TRUE(rules.begin(BigWheelRules::kBoughtStars, false));
}

TEST_F(BigWheelRulesTest, StarsStayOnTheLadderAndTheLastOneWins) {
  struct {
    // The sum is kept between 0 and 3: 1 - 2 gives 0 and 2 + 3 gives 3.
    int stars, step, after;
  } cases[] = {{1, -2, 0}, {0, 0, 0}, {0, 2, 2}, {2, 3, 3}, {2, 1, 3}, {2, -1, 1}};
  for (auto [stars, step, after] : cases) {
    SCOPED_TRACE(testing::Message() << stars << " and " << step);
    setStars(stars);
    int owned = count(kSeveral);
    auto result = rules.finish(*rules.begin(step, true));
    EXPECT_EQ(rules.level(), after);
    EXPECT_EQ(result.isWon, after == 3);
    EXPECT_EQ(count(kSeveral), owned + (after == 3));
    // After a win level() still shows 3, but the number that is kept is already 0, as 3 % 3.
    EXPECT_EQ(BigWheelRules::starsOf(rules.config().id), after % 3) << "who wins begins again";
  }
}

// A thousand players, some of whom the phone leaves in the middle of a spin.
TEST_F(BigWheelRulesTest, TenThousandSpinsAndNoneThatWasPaidIsLost) {
  beginPaying();
  // Spins with a price count as paid when they begin; the others are counted when they finish,
  // bought stars apart from the rest. Comparing the two shows whether a spin was lost or given
  // twice.
  int paid = 0, counted = 0, stars = 0, played = 0, prizes = 0, before = count(kSeveral);
  for (int i = 0; i < 10'000; ++i) {
    if (Random::range(0, 4) == 0) give(BigWheelRules::BigWheelId, 1), ++stars;
    // Coins are topped up so that no spin fails for want of money, which would end the test.
    if (count(ItemID::Coin) < 1000) give(ItemID::Coin, 10'000);
    // Bought stars go first and cost nothing, so the price of the ordinary spin is not expected to
    // be taken.
    bool isBought = BigWheelRules::hasBoughtStars();
    int coins = count(ItemID::Coin), price = isBought ? 0 : rules.cost().count;
    auto spin = rules.begin(isBought ? BigWheelRules::kBoughtStars : BigWheelRules::kAnyResult, !isBought);
    ASSERT_TRUE(spin);
    ASSERT_EQ(count(ItemID::Coin), coins - price);
    paid += price > 0;
    if (Random::range(0, 3) == 0) {
      // He leaves before finish(). A spin paid with coins comes back as a free one, and a bought
      // star stays among his items.
      open(kSeveral);
      continue;
    }
    auto result = rules.finish(*spin);
    ASSERT_TRUE(rules.level() >= 0 && rules.level() <= rules.stars());
    ++(isBought ? played : counted);
    prizes += result.isWon;
    rules.restart();
  }
  // Guards against a run in which hardly a spin came to its end and the sums below would prove
  // little.
  EXPECT_GT(counted, 3000);
  // A spin that was paid, cut off and repeated free adds one to both numbers. They differ by one
  // only if the last such spin is still waiting, and then the next one must be free.
  EXPECT_EQ(paid - counted, rules.cost().isFree ? 1 : 0);
  // A bought star is used up by finishing its spin, so those given and not yet played must still
  // be there.
  EXPECT_EQ(stars - played, count(BigWheelRules::BigWheelId));
  EXPECT_EQ(count(kSeveral), before + prizes);
}

TEST_F(BigWheelRulesTest, ASpinSurvivesTheEndOfTheGame) {
  for (auto end : {Disk::After::Kill, Disk::After::PowerCut}) {
    // In the second round this also uses up the free spin that the first one left behind.
    beginPaying();
    Disk disk(player.path());
    int coins = count(ItemID::Coin), price = rules.cost().count;
    ASSERT_TRUE(rules.begin(BigWheelRules::kAnyResult, true));
    Preferences::commit();
    startAgain(disk, end);
    open(kSeveral);
    EXPECT_EQ(count(ItemID::Coin), coins - price);
    // The coins stay spent, but the spin they paid for is still owed.
    EXPECT_TRUE(rules.cost().isFree);
  }
}

TEST_F(BigWheelRulesTest, NoSpinWinsWhatTheServerHandsOver) {
  struct {
    const char* results;
    int stars, after;
  } cases[] = {{"1,2,-1", 2, 1}, {"1,2,1", 1, 2}, {"2,2,2", 2, 2}};
  // Steps are asked for that might win. From 2 stars a step of 1 would reach the third, so
  // redirect() moves to the sector with -1 and 1 is left. From 1 star the step leads to 2 and may
  // stand. When each sector gives 2 there is nowhere to turn, and finish() must leave the stars at
  // 2 without a prize.
  for (auto [results, stars, after] : cases) {
    SCOPED_TRACE(results);
    auto config = manager().config();
    config->results.setText(results);
    config->fromserver = "Y";
    // This comes after the changes to the wheel, since open() is what makes the rules read them.
    setStars(stars);
    auto spin = rules.begin(config->results[0], true);
    if (spin->isFromServer) spin->sector = rules.redirect(spin->sector);
    int owned = count(kSeveral);
    EXPECT_FALSE(rules.finish(*spin).isWon);
    EXPECT_EQ(rules.level(), after);
    EXPECT_EQ(count(kSeveral), owned);
  }
}

TEST_F(BigWheelRulesTest, WhoeverWinsAPetCanFightWithItAndWinsItOnce) {
  open(kOnce);
  EXPECT_FALSE(rules.hadThisSingleItem());
  // This wheel has five stars, so one step from the fourth wins.
  setStars(4);
  EXPECT_TRUE(rules.finish(*rules.begin(1, true)).isWon);
  EXPECT_EQ(count(kOnce), 1);
  EXPECT_TRUE(rules.hadThisSingleItem());
  for (const auto& wheel : manager().winnable(kVersion)) EXPECT_NE(wheel->rewarditem_id(), kOnce);
}

TEST_F(BigWheelRulesTest, EveryPrizeBesideTheResultsOfALevelHasAWheel) {
  ConfigTable<RedPaperItem> offers{"redpaperAttrs", &RedPaperItem::ID};
  offers.load();
  // An empty table would let the loop below pass without checking a thing.
  ASSERT_FALSE(offers.rows().empty());
  for (const auto& offer : offers.rows())
    EXPECT_NE(manager().GetBigWheelCfgId(int(GameModel::冒险模式), offer->rewardID), 0) << offer->rewardID;
}

// Beside a victory only their pictures and names are seen.
TEST_F(BigWheelRulesTest, NoTwoPrizesBesideTheResultsOfALevelLookAlike) {
  ConfigTable<RedPaperItem> offers{"redpaperAttrs", &RedPaperItem::ID};
  offers.load();
  std::set<int> prizes;
  // insert() reports false for a prize that is already in the set, which is how a second offer of
  // the same one is found.
  for (const auto& offer : offers.rows())
    EXPECT_TRUE(prizes.insert(offer->rewardID).second) << offer->rewardID;
}

TEST_F(BigWheelRulesTest, AWheelThatAnUpdateTookAwayGivesWayToAnother) {
  // Too many stars are cut down to one below the last, so that a spin is still needed to win.
  setStars(99);
  EXPECT_EQ(rules.level(), rules.stars() - 1);
  // No wheel has this prize, so another of the same version must be taken. For version 77 there is
  // no wheel at all, and the rules must still let a spin begin and finish, without stars or a
  // prize.
  manager().init(kVersion, 12345, 1);
  rules.open();
  EXPECT_EQ(rules.config().competition_version, kVersion);
  manager().init(77, 1, false);
  rules.open();
  EXPECT_EQ(rules.stars(), 0);
  EXPECT_FALSE(rules.finish(*rules.begin(BigWheelRules::kAnyResult, true)).isWon) << "no wheel, no prize";
}

TEST_F(BigWheelRulesTest, APrizeThatWasPaidForOutlivesAnUpdateOrHasAnotherInItsPlace) {
  // The new table lacks prize 33 but still has 34. In the first case another prize must take the
  // place of the lost one, and in both cases twenty calls must agree on one prize.
  for (auto [paid, isLeft] : {std::pair(kOnce, false), {34, true}}) {
    open(paid);
    manager().keepUntilWon();
    content.write("data/BigWheelConfigList.xml", R"(<ArrayOfBigWheelConfig>
      <BigWheelConfig id="1" rewarditem_id="34" competition_version="2" results="1" chancesid="0"/>
      <BigWheelConfig id="2" rewarditem_id="35" competition_version="2" results="1" chancesid="0"/>
      <BigWheelConfig id="3" rewarditem_id="34" competition_version="2" results="1" chancesid="0"/>
      </ArrayOfBigWheelConfig>)");
    FileUtil::ReloadConfig("BigWheelConfigList");
    std::set<int> prizes;
    for (int i = 0; i < 20; ++i) {
      manager().init(kVersion, 1, false);
      prizes.insert(manager().config()->rewarditem_id());
    }
    EXPECT_EQ(prizes.size(), 1u);
    EXPECT_TRUE(!isLeft || prizes.contains(paid));
  }
  // Without the two wheels for 34 only the one for 35 is left.
  EXPECT_EQ(manager().others(34).size(), 1u) << "two wheels with the same prize are no choice";
}

TEST_F(BigWheelRulesTest, AnUpdateDoesNotChangeTheWheelThatThePlayerSees) {
  setStars(1);
  // The rules were opened before these changes, so this spin still follows the old wheel: 1 + 2
  // stars win the old prize. The next open() takes over the new one.
  auto config = manager().config();
  config->results.setText("-2,-2,-2,-2,-2,-2,-2,-2,1");
  config->setRewarditem_id(kOnce);
  int owned = count(kSeveral);
  EXPECT_TRUE(rules.finish(*rules.begin(2, true)).isWon);
  EXPECT_EQ(count(kSeveral), owned + 1);
  EXPECT_EQ(count(kOnce), 0);
  rules.open();
  EXPECT_EQ(rules.prize(), kOnce);
  // The only 1 stands at index 8, but the sectors end at 7, so the search falls back to the first.
  EXPECT_EQ(rules.GetWheelResultIndex(1), 0) << "the wheel has no ninth sector";
}

TEST_F(BigWheelRulesTest, StaminaIsWonByThePoint) {
  // With unlimited stamina the count below would say nothing about single points.
  ASSERT_FALSE(PhysicalSystem::instance->isPermanent());
  int points = count(ItemID::Physical);
  Charge::give(ItemID::Physical, 5);
  EXPECT_EQ(count(ItemID::Physical), points + 5);
  EXPECT_FALSE(PhysicalSystem::instance->isPermanent());
}

}  // namespace
