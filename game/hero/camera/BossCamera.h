// Takes the place of the main camera while the hero walks on the back of a boss. First it turns around him.
#pragma once

class CameraFollow;

class BossCamera {
 public:
  void begin(CameraFollow& follow);
  void advance(CameraFollow& follow);
  void end(CameraFollow& follow);
  bool isOn() const { return m_isOn; }

 private:
  bool m_isOn = false, m_isTurning = false;
  float m_angle = 0, m_radius = 0;
};
