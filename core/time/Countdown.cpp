/*
 * Keeps waits as saved moments of `steadyNow`, so nothing has to run while they pass. `Countdown`
 * saves the end of a wait, `ClaimClock` the start of its present phase, and both check the saved
 * moment whenever they are asked.
 */
#include "core/time/Countdown.h"

#include "core/time/SteadyTime.h"
#include "engine/base/Numbers.h"

Date Countdown::end(int seconds) {
  // If 1000 seconds are left of a wait of 300, the clock went back.
  if (!m_end.exists() || m_end.get().secondsSince(steadyNow()) > seconds) restart(seconds);
  return m_end;
}

int Countdown::left(int seconds) {
  // Stays 0 after the end until `restart`.
  return std::max(truncated(end(seconds).secondsSince(steadyNow())), 0);
}

void Countdown::restart(int seconds) {
  m_end = steadyNow().plusSeconds(seconds);
}

ClaimClock::ClaimClock(const std::string& key)
    : m_start(key, Store::Plain), m_isClaimable(key + "0", Store::Plain) {}

void ClaimClock::begin(bool claimable) {
  m_start = steadyNow();
  m_isClaimable = claimable;
}

void ClaimClock::update() {
  if (!m_start.exists()) return begin(false);
  double elapsed = steadyNow().secondsSince(m_start);
  if (elapsed < 0) return begin(false);  // the clock was set back
  // Changes phase once at most, however long the player was away: a gift that became due meanwhile
  // can be claimed for the full 300 seconds from now.
  if (elapsed >= length()) begin(!m_isClaimable);
}

bool ClaimClock::isClaimable() {
  update();
  return m_isClaimable;
}

int ClaimClock::left() {
  update();
  return length() - truncated(steadyNow().secondsSince(m_start));
}

bool ClaimClock::claim() {
  if (!isClaimable()) return false;
  begin(false);
  return true;
}
