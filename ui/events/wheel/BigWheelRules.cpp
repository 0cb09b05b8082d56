/*
 * Keeps the account of a spin: `open` copies the chosen wheel, `begin` takes the payment and picks
 * a sector, `redirect` may replace that sector, and `finish` books the stars and hands out the
 * prize. Progress is written to saved values at every stage, so a spin that was cut short can be
 * made good. The current level is itself a saved value shared by all objects of this class, while
 * `starsOf` remembers the stars of each wheel.
 */
#include "ui/events/wheel/BigWheelRules.h"

#include "core/items/ItemManager.h"
#include "core/log/OstrunLog.h"
#include "core/toolkit/Lots.h"
#include "engine/base/Numbers.h"
#include "engine/base/Random.h"
#include "services/logs/LogSender.h"
#include "services/payment/Charge.h"
#include "services/prices/PayConfigManager.h"
#include "ui/events/wheel/UIBigWheelManager.h"
#include "ui/events/wheel/WheelSpin.h"

namespace {

constexpr int kPrizeLog = 1000;  // the kind of log about a prize

Saved<int> curlevel{"BigWheel.curlevel", Store::Scrambled};
Saved<int> curIndex{"BigWheel.curIndex", Store::Scrambled};
Saved<int> unfinished{"BigWheel.unfinished", Store::Scrambled};  // 1 from the payment until the spin counts

// 0, the value before the first spin, means that the free spin is still there. All wheels of one
// version share it.
Saved<int> freeSpinTaken(int version) {
  return {"BigWheelManager." + toText(version) + ".Free", Store::Scrambled};
}

// "true" once the server has handed it over.
Saved<std::string> verdictOn(int prize) {
  return {"BigWheelReward." + toText(prize), Store::Scrambled, "false"};
}

// A list that is too short repeats its last value: for {10, 20, 30}, place 5 gives 30 and place -1
// gives 10. Only an empty list gives `otherwise`.
int nearest(const std::vector<int>& values, int place, int otherwise) {
  return values.empty() ? otherwise : values[std::clamp(place, 0, int(values.size()) - 1)];
}

int owned(int item) {
  return ItemManager::instance->GetItem(item)->Count();
}

}  // namespace

Saved<int> BigWheelRules::starsOf(int configuration) {
  return {"BigWheelManager." + toText(configuration), Store::Scrambled};
}

Saved<int> BigWheelRules::hintSeen(int version) {
  return {"BigWheelManager." + toText(version) + ".Hint", Store::Scrambled};
}

void BigWheelRules::open() {
  auto chosen = UIBigWheelManager::instance->config();
  m_config = chosen ? *chosen : BigWheelConfig();
  // Only cuts the list and never lengthens it. For sectors without an entry `step` answers 0.
  m_config.results.resize(std::min<std::size_t>(m_config.results.size(), WheelSpin::kSectors));
  m_prize = m_config.rewarditem_id();
  // At least one star must be missing when a wheel opens. With a ladder of 5, a saved 7 becomes 4.
  setLevel(std::clamp(starsOf(m_config.id).get(), 0, std::max(stars() - 1, 0)));
  playtimes = 0;
}

int BigWheelRules::version() const {
  return UIBigWheelManager::instance->curCompetition_version;
}

int BigWheelRules::level() const {
  return curlevel;
}

void BigWheelRules::setLevel(int level) const {
  curlevel = level;
}

int BigWheelRules::step(int sector) const {
  return sector >= 0 && sector < int(m_config.results.size()) ? m_config.results[sector] : 0;
}

// --- what a spin costs

BigWheelRules::Cost BigWheelRules::cost() const {
  // The order decides: a spin still owed or the free one comes first, then a ticket, and only then
  // the price of the present rung.
  if (unfinished == 1 || freeSpinTaken(version()) == 0) return {.isFree = true};
  if (auto item = ticket()) return *item;
  auto price = PayConfigManager::instance->getPayConfig(nearest(m_config.use_payconfigs, level(), -1));
  if (!price) return {.isKnown = false};
  // Coins go before diamonds when a price has both. With neither, the count is below 1 and `begin`
  // takes nothing.
  if (price->priceInCoin >= 1) return {ItemID::Coin, price->priceInCoin, price->priceInLess};
  return {
      price->priceInDiamond >= 1 ? ItemID::Diamond : ItemID::Coin, price->priceInDiamond, price->priceInLess};
}

std::optional<BigWheelRules::Cost> BigWheelRules::ticket() const {
  const CompetitionConfig* all = UIBigWheelManager::instance->competition();
  for (std::size_t i = 0; all && i < all->freeitem_ids.size(); ++i) {
    // If fewer numbers than items are listed, the last number holds for the rest, and with no
    // numbers one item is enough.
    int item = all->freeitem_ids[i], count = nearest(all->freeitem_needNums, int(i), 1);
    if (item > 0 && owned(item) >= count) return Cost{.item = item, .count = count, .isTicket = true};
  }
  return std::nullopt;
}

