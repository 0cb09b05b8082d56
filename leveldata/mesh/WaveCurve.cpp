/*
 * Gives the height of a river's waves at a time and texture place, as the scaled sum of two
 * looping curves.
 */
#include "leveldata/mesh/WaveCurve.h"

#include <cmath>

#include "engine/scene/Class.h"

const Class WaveCurve::description =
    Class::of<WaveCurve>("WaveCurve").FIELDS(WaveCurve, speed_H, L, Curve1, Curve_H, speed_W, W, Height);

namespace {

float looped(const Curve& curve, double time) {
  // With the last key at 4, a time of 9 reads the curve at 1. A curve that ends at 0 is read at 0,
  // since `fmod` by 0 gives NaN.
  float end = curve.end();
  return curve.at(end > 0 ? float(std::fmod(time, end)) : 0);
}

}  // namespace

float WaveCurve::heightAt(double time, Vec2 uv) const {
  return Height *
         (looped(Curve1, time * speed_H + uv.y * L) + looped(Curve_H, (uv.x + uv.y) * W + time * speed_W));
}
