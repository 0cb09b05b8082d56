/*
 * Plays fishing contests through the real panels and input, in two ways. One sends a fisher with a
 * steady finger into many contests and prints what he earns with each ship level. The other does
 * random things, and after each of them compares the coins before and after with what the fish
 * brought and what a step may cost. Both enter the lake with the same call and wait for the menu
 * or the map of activities before the next contest. A sum that does not add up ends the run with
 * an exception that names the last action.
 */
#include "app/players/Contests.h"

#include "app/players/Fights.h"
#include "core/data/GameDataManager.h"
#include "core/items/ItemManager.h"
#include "engine/base/Random.h"
#include "engine/input/Input.h"
#include "engine/play/PlayWords.h"
#include "engine/play/ScriptHand.h"
#include "engine/render/Camera.h"
#include "game/contest/FishContest.h"
#include "game/contest/FishSchool.h"
#include "game/contest/LakeFish.h"
#include "services/prices/PayConfigManager.h"
#include "ui/events/activity/UIActivity.h"
#include "ui/events/fish/FishManager.h"
#include "ui/events/fish/FishingRun.h"
#include "ui/events/fish/UIFishGameIntrodution.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/gear/bonuses/AdditionManager.h"
#include "ui/gear/ships/ShipManager.h"
#include "ui/gear/ships/UIShipUpgrade.h"
#include "ui/hud/contest/GameFishContinueUI.h"
#include "ui/hud/contest/GameRunFishUI.h"
#include "ui/hud/results/GameOverUI.h"
#include "ui/hud/run/GameRunUI.h"
#include "ui/hud/run/PauseUI.h"
#include "ui/levelmode/ModelLevelInterface.h"
#include "ui/menu/UIMain.h"
#include "ui/shell/dialogs/UIUniversalView.h"
#include "ui/shell/panels/UIManager.h"

namespace {

constexpr float kLongest = 200;  // seconds
constexpr int kPurse = 6000;

int coinsOf(int item) {
  return ItemManager::instance->GetItem(item)->Count();
}

GameRunFishUI& hud() {
  return *GameRunUI::instance->m_fishUI;
}

UIShipUpgrade& upgrade() {
  return *UIManager::instance->GetPanel(UIShipUpgrade::Name)->get<UIShipUpgrade>();
}

// What the player can pay in one step: a shot, more time, or a stronger ship.
std::vector<int> prices() {
  // The zero stands for a step in which nothing is paid. The check looks for the spent sum among
  // these numbers one by one, so a step may make one payment, not two together.
  std::vector<int> prices{0, hud().game_getBulletCoins()};
  if (Ref<Object> panel = UIManager::instance->GetPanel(GameFishContinueUI::Name)) {
    const auto& more = panel->get<GameFishContinueUI>()->m_payCoins;
    prices.insert(prices.end(), more.begin(), more.end());
  }
  auto ship = ShipManager::instance->getShipConfigByItemID(ShipConfig::kFree + hud().game_getShipID());
  for (int level = 1; level <= ship->maxLevel; ++level)
    prices.push_back(
        PayConfigManager::instance->getPayConfig(ship->getPayConfigIDUpgradeByLevel(level))->priceInCoin);
  return prices;
}

// Puts a finger on a fish and keeps it there until the fish is gone. He takes the one that swims nearest below the ship. A clever
// one takes the leaders of shoals first, since they bring free shots, and pays only for shots that are worth their price.
class Fisher {
 public:
  explicit Fisher(bool isClever) : m_isClever(isClever) {}

