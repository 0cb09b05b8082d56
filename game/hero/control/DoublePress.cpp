/*
 * Remembers a short press and reports the next one of the same direction if it comes within 0.3
 * seconds of the release; update must also run while nothing is held.
 */
#include "game/hero/control/DoublePress.h"

#include "game/hero/control/PlayerControl.h"

namespace {

constexpr float kLongest = 0.3f;  // seconds; for the first press, and for the pause after it

}  // namespace

bool DoublePress::update(HoldDirKey held, float seconds) {
  if (held == HoldDirKey::None) {
    m_held = 0;
    if (m_released < kLongest && (m_released += seconds) >= kLongest) m_key = HoldDirKey::None;
    return false;
  }
  m_released = 0;
  if (m_key != held && m_key != HoldDirKey::None) {
    m_held = 0;
  } else if (m_held == 0 && m_key == held) {
    m_key = HoldDirKey::None;
    // This counts as a press that is already too long, so holding on starts no new pair.
    m_held = kLongest;
    return true;
  }
  if (m_held < kLongest) hold(held, seconds);
  return false;
}

void DoublePress::hold(HoldDirKey key, float seconds) {
  m_held += seconds;
  m_key = m_held < kLongest ? key : HoldDirKey::None;
}
