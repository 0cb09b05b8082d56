/*
 * Moves an object through a list of keys. keysOf builds the list, begin completes its last key and
 * enters the first, and advance, called with the seconds that passed, travels, rests and enters
 * the next key until it returns false.
 */
#include "game/hero/camera/ObstacleShot.h"

#include "engine/scene/Object.h"

std::vector<ObstacleShot::Key> ObstacleShot::keysOf(
    const std::vector<Vec3>& angles, const std::vector<Vec3>& positions, const std::vector<float>& times,
    const std::vector<float>& holds) {
  auto at = [](const std::vector<float>& seconds, std::size_t i) {
    return i < seconds.size() ? seconds[i] : 0;
  };
  // Three positions give four keys. There is always at least one, which begin needs for its last
  // key.
  std::vector<Key> keys(positions.size() + 1);
  for (std::size_t i = 0; i < keys.size(); ++i) {
    keys[i].time = at(times, i);
    keys[i].hold = at(holds, i);
    if (i < positions.size()) keys[i].position = positions[i];
    if (i < angles.size()) keys[i].angles = angles[i];
  }
  return keys;
}

void ObstacleShot::begin(Object& rig, std::vector<Key> keys, bool returnsToStart) {
  m_keys = std::move(keys);
  Key& last = m_keys.back();
  if (returnsToStart)
    last.position = rig.position();
  else
    last = {.position = m_keys.size() > 1 ? m_keys[m_keys.size() - 2].position : rig.position()};
  last.angles = rig.localEuler();
  enter(rig, 0);
}

// Angles change one by one, so a turn from 350 to 10 degrees goes back through 180.
void ObstacleShot::enter(Object& rig, std::size_t key) {
  const Key& next = m_keys[m_key = key];
  m_held = 0;
  m_left = next.time;
  if (m_left > 0) {
    // The speed is fixed on entering: 6 metres in 2 seconds make 3 a second.
    m_speed = (next.position - rig.position()) / m_left;
    m_turnSpeed = (next.angles - rig.localEuler()) / m_left;
  } else {
    rig.setPosition(next.position);
    rig.setLocalEuler(next.angles);
  }
}

bool ObstacleShot::advance(Object& rig, float seconds) {
  if (m_left > 0) {
    // The last step is cut, so with 0.01 seconds left a frame of 0.02 does not carry the object
    // past the key.
    float step = std::min(seconds, m_left);
    m_left -= seconds;
    rig.setPosition(rig.position() + m_speed * step);
    rig.setLocalEuler(rig.localEuler() + m_turnSpeed * step);
    return true;
  }
  const Key& key = m_keys[m_key];
  rig.setPosition(key.position);
  rig.setLocalEuler(key.angles);
  m_held += seconds;
  // Even a hold of 0 takes one call, the one that sets the exact position.
  if (m_held < key.hold) return true;
  if (m_key + 1 == m_keys.size()) return false;
  enter(rig, m_key + 1);
  return true;
}
