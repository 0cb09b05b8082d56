// The turning of the big wheel: it speeds up, slows down a little, and then brakes evenly until it stands exactly on a sector.
//
//   m_spin.start();
//   while (m_spin.isTurning()) {
//     if (m_spin.mustChoose()) m_spin.stopAt(sector);     // only now the sector has to be known
//     m_spin.step();                                      // sixty times a second
//   }
#pragma once

class WheelSpin {
 public:
  static constexpr int kSectors = 8;

  float RotMaxSpeed = 60;  // degrees in each unit of time
  float deltaTime = 0.2f;  // units of time in each step

  float angle() const { return rotAngle; }  // clockwise, in degrees
  static float restingAngle(int sector) { return 337.5f - 360.f / kSectors * float(sector); }

  void start();
  void step();
  void stopAt(int sector);
  bool isTurning() const { return m_stage != Stage::Rest; }
  bool mustChoose() const { return m_stage == Stage::Choosing; }

 private:
  enum class Stage { Rest, SpeedingUp, Slowing, Choosing, Braking };

  void turn();

  Stage m_stage = Stage::Rest;
  float rotAngle = 0, rotSpeed = 0, rotAccSpeed = 0;
  float m_mark = 0;  // the angle at which the next stage begins
  int m_sector = 0;
};
