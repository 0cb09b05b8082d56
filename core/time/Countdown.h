// Waits that go on while the game is closed.
#pragma once

#include "core/saved/Saved.h"

// Ends at a saved moment.
//
//   Countdown m_chest{"UIOnline_time", Store::Scrambled};
//
//   if (m_chest.left(300) == 0) open();      // the first look begins the wait
//   m_chest.restart(300);                    // for the next one
class Countdown {
 public:
  Countdown(std::string key, Store store) : m_end(std::move(key), store) {}

  // A clock that was set back cannot make the wait longer than `seconds`: it begins anew.
  Date end(int seconds);
  int left(int seconds);  // whole ones
  void restart(int seconds);

 private:
  Saved<Date> m_end;
};

// Something that can be claimed for a while, then has to be waited for, again and again.
//
//   ClaimClock m_balloon{"ballonTime"};
//   label.text = m_balloon.isClaimable() ? "可领取" : fillIn("{0:D2}:{1:D2}", left / 60, left % 60);
class ClaimClock {
 public:
  explicit ClaimClock(const std::string& key);

  bool isClaimable();
  int left();  // whole seconds of the present phase

  static constexpr int kWaiting = 150, kClaimable = 300;  // seconds

 private:
  void update();
  int length() const { return m_isClaimable ? kClaimable : kWaiting; }
  void begin(bool claimable);

  Saved<Date> m_start;
  Saved<bool> m_isClaimable;
};
