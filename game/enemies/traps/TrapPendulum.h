// Swings to one side, back through the middle, and to the other side.
#pragma once

#include "game/enemies/traps/TurningTrap.h"

class TrapPendulum final : public TurningTrap {
 public:
  static const Class description;

 protected:
  void Init() override;
  void OnUpdate() override;

 private:
  void leaveMiddle();
  void turnBack();

  float m_reach = 0;      // degrees from the middle to an end
  float m_slowing = 0;    // what its speed loses in a second on the way out, and gains on the way back
  float m_swingTime = 0;  // seconds from the middle to an end
  float m_side = 1;       // -1 or 1
  bool m_isOutward = true;
  float m_angle = 0;  // from the middle, toward `m_side`
  float m_speed = 0, m_time = 0;
};
