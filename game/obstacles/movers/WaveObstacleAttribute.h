// Floats up and down, as on water. Neighbours are at different heights, since the wave also depends on the place.
#pragma once

#include "engine/base/Curve.h"
#include "game/obstacles/movers/ObstacleMover.h"

class WaveObstacleAttribute final : public ObstacleMover {
 public:
  Curve WaterClip;  // height over seconds

  void Reset() override;
  void Update() override;
  void GetCurve();  // makes the usual wave

  static const Record description;  // what a template sets

 private:
  float m_height = 0;  // of its place on the road
};
