#include "leveldata/mesh/WaveCurve.h"

#include <cmath>

#include "engine/scene/Class.h"

const Class WaveCurve::description =
    Class::of<WaveCurve>("WaveCurve")
        .field("speed_H", &WaveCurve::speed_H)
        .field("L", &WaveCurve::L)
        .field("Curve1", &WaveCurve::Curve1)
        .field("Curve_H", &WaveCurve::Curve_H)
        .field("speed_W", &WaveCurve::speed_W)
        .field("W", &WaveCurve::W)
        .field("Height", &WaveCurve::Height);

namespace {

float looped(const Curve& curve, double time) {
  float end = curve.end();
  return curve.at(end > 0 ? float(std::fmod(time, end)) : 0);
}

}  // namespace

float WaveCurve::heightAt(double time, Vec2 uv) const {
  return Height *
         (looped(Curve1, time * speed_H + uv.y * L) + looped(Curve_H, (uv.x + uv.y) * W + time * speed_W));
}
