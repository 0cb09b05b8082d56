// A point of view, and the part of the world that is visible from there.
#pragma once

#include "engine/math/Math.h"

struct View {
  Mat4 matrix{1};  // from the world into -1 to 1 on every axis
  Vec3 eye{0};
  Vec3 right = kRight, up = kUp, forward = kForward;

  static View from(const Mat4& projection, Vec3 eye, const Quat& rotation);

  float depthOf(Vec3 point) const;  // how far in front of the eye
  float sizeAt(float depth) const;  // of one metre there, as a share of the picture's height
  bool sees(const Box& bounds) const;
};
