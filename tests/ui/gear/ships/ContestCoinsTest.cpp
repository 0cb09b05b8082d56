// A fishing contest holds coins of the player. Whatever happens to it, each coin is his exactly once.
#include "engine/base/Random.h"
#include "tests/ui/flow/FlowTest.h"
#include "ui/gear/ships/ShipManager.h"
#include "ui/hud/contest/CoinPack.h"
#include "ui/hud/results/GameOverUI.h"
#include "ui/levelmode/ModelLevelInterface.h"

namespace {

// The player starts with exactly 1000 coins, already stored. During a contest they move from his
// bag to held(), and inRun() is what the run shows; the tests follow the sum through these places.
struct ContestCoinsTest : FlowTest {
  ContestCoinsTest() {
    give(ItemID::Coin, 1000 - coins());
    Preferences::commit();
  }

  static void give(int item, int number) { ItemManager::instance->AddItem(item, number); }
  static int coins() { return count(ItemID::Coin); }
  static int held() { return ShipManager::m_lastCoins(); }
  static int inRun() { return GameDataManager::getVali(G_DataType::Coin_Collection); }
  // While a contest runs, held() follows each change of the run's coins. Outside one, the same
  // call leaves it alone.
  static void change(int number) { GameDataManager::addVal(G_DataType::Coin_Collection, number); }
  static ModelLevelInterface& levels() { return **ModelLevelUIController::ModelLevelImpl; }
  // The order matters: ShowFishGame() moves the coins from the bag to the contest, ResetInGame()
  // clears the run, and UseStartCoins() then puts the held amount into it. Filling the run before
  // the reset would lose the amount shown.
  static void enter() {
    levels().ShowFishGame();
    GameDataManager::ResetInGame();  // the scene begins
    ShipManager::instance->UseStartCoins();
  }
  void arrive() {
    while (facade().isChanging()) step();
  }
};

TEST_F(ContestCoinsTest, AllComeBackWithoutABonusByEveryWayOut) {
  // Each way has to pay back by itself, since no other call in the loop does it.
  const std::pair<const char*, std::function<void()>> kWays[] = {
      {"giving up", [] { levels().OnGameOver(0); }},
      {"the result",
       [] {
         GameDataManager::SetGameMode(GameModel::捕鱼模式);
         GameOverUI::Show();
         GameOverUI::instance->OnClose();
       }},
      {"the menu", [] { facade().GotoMenuScene(0); }},
  };
  give(503, 1);  // a backpack that brings more coins
  for (const auto& [name, leave] : kWays) {
    // Read anew each time, because each round wins 15 coins: 1000, then 1015, then 1030.
    int before = coins();
    enter();
    EXPECT_EQ(coins(), 0);
    EXPECT_EQ(inRun(), before);
    change(-15);
    change(30);
    EXPECT_EQ(held(), before + 15);
    leave();
    EXPECT_EQ(coins(), before + 15) << name;
    EXPECT_EQ(held(), 0) << name;
    change(40);
    EXPECT_EQ(held(), 0) << name << ": the coins of the next run are no concern of the contest";
    // The change of scene has to finish before the next round enters a contest.
    arrive();
  }
}

TEST_F(ContestCoinsTest, ASecondPressLosesNothing) {
  levels().ShowFishGame();
  // The bag is already empty now. Had the second press stored that amount, the held 1000 would be
  // replaced by 0; setting the start coins to 0 must not do so either.
  levels().ShowFishGame();
  ShipManager::instance->setStartCoins(0);
  EXPECT_EQ(held(), 1000);
  ShipManager::instance->UseStartCoins();
  EXPECT_EQ(inRun(), 1000);
}

TEST_F(ContestCoinsTest, ALevelKeepsItsCoinsWhoeverHasPaidForAContestBefore) {
  levels().ShowFishGame();
  // UseStartCoins() was never called, so these 70 belong to the level. The contest gives back its
  // 1000 and leaves them where they are.
  change(70);  // a level was played after all
  ShipManager::instance->UseLastCoins();
  EXPECT_EQ(coins(), 1000);
  EXPECT_EQ(inRun(), 70);
}

// What one frame does is stored together, so it does not matter where in a frame the game ends.
TEST_F(ContestCoinsTest, AKilledGameGivesBackWhatTheContestHeld) {
  constexpr int kGames = 40;
  for (int i = 0; i < kGames; ++i) {
    Disk disk(player.path());
    // The sum is what the player should own in the end, wherever the coins lie at the moment.
    // Entering with 1000, one shot and one catch make 1000 - 5 + 17 = 1012.
    int sum = coins(), steps = Random::range(0, 12);
    std::string done;
    // Runs one action, books its effect on the sum, notes it for the failure message and ends the
    // frame, so that the action is stored before the kill.
    auto act = [&](const char* what, int difference, const std::function<void()>& run) {
      run();
      sum += difference;
      done += std::string(" ") + what;
      step();
    };
    act("in", 0, [] { levels().ShowFishGame(); });
    // With no steps the game is killed between paying and starting, when the coins are held but
    // not yet in the run.
    if (steps > 0) act("start", 0, [] { ShipManager::instance->UseStartCoins(); });
    // Two of the five numbers are shots, which makes them twice as likely as any other action.
    for (; steps > 1; --steps) switch (Random::range(0, 5)) {
        case 0:
        case 1:
          act("shot", -5, [] { change(-5); });
          break;
        case 2:
          act("catch", 17, [] { change(17); });
          break;
        case 3:
          act("more time", -20, [] { CoinPack::spend(20); });
          break;
        case 4:
          // These go to the bag while the contest still holds the rest, so giving back has to add
          // to the bag and not overwrite it.
          act("found", 9, [] { give(ItemID::Coin, 9); });
          break;
      }
    // Sometimes the contest is left properly first; the restart must then not pay a second time.
    if (Random::range(0, 4) == 0) act("out", 0, [] { ShipManager::instance->UseLastCoins(); });
    startAgain(disk, Disk::After::Kill);
    ASSERT_EQ(coins(), sum) << done;
    ASSERT_EQ(held(), 0) << done;
  }
}

}  // namespace
