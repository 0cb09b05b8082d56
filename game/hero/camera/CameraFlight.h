// Flies the main camera of the run along a curve, and turns it on the way: to the hero who dies, and to the one who wins.
//
//   m_flight.begin(successSplineData, *successTarget);
//   while (!m_flight.isOver()) {
//     co_await nextFrame();
//     m_flight.advance(Clock::delta());   // a negative time flies back
//   }
#pragma once

#include "engine/base/Record.h"
#include "engine/scene/Object.h"

// Each point counts from the way between start and target: x to the right, y up, z as a share of the way.
struct CameraSplineData {
  std::vector<Vec3> points;
  float duration = 1;  // seconds
  bool close = false;  // the curve ends where it began

  static const Record description;
};

class CameraFlight {
 public:
  void begin(const CameraSplineData& data, const Object& target);
  void advance(float seconds);
  bool isOver() const { return m_time >= m_duration; }  // at the target
  bool isBack() const { return m_time <= 0; }           // where it began

 private:
  float m_duration = 0, m_time = 0;
  Vec3 m_place{0};  // among the other cameras, to which it comes back
  Quat m_turn, m_from, m_to;
};