  void follow() {
    const FishContest& contest = *FishContest::instance;
    // A fish also counts as gone when it leaves the lake or nears the edge of the picture, even if
    // nobody has caught it.
    bool isGone =
        !m_fish || m_fish->isCaught() || !contest.isInLake(m_fish->object().position()) || !isSeen(*m_fish);
    // A clever fisher chooses again in each frame, because the worth of a shot changes with the
    // ship's level, its price and free shots. A plain one stays with his fish.
    if (isGone || m_isClever) m_fish = choose(contest);
    if (!m_fish) return lift();
    Vec3 pixel = Camera::main()->toScreen(m_fish->object().position());
    // The flag turns true with the first touch, so a change to another fish is a move of the same
    // finger and not a second press.
    Input::feedTouch(0, std::exchange(m_isDown, true) ? Touch::Phase::Moved : Touch::Phase::Began, pixel);
  }
  void lift() {
    // Does nothing when the finger is already up, so it may be called at any time.
    if (std::exchange(m_isDown, false)) Input::feedTouch(0, Touch::Phase::Ended, Input::pointerPosition());
  }

 private:
  static bool isSeen(const LakeFish& fish) {
    Vec3 place = Camera::main()->toViewport(fish.object().position());
    return place.x > 0.05f && place.x < 0.95f;
  }
  Ref<LakeFish> choose(const FishContest& contest) const {
    Ref<LakeFish> found;
    float least = std::numeric_limits<float>::max();
    for (const Ref<LakeFish>& fish : contest.school->fish()) {
      // The distance is measured from a point five units up from the contest's own position. For a
      // clever fisher the worth is taken off: a fish 8 away that is worth 3 scores 5 and beats one
      // 6 away that is worth 0.5. A leader's 1000 puts it before the others. A fish not worth its
      // shot has a worth of minus infinity, which makes the score infinite, and that is never
      // below the starting limit. So he may find no fish at all and lift his finger.
      float away = distance(fish->object().position(), contest.object().position() + kUp * 5.f);
      if (m_isClever) away -= worth(fish->kind);
      if (!fish->isCaught() && isSeen(*fish) && away < least) least = away, found = fish;
    }
    return found;
  }
  static float worth(int kind) {
    constexpr int kLeader = 2;
    constexpr float kFirst = 1000, kShareThatHits = 0.6f;  // of several balls at once
    if (kind == kLeader) return kFirst;
    auto fish = FishManager::instance->getFishConfigByFishID(kind);
    int level = hud().game_getShipLevel();
    float luck = AdditionManager::instance->CalcCountShipByLevel(level).hitAdd.rate;
    float coins = float(hud().game_getcoinNumber(*fish)) * (fish->getProbalityByShipLevel(level) + luck);
    // Of 5 balls 3 are taken to hit. A single ball would make 0.6 and is raised to 1.
    float hits = std::max(float(hud().game_getBulletNumber()) * kShareThatHits, 1.f);
    // The price is weighed against all balls of a shot: 4 expected coins times 3 hits are 12,
    // enough for a shot that costs 10. What is returned is the value of a single hit.
    bool isWorthIt = hud().rules().isFree() || coins * hits > float(hud().game_getBulletCoins());
    return isWorthIt ? coins : -std::numeric_limits<float>::infinity();
  }

  bool m_isClever;
  Ref<LakeFish> m_fish;
  bool m_isDown = false;
};

// A result leads to the map of activities, giving up to the menu.
void awaitMenu() {
  Fights::passUntil("the way back", kLongest, [] {
    return !WQUIInterface::instance->isChanging() &&
           (Fights::isShown(UIMain::Name) || Fights::isShown(UIActivity::Name));
  });
}

void closeIntroduction() {
  if (Fights::isShown(UIFishGameIntrodution::Name)) UIFishGameIntrodution::instance->OnClose();
}

void leaveResult() {
  GameOverUI::instance->OnClose();
  awaitMenu();
}

}  // namespace

// With all the coins that he has, as from the map of activities.
void Contests::enter(int shipItemID) {
  ShipManager::instance->initFishCoin(PayPosCustom::活动界面);
  FishingRun::start(shipItemID);
  Fights::passUntil("the way to the lake", kLongest, [] {
    return FishContest::instance && FishContest::instance->isRunning();
  });
}

// --- what a fisher earns

