// A scripted shot: the cameras go from key to key, rest at each, and end as they were turned before.
#pragma once

#include <vector>

#include "engine/math/Math.h"

class Object;

class ObstacleShot {
 public:
  struct Key {
    Vec3 position{0}, angles{0};  // in the world; as seen from above the cameras, in degrees
    float time = 0, hold = 0;     // seconds on the way to it, and there
  };
  // Lists of times that are missing count as zeros.
  static std::vector<Key> keysOf(const std::vector<Vec3>& angles, const std::vector<Vec3>& positions,
                                 const std::vector<float>& times, const std::vector<float>& holds);

  // The last key only says how long the way back takes.
  void begin(Object& rig, std::vector<Key> keys, bool returnsToStart);
  bool advance(Object& rig, float seconds);  // false when the shot is over

 private:
  void enter(Object& rig, std::size_t key);

  std::vector<Key> m_keys;
  std::size_t m_key = 0;
  float m_left = 0, m_held = 0;     // seconds
  Vec3 m_speed{0}, m_turnSpeed{0};  // a second
};
