// How the rivers of a scene move: one wave along them, and a ripple across. Both curves begin again after
// their last key.
#pragma once

#include "engine/base/Curve.h"
#include "engine/scene/Component.h"

class WaveCurve : public Component {
 public:
  static const Class description;

  Curve Curve1, Curve_H;                 // along and across
  float speed_H = 1.5f, speed_W = 0.2f;  // of each, in seconds of the curve a second
  float L = 1, W = 2;                    // and how far it is ahead, by place in the texture
  float Height = 1;

  float heightAt(double time, Vec2 uv) const;
};
