// Notices when the player presses the same direction twice in quick succession.
#pragma once

enum class HoldDirKey;

class DoublePress {
 public:
  bool update(HoldDirKey held, float seconds);  // true once for each double press

 private:
  void hold(HoldDirKey key, float seconds);

  HoldDirKey m_key{};                // of a press that may become a double one
  float m_held = 0, m_released = 0;  // seconds
};
