// Lets a model grow or shrink to a size.
//
//   ModelScaler::ScaleMode(*boss, Vec3(1.5f));
//
// A model has one size to go to: the last one that was asked for.
#pragma once

#include "engine/base/Curve.h"
#include "engine/scene/Object.h"

namespace ModelScaler {

// The curve goes from 0, the present size, to 1. Without one, the model takes a second.
void ScaleMode(Object& model, Vec3 size, const Curve& animCurve = {});
void ScaleComplete(const Object& model);  // it keeps the size that it has now

}  // namespace ModelScaler
