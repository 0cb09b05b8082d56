// Stores the pose of a scene object as ten floats: its local position, scale and rotation.
#pragma once

#include <span>
#include <vector>

class Transform;

namespace DataSerializerHelpers {

std::vector<float> Serialize(const Transform& transform);
// Changes nothing unless there are ten floats.
Transform& DeserializeTransform(std::span<const float> pose, Transform& transform);

}  // namespace DataSerializerHelpers