Contests::Catch Contests::fishFor(int shipItemID, bool isClever) {
  // The purse goes in as a negative number and is added again at the end, which leaves the gain:
  // 6000 before and 6150 after make 150.
  Catch result{.coins = -coinsOf(ItemID::Coin)};
  enter(shipItemID);
  Fisher fisher(isClever);
  Fights::passUntil("a contest", kLongest, [&] {
    closeIntroduction();
    // Written anew in each frame without a fish, so it stops at the moment of the first one.
    if (FishManager::instance->countOfFish() == 0) result.firstAfter = DynamicData::RunTime;
    if (FishContest::instance->isRunning()) fisher.follow();
    return Fights::isShown(GameFishContinueUI::Name) || Fights::isShown(UIUniversalView::Name);
  });
  // The finger must be up before the panels are closed, or it would still be down in the next
  // contest, whose fisher starts with it lifted.
  fisher.lift();
  if (Fights::isShown(UIUniversalView::Name)) UIUniversalView::instance->OnClose();
  if (Fights::isShown(GameFishContinueUI::Name)) GameFishContinueUI::instance->OnClose();
  Fights::passUntil("the result", kLongest, [] { return Fights::isShown(GameOverUI::Name); });
  leaveResult();
  result.coins += coinsOf(ItemID::Coin);
  // What the fish brought, less what he gained, went into shots: 400 from fish and a gain of 150
  // mean 250 spent.
  result.spent = caught() - result.coins;
  return result;
}

void Contests::measureFishers(int ship, int count) {
  ItemManager& items = *ItemManager::instance;
  for (int level = 1; level <= ShipManager::instance->getShipConfigByItemID(ship)->maxLevel; ++level) {
    // The ship is given to a player who has none, before its level is set.
    if (!items.GetItem(ship)->Count()) items.AddItem(ship, 1);
    items.UpgradeItemTo(ship, level);
    for (bool isClever : {false, true}) measure(ship, level, isClever, count);
  }
}

void Contests::measure(int ship, int level, bool isClever, int count) {
  double sum = 0, spent = 0;
  int least = kPurse;
  float latest = 0;
  for (int i = 0; i < count; ++i) {
    // Brings the purse to exactly the same sum before each contest, by a negative amount if the
    // last one left more.
    ItemManager::instance->AddItem(ItemID::Coin, kPurse - coinsOf(ItemID::Coin));
    Catch earned = fishFor(ship, isClever);
    sum += earned.coins;
    spent += earned.spent;
    least = std::min(least, earned.coins);
    latest = std::max(latest, earned.firstAfter);
  }
  fmt::print(
      "ship {} level {}, {} fisher: {:+.0f} coins a minute after {:.0f} for shots, at least {:+}, first fish "
      "after {:.1f} s at most\n",
      ship, level, isClever ? "clever" : "plain", sum / count, spent / count, least, latest);
  std::fflush(stdout);
}

// --- anything may happen

void Contests::playAtRandom(int count) {
  for (int i = 0; i < count; ++i) {
    ItemManager::instance->AddItem(ItemID::Coin, Random::range(0, kPurse / 4));
    // The sum is noted before the way in, because from there on each check compares with it.
    m_total = coinsOf(ItemID::Coin);
    m_caught = 0;
    m_last = "way in";
    enter(ShipConfig::kFree + Random::range(0, ShipManager::instance->getShipCount()));
    watch();
    while (FishContest::instance && !WQUIInterface::instance->isChanging()) act();
    awaitMenu();
    // Back in the menu all coins must be in the purse again, with none still held for the contest.
    if (coinsOf(ItemID::Coin) != m_total || ShipManager::m_lastCoins() != 0)
      fail(fmt::format(
          "{} coins have come back and {} are held", coinsOf(ItemID::Coin), ShipManager::m_lastCoins()));
  }
}

