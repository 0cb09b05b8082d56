// The waves of all rivers in a scene: one goes along the river, the other across it. Both curves repeat after their last
// key.
#pragma once

#include "engine/base/Curve.h"
#include "engine/scene/Component.h"

class WaveCurve : public Component {
 public:
  static const Class description;

  Curve Curve1, Curve_H;                 // heights of the two waves
  float speed_H = 1.5f, speed_W = 0.2f;  // how fast each curve passes
  // How much later in the curve a vertex is, for each unit of its texture coordinates.
  float L = 1, W = 2;
  float Height = 1;

  float heightAt(double time, Vec2 uv) const;
};