// --- where the wheel stops

int BigWheelRules::GetWheelResultIndex(int setResult) const {
  if (setResult == kAnyResult) {
    int row = nearest(m_config.chancesid, level(), -1);
    return Lots::byRate(UIBigWheelManager::instance->chancesAt(row), Random::range(0, 100));
  }
  // The first sector with exactly these stars, or sector 0 if there is none.
  auto found = std::ranges::find(m_config.results, setResult);
  return found == m_config.results.end() ? 0 : int(found - m_config.results.begin());
}

std::optional<BigWheelRules::Spin> BigWheelRules::begin(int setResult, bool payCost) {
  Cost price = cost();
  // Both refusals come before anything is saved, so a spin that cannot be paid leaves no trace.
  if (payCost && !price.isKnown) return std::nullopt;
  if (payCost && price.count > 0 && !ItemManager::instance->UseItem(price.item, price.count))
    return std::nullopt;
  // Bought stars take the first free spin along, but not one that was paid before.
  if (!payCost || unfinished == 0) freeSpinTaken(version()) = 1;
  // Set for a free spin too, so that one is not lost either if the game ends before `finish`.
  if (payCost) unfinished = 1;

  Spin spin{.sector = GetWheelResultIndex(setResult), .isBought = !payCost};
  curIndex = spin.sector;
  ++playtimes;
  if (m_config.isFromServer() && step(spin.sector) > 0 && level() + step(spin.sector) >= stars()) {
    // Puts the verdict back to "false", so that an earlier "true" does not count for this spin.
    // With 5 stars needed and 3 reached, a sector of +2 leads here, a sector of +1 does not.
    OnGotResult(false);
    spin.isFromServer = true;
  }
  return spin;
}

void BigWheelRules::OnGotResult(bool give) const {
  verdictOn(m_prize) = toText(give);
}

bool BigWheelRules::isRefused() const {
  return verdictOn(m_prize).get() == "false";
}

// Where every sector would win, the wheel stays, and `finish` leaves the last star out.
int BigWheelRules::redirect(int sector) const {
  if (!isRefused()) return sector;
  int count = int(m_config.results.size());
  // The chosen sector is tried first, then the following ones around the wheel: from 11 of 12 the
  // order is 11, 0, 1.
  for (int way = 0; way < count; ++way) {
    int other = (sector + way) % count;
    if (level() + step(other) >= stars()) continue;
    curIndex = other;
    return other;
  }
  return sector;
}

// --- what the player gets

BigWheelRules::Result BigWheelRules::finish(const Spin& spin) {
  int highest = spin.isFromServer && isRefused() ? stars() - 1 : stars();
  // Stars beyond the ladder and below zero are dropped. With 5 needed, level 4 and +2 give 5, or 4
  // if the server refused; level 1 and -3 give 0.
  int reached = std::clamp(level() + step(spin.sector), 0, std::max(highest, 0));
  setLevel(reached);
  // The item is used up only now, so bought stars survive an interrupted spin. `unfinished` is
  // left alone here, because it may belong to an earlier paid spin.
  if (spin.isBought)
    ItemManager::instance->UseItem(BigWheelId, 1);
  else
    unfinished = 0;

  Result result{.step = step(spin.sector), .isWon = stars() > 0 && reached == stars()};
  // At least three stars must be missing, so the two on offer cannot win by themselves: with 5
  // needed, 2 reached allows an offer and 3 does not.
  result.hasOffer = !dontComeChance && reached < stars() - 2 && playtimes >= SetShowChanceNeedPlayTimes &&
                    Random::range(0, 100) < buyStarChance;
  // The wheel's own record starts again at once, but the level stays full until `restart`, so the
  // panel can still show the complete row.
  starsOf(m_config.id) = result.isWon ? 0 : reached;
  if (result.isWon) win();
  return result;
}

// Gives the prize noted in `open`, even if the saved prize of the wheel has changed since.
void BigWheelRules::win() const {
  int count = UIBigWheelManager::instance->RewardNums;
  Charge::give(m_prize, count);
  UIBigWheelManager::instance->onWon(m_prize);
  LogSender::SendCollectInfo(ItemManager::instance->CloneItem(m_prize, count), kPrizeLog);
  if (m_config.isFromServer()) OstrunLog::Log("getEmail");
}

void BigWheelRules::restart() {
  if (level() == stars()) setLevel(0);
}

bool BigWheelRules::hasBoughtStars() {
  return owned(BigWheelId) > 0;
}
