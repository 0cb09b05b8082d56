/*
 * Sets the attacker's speed from the numbers of a blow; `begin` comes first, and `advance` then
 * needs the same blow.
 */
#include "game/hero/action/Lunge.h"

#include <algorithm>

#include "game/hero/action/AttackData.h"
#include "game/hero/action/Attacker.h"

void Lunge::begin(Attacker& attacker, const PlayerAttackDataArray& blow) {
  m_left = 0;
  m_delay = blow.delay;
  if (m_delay <= 0)
    start(attacker, blow);
  else
    attacker.setLunge(0);
}

void Lunge::start(Attacker& attacker, const PlayerAttackDataArray& blow) {
  attacker.setLunge(0);
  // `m_left` is still 0 from `begin`, so a blow without time or with its way blocked leaves him at
  // rest.
  if (blow.time <= 0 || (!blow.attackData.empty() && attacker.isWayBlocked(blow.attackData[0]))) return;
  m_left = blow.time;
  m_speed = blow.startSpeed;
  m_slowing = blow.startSpeed / blow.time;
  attacker.setLunge(m_speed);
}

bool Lunge::advance(Attacker& attacker, const PlayerAttackDataArray& blow, float seconds) {
  if (m_delay > 0) {
    if ((m_delay -= seconds) <= 0) start(attacker, blow);
    return false;
  }
  if (m_left <= 0) return true;
  // The cut to `m_left` keeps the speed from falling below 0: 6 over 0.3 seconds loses 20 a
  // second, 6 in all.
  m_speed -= m_slowing * std::min(seconds, m_left);
  m_left -= seconds;
  attacker.setLunge(m_left > 0 ? m_speed : 0);
  return true;
}
