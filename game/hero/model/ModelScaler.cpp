/*
 * Scales a model to a new size over time, along a curve or a smooth default. The running motions
 * are kept by model handle, so a new scaling replaces the old one.
 */
#include "game/hero/model/ModelScaler.h"

#include <map>

#include "engine/animation/Motion.h"
#include "engine/base/Global.h"

namespace {

Global<std::map<Handle, Motion>> scalings;

// Without keys it eases in and out: 0.25 gives about 0.16, 0.5 gives 0.5.
float shareAt(const Curve& curve, float time) {
  return curve.keys.empty() ? time * time * (3 - 2 * time) : curve.at(time);
}

}  // namespace

void ModelScaler::ScaleMode(Object& model, Vec3 size, const Curve& animCurve) {
  ScaleComplete(model);
  Vec3 from = model.localScale();
  float duration = animCurve.keys.empty() ? 1 : animCurve.end();
  auto grow = [&model, from, size, animCurve](float time) {
    model.setLocalScale(from + (size - from) * shareAt(animCurve, time));
  };
  // Linear, because shareAt already shapes the course.
  scalings->insert_or_assign(
      Handle(&model), Motion::value(model, 0.f, duration, duration, grow).ease(Ease::Linear));
}

void ModelScaler::ScaleComplete(const Object& model) {
  if (auto scaling = scalings->find(Handle(&model)); scaling != scalings->end()) scaling->second.stop();
  std::erase_if(*scalings, [](const auto& scaling) { return !scaling.second.isRunning(); });
}
