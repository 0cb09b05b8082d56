/*
 * Runs a whole game for one virtual player: the constructor starts the engine, the destructor
 * stops it. In between, a fight goes from the menu through one or two lives and the result panel
 * back to the menu, and then perhaps to the shop. The record of the fight is filled on the way,
 * and whether it was hard can decide if he shops at all. The steps depend on each other, since
 * each one waits for the panel that the one before has brought up.
 */
#include "app/players/Career.h"

#include "app/players/Fights.h"
#include "app/players/Offer.h"
#include "core/data/GameDataManager.h"
#include "core/items/ItemManager.h"
#include "engine/Engine.h"
#include "engine/base/Clock.h"
#include "game/hero/control/Healthy.h"
#include "game/run/control/LevelModelManager.h"
#include "ui/flow/DataController.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/hud/offers/PushUI.h"
#include "ui/hud/results/UIGameResult.h"
#include "ui/hud/results/UIGameResultFailure.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shop/pay/PaymentQuestion.h"

namespace {

constexpr float kLongestFight = 900, kLongestWait = 30;  // seconds
constexpr float kSecondStar = 30;                        // percents of his health
constexpr int kCoinsOfDiamond = 140;                     // real money buys as much of either

template <class Panel>
Panel& panel(const char* name) {
  return *UIManager::instance->GetPanel(name)->get<Panel>();
}

int power() {
  auto value = [](G_DataType cell) { return GameDataManager::getVali(cell); };
  return DataController::CalculatePowerAddition(
      value(G_DataType::Health_Max), value(G_DataType::Role_Attack), value(G_DataType::Role_Defense));
}

std::string reasonOfDefeat() {
  // The order matters: his own death is the reason even on a level where somebody else is to be
  // defended.
  if (Healthy::instance->HealthyValue() <= 0) return "killed";
  return LevelModelManager::instance->IsDefendLevel() ? "the storyteller was killed" : "too slow";
}

// What a coin brings.
float worth(const Offer& offer) {
  // The 1 keeps a free offer from dividing by zero. An offer of 562 power for 4 diamonds gives 562
  // / (1 + 0 + 560), about 1 per coin.
  return float(offer.power()) /
         float(1 + offer.price->priceInCoin + kCoinsOfDiamond * offer.price->priceInDiamond);
}

// Only a careful player compares. The others take the cheapest.
bool isBetter(VirtualPlayer::Kind kind, const Offer& one, const Offer& other) {
  // This stands in for "less than" in the search for a minimum, so the better offer has to count
  // as the smaller one.
  return kind == VirtualPlayer::Kind::Fighter ? worth(one) > worth(other) : one < other;
}

}  // namespace

Career::Career(VirtualPlayer::Kind kind, unsigned seed, Shops shops) : m_kind(kind), m_shops(shops) {
  Fights::startGame(Display::None, seed);
}
Career::~Career() {
  Engine::stop();
}

int Career::level() {
  return ItemManager::instance->GetItem(ItemID::GameLevel)->Count();
}

bool Career::Fight::wasHard() const {
  // A victory after a revival still counts as hard, however much health is left.
  return !isVictory || hasRevived || health < kSecondStar;
}

Career::Fight Career::fight() {
  Fights::enter();
  Fight fight{.level = LevelModelManager::instance->levelID, .power = power()};
  VirtualPlayer::begin(m_kind);
  play(fight);
  // The offer to go on is closed whether he revives or not. A refusal ends the loop and leaves the
  // way clear for the result of the defeat.
  while (!fight.isVictory && revive()) {
    fight.hasRevived = true;
    play(fight);
  }
  VirtualPlayer::end();
  leave(fight.isVictory);
  if (m_shops == Shops::AfterEachFight || fight.wasHard()) fight.gear = shop();
  return fight;
}

// Until he has won or lies on the ground.
void Career::play(Fight& fight) const {
  // The second value moves along while he has more than half of his health, so it ends as the last
  // such moment. Last above half at 40 s and beaten at 46 s makes a fall of 6 s.
  double start = Clock::now(), healthy = start;
  Fights::passUntil("a fight", kLongestFight, [&healthy] {
    if (Healthy::instance->HPPercent() > 0.5f) healthy = Clock::now();
    return Fights::isShown(UIGameResult::Name) || Fights::isShown(PushUI::Name);
  });
  fight.isVictory = Fights::isShown(UIGameResult::Name);
  // Time adds up over both lives, while the values below describe the latest one.
  fight.seconds += float(Clock::now() - start);
  fight.health = Healthy::instance->HPPercent() * 100;
  fight.worst = VirtualPlayer::instance->worstMoment() * 100;
  fight.pace = VirtualPlayer::instance->pace();
  // After a won second life the reason and the fall of the first one stay in the record.
  if (fight.isVictory) return;
  fight.defeat = reasonOfDefeat();
  fight.fall = float(Clock::now() - healthy);
}

// A beginner is first made to buy a stronger role. Who lacks the coins for it does not pay money, either.
bool Career::revive() {
  auto& offer = panel<PushUI>(PushUI::Name);
  if (offer.m_guid->isGuiding()) offer.OnClickBuy();
  if (Fights::isShown(PaymentQuestion::Name)) panel<IptvPanel>(PaymentQuestion::Name).OnClose();
  // The answer is kept from before the click, since it picks the button and also tells the caller
  // whether another life follows.
  bool isFree = WQUIInterface::instance->CanFreeResurrect();
  isFree ? offer.OnClickContinue() : offer.OnClose();
  Fights::passUntil("the offer to go on", kLongestWait, [] { return !Fights::isShown(PushUI::Name); });
  return isFree;
}

void Career::leave(bool isVictory) {
  const char* result = isVictory ? UIGameResult::Name : UIGameResultFailure::Name;
  Fights::passUntil("the way to the result", kLongestWait, [result] { return Fights::isShown(result); });
  panel<IptvPanel>(result).OnClose();
  Fights::awaitMenu();
}

std::vector<std::string> Career::shop() const {
  std::vector<std::string> gear;
  while (true) {
    // The offers are gathered anew after each purchase, because it changes both the coins and what
    // he owns.
    auto offers = Offer::gearOf(RoleManager::instance->getRoleAttr(RoleManager::instance->curRoleID()));
    std::erase_if(offers, [](const Offer& offer) { return !offer.isAffordable(); });
    if (offers.empty()) return gear;
    auto better = [this](const Offer& one, const Offer& other) { return isBetter(m_kind, one, other); };
    const Offer& best = *std::ranges::min_element(offers, better);
    // Without the throw, a purchase that fails would leave the same best offer in place and the
    // loop would never end.
    if (!best.buy()) throw std::runtime_error(best.name() + " cannot be bought");
    gear.push_back(best.name());
  }
}
