// Turns round and round.
#include "engine/base/Clock.h"
#include "engine/scene/Class.h"
#include "game/enemies/traps/TurningTrap.h"

// Init sets the angle to 0 before the base turns the part there, so that a trap used again starts
// from rest.
class TrapRotateRound final : public TurningTrap {
 public:
  static const Class description;

 protected:
  void Init() override {
    m_angle = 0;
    TurningTrap::Init();
  }
  void OnUpdate() override {
    // The remainder keeps the angle small however long the trap turns: 359 and 2 more degrees give
    // 1.
    m_angle = std::fmod(m_angle + data().speed * Clock::delta(), 360.0f);
    turnTo(m_angle);
  }

 private:
  float m_angle = 0;
};

const Class TrapRotateRound::description = Class::of<TrapRotateRound, TurningTrap>("TrapRotateRound");
