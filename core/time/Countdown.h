// Waits that go on while the game is closed.
#pragma once

#include "core/saved/Saved.h"

// A wait that ends at a saved moment.
//
//   Countdown m_chest{"UIOnline_time", Store::Scrambled};
//
//   if (m_chest.left(300) == 0) open();      // the first call begins the wait
//   m_chest.restart(300);                    // begins the next one
class Countdown {
 public:
  Countdown(std::string key, Store store) : m_end(std::move(key), store) {}

  // When the player sets the clock back, the wait begins anew. So it is never longer than `seconds`.
  Date end(int seconds);
  int left(int seconds);  // the seconds that are left
  void restart(int seconds);

 private:
  Saved<Date> m_end;
};

// A gift that the player can claim for some minutes and then has to wait for, again and again.
//
//   ClaimClock m_balloon{"ballonTime"};
//   m_balloon.claim() ? giveCoins() : showWait(m_balloon.left());
class ClaimClock {
 public:
  explicit ClaimClock(const std::string& key);

  bool isClaimable();
  int left();    // seconds until that changes
  bool claim();  // false when there is nothing yet; otherwise the next wait begins

  static constexpr int kWaiting = 150, kClaimable = 300;  // seconds

 private:
  void update();
  int length() const { return m_isClaimable ? kClaimable : kWaiting; }
  void begin(bool claimable);

  Saved<Date> m_start;
  Saved<bool> m_isClaimable;
};
