// The pose of a scene object as a record may keep it: local position, scale and rotation in ten floats.
#pragma once

#include <span>
#include <vector>

class Transform;

namespace DataSerializerHelpers {

std::vector<float> Serialize(const Transform& transform);
Transform& DeserializeTransform(std::span<const float> pose, Transform& transform);  // untouched unless ten

}  // namespace DataSerializerHelpers
