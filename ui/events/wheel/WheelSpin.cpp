#include "ui/events/wheel/WheelSpin.h"

namespace {

constexpr float kAcceleration = 0.6f;  // in each step
constexpr float kLessEachStep = 0.99f;
constexpr float kTurn = 360;
constexpr float kLongestBraking = 240;  // steps

}  // namespace

void WheelSpin::start() {
  rotSpeed = 0;
  rotAccSpeed = kAcceleration;
  m_mark = rotAngle + 2 * kTurn;
  m_stage = Stage::SpeedingUp;
}

void WheelSpin::turn() {
  rotAngle += rotSpeed * deltaTime;
}

void WheelSpin::step() {
  switch (m_stage) {
    case Stage::SpeedingUp:
      if (rotSpeed < RotMaxSpeed) rotSpeed += rotAccSpeed;
      turn();
      if (rotAngle < m_mark) return;
      m_mark += kTurn;
      m_stage = Stage::Slowing;
      return;
    case Stage::Slowing:
      rotAccSpeed *= kLessEachStep;
      rotSpeed = std::max(rotSpeed - rotAccSpeed, 0.f);
      turn();
      if (rotAngle >= m_mark || rotSpeed == 0) m_stage = Stage::Choosing;
      return;
    case Stage::Braking:
      turn();
      rotSpeed = std::max(rotSpeed - rotAccSpeed, 0.f);
      if (rotAngle < m_mark && rotSpeed > 0) return;
      rotAngle = restingAngle(m_sector);
      m_stage = Stage::Rest;
      return;
    case Stage::Rest:
    case Stage::Choosing:
      return;
  }
}

// Four turns after the start, and as much more as the sector lies further on. The speed falls evenly to 0 on that way.
void WheelSpin::stopAt(int sector) {
  m_sector = sector;
  m_mark = restingAngle(sector) + 4 * kTurn;
  float way = m_mark - rotAngle;
  rotSpeed = std::max(rotSpeed, 2 * way / (kLongestBraking * deltaTime));  // a slow wheel stands already
  float steps = 2 * way / (rotSpeed * deltaTime);
  rotAccSpeed = rotSpeed / std::max(steps - 1, 1.f);
  m_stage = Stage::Braking;
}
