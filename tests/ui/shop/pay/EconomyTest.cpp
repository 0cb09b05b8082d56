// Plays the prices from the first coin to the last upgrade, as a player who always buys the cheapest thing next. It prints after
// how many fights each step came: the place to look at when prices or incomes change.
#include "app/players/Offer.h"
#include "tests/ui/flow/FlowTest.h"
#include "ui/gear/bonuses/AdditionManager.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/hud/rewards/LuckyMananger.h"

namespace {

// What a fight brings, on the average. The coins are those that virtual players collect on the fourth level in two minutes and a
// half. Diamonds come from stars, daily gifts and the like.
constexpr float kCoinsOfAFight = 500;
constexpr int kDiamondsOfAFight = 2;
constexpr int kStars = 3;

// What is fair, in fights.
constexpr int kLongestWait = 25;  // for the next new thing
constexpr int kSecondRole = 100;  // until the player can choose whom to play
constexpr int kEverything = 800;

struct EconomyTest : FlowTest {
  std::map<std::string, std::string> steps;  // of each thing, the fights after which they came

  // False when the player can afford nothing.
  bool buyTheCheapest(int fight) {
    auto offers = Offer::all();
    std::erase_if(offers, [](const Offer& offer) { return !offer.isAffordable(); });
    if (offers.empty()) return false;
    const Offer& best = *std::ranges::min_element(offers, std::less<>());
    bool isBought = best.buy();
    EXPECT_TRUE(isBought) << best.name();
    steps[best.name()] += fmt::format(" {}", fight);
    return isBought;
  }
};

TEST_F(EconomyTest, ThereIsAlwaysSomethingToBuySoon) {
  int fight = 0, lastNews = 0, secondRole = 0;
  for (;; ++fight) {
    while (buyTheCheapest(fight)) lastNews = fight;
    if (!secondRole && RoleManager::instance->getRoleAttr(1)->isGet()) secondRole = fight;
    if (Offer::all().empty()) break;
    ASSERT_LE(fight - lastNews, kLongestWait) << "after " << lastNews << " fights";
    ASSERT_LE(fight, kEverything);
    ItemManager::instance->AddItem(
        ItemID::Coin, int(AdditionManager::instance->CalcCoinResult(kCoinsOfAFight)));
    ItemManager::instance->AddItem(ItemID::Diamond, kDiamondsOfAFight);
    LuckyMananger::instance->addLuck(kStars + AdditionManager::instance->CalcLuckyResult());
    step();
  }
  for (const auto& [name, fights] : steps) fmt::print("{}:{}\n", name, fights);
  fmt::print("everything after {} fights\n", fight);
  EXPECT_LE(secondRole, kSecondRole);
}

// When a new player dies, he is shown how his role becomes stronger, and has to buy it.
TEST_F(EconomyTest, TheFirstGiftsPayTheUpgradeThatBeginnersAreShown) {
  EXPECT_TRUE(Offer::gearOf(RoleManager::instance->getRoleAttr(0)).front().isAffordable());
}

}  // namespace
