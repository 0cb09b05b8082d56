/*
 * The rules hold a copy of one prize and the stars won for it. `open` restores the stars, `guess`
 * pays, draws and then adds a star or notes the loss, and `payToContinue` clears that note. Where
 * the prize saves stars, both are stored, so an unpaid loss is still there after the next `open`.
 */
#include "ui/events/guess/GuessRules.h"

#include "core/items/ItemManager.h"
#include "core/saved/Saved.h"
#include "engine/base/Numbers.h"
#include "engine/base/Random.h"
#include "services/payment/Charge.h"
#include "ui/events/guess/UIGuessManager.h"

namespace {

constexpr const char* kLost = "Lose";

Saved<std::string> starsFor(int configuration) {
  return {"GuessManager." + toText(configuration), Store::Scrambled, "-1"};
}

// What became of the last guess for a star.
Saved<std::string> fateOf(int configuration, int star) {
  return {"GuessManager." + toText(configuration) + "." + toText(star), Store::Scrambled, "-1"};
}

bool has(int item, int number) {
  return ItemManager::instance->GetItem(item)->Count() >= number;
}

bool pay(int item, int number) {
  return number <= 0 || ItemManager::instance->UseItem(item, number);
}

}  // namespace

void GuessRules::open() {
  m_config = UIGuessManager::instance->config();
  // At least one star is left to win: with 5 stars a saved 7 becomes 4, which also keeps the index
  // into `chances` in range. The default "-1" becomes 0.
  m_stars = m_config.savesStars()
                ? std::clamp(toInt(starsFor(m_config.id).get(), 0), 0, std::max(stars() - 1, 0))
                : 0;
}

bool GuessRules::canGuess() const {
  return m_stars < stars() && has(m_config.use_itemid, m_config.use_itemnum);
}

bool GuessRules::isRight() const {
  return m_config.chances.at(m_stars) >= Random::range(0, 100);
}

GuessResult GuessRules::guess() {
  // Callers must have asked `canGuess`, as the answer of `pay` is not looked at.
  pay(m_config.use_itemid, m_config.use_itemnum);
  if (!isRight()) {
    if (m_config.savesStars()) fateOf(m_config.id, m_stars) = kLost;
    return GuessResult::Lose;
  }
  ++m_stars;
  if (m_config.savesStars()) starsFor(m_config.id) = toText(m_stars);
  if (m_stars < stars()) return GuessResult::Win;
  // The stored count starts over, while `m_stars` stays full until the next `open`, so the panel
  // can still show the whole row.
  starsFor(m_config.id) = "0";
  Charge::give(m_config.rewarditem_id, 1);
  return GuessResult::BigWin;
}

bool GuessRules::mustPay() const {
  return m_config.savesStars() && fateOf(m_config.id, m_stars).get() == kLost;
}

bool GuessRules::canContinue() const {
  return has(m_config.continue_itemid, m_config.coutinue_itemnum);
}

bool GuessRules::payToContinue() {
  if (!pay(m_config.continue_itemid, m_config.coutinue_itemnum)) return false;
  if (mustPay()) fateOf(m_config.id, m_stars) = "-1";
  return true;
}