void Contests::act() {
  ModelLevelInterface& game = **ModelLevelUIController::ModelLevelImpl;
  auto shown = [](const char* panel) { return Fights::isShown(panel); };
  // One lot decides everything in this step. An open panel takes precedence over the ship, and
  // there the lot merely picks between its buttons. With no panel open, the low numbers are rare
  // events such as leaving or changing the ship, and from 32 on he turns and fires, to the right
  // with an even lot.
  int lot = Random::range(0, 1000);
  // Noted before the action, so that a failure in the middle of it names the right lot.
  m_last = fmt::format("lot {}", lot);
  if (shown(UIUniversalView::Name))
    UIUniversalView::instance->OnClose();
  else if (shown(UIFishGameIntrodution::Name))
    UIFishGameIntrodution::instance->OnClose();
  else if (shown(GameOverUI::Name))
    GameOverUI::instance->OnClose();
  else if (shown(GameFishContinueUI::Name))
    lot % 2 ? GameFishContinueUI::instance->OnClickContinue() : GameFishContinueUI::instance->OnClose();
  else if (shown(UIShipUpgrade::Name))
    lot % 2 ? upgrade().buy(upgrade().thing(), DealReason::Upgrade) : upgrade().OnClose();
  else if (shown(PauseUI::Name))
    lot % 3 ? PauseUI::instance->OnClose() : game.OnGameOver(0);
  else if (lot < 5)
    GameRunUI::instance->OnClose();
  else if (lot < 10)
    hud().OnClickShip();
  else if (lot < 30)
    lot % 2 ? hud().OnClickNext() : hud().OnClickPrevious();
  else if (lot == 30)
    game.OnGameOver(0);
  else if (lot == 31)
    WQUIInterface::instance->GotoMenuScene(WQUIInterface::kMainMenu);
  else
    FishContest::instance->turn(lot % 2 ? 1.f : -1.f), FishContest::instance->fire();
  // Checked before and after the frame, so that a payment made by the click itself is not mixed up
  // with what the frame does.
  watch();
  ScriptHand::passFrame();
  watch();
}

// Whatever is stored now is all that a killed game would leave him.
void Contests::watch() {
  // Without the contest's display there are no fish or prices to compare, and the sum must stay
  // exactly as it was.
  if (!GameRunUI::instance || !hud().object().isActive()) {
    if (coinsOf(ItemID::Coin) + ShipManager::m_lastCoins() != m_total) fail("the way out changes the sum");
    return;
  }
  int brought = std::exchange(m_caught, caught());
  int total = coinsOf(ItemID::Coin) + ShipManager::m_lastCoins();
  // Old sum plus new catch less new sum. With 1000 coins before, fish that went from 40 to 55, and
  // 1005 coins now, it is 1000 + 55 - 40 - 1005 = 10, the price of one shot. Coins that merely
  // move between the purse and the held ones cancel out.
  int spent = std::exchange(m_total, total) + m_caught - brought - total;
  std::vector<int> all = prices();
  // The prices from before the step count as well, since the step may have changed them after
  // paying.
  all.insert(all.end(), m_prices.begin(), m_prices.end());
  if (std::ranges::find(all, spent) == all.end()) fail(fmt::format("{} coins are gone", spent));
  m_prices = prices();
}

int Contests::caught() {
  int coins = 0;
  // Three fish of a kind that brings 20 make 60. The first fish stands for its kind, so no kind
  // may have an empty list here.
  for (const auto& kind : FishManager::instance->getFishDataData())
    coins += int(kind.fish.size()) * kind.fish.front().FfishConfig()->getCoinNumberByLevel(1);
  return coins;
}

void Contests::fail(const std::string& what) const {
  throw std::runtime_error(fmt::format("{} after the {}", what, m_last));
}

namespace {

const PlayCommand contests("contests", [](PlayLine& line) { Contests().playAtRandom(line.integer()); });
const PlayCommand fishers("fishers", [](PlayLine& line) {
  // Read in a statement of its own, because C++ does not fix the order in which arguments of one
  // call are evaluated.
  int ship = line.integer();
  Contests().measureFishers(ship, line.integer());
});

}  // namespace
