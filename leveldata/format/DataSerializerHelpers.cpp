/*
 * Stores a local pose as ten numbers: position, scale, then rotation with w last. Both functions
 * must keep this order.
 */
#include "leveldata/format/DataSerializerHelpers.h"

#include "engine/scene/Transform.h"

std::vector<float> DataSerializerHelpers::Serialize(const Transform& transform) {
  Vec3 p = transform.localPosition(), s = transform.localScale();
  Quat r = transform.localRotation();
  return {p.x, p.y, p.z, s.x, s.y, s.z, r.x, r.y, r.z, r.w};
}

Transform& DataSerializerHelpers::DeserializeTransform(std::span<const float> pose, Transform& transform) {
  // A pose of another length, such as an empty one, leaves the transform as it is.
  if (pose.size() != 10) return transform;
  transform.setLocalPosition({pose[0], pose[1], pose[2]});
  transform.setLocalScale({pose[3], pose[4], pose[5]});
  transform.setLocalRotation({pose[6], pose[7], pose[8], pose[9]});
  return transform;
}
