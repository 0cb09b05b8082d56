// Questions to the world of colliders, as it stands at this moment.
//
//   if (auto ground = Physics::ray(feet + kUp, -kUp, 5, Project::layerMask("Ground"))) feet = ground->point;
#pragma once

#include <limits>
#include <optional>

#include "engine/physics/Collider.h"
#include "engine/scene/Object.h"
#include "engine/scene/Project.h"

struct RayHit {
  Vec3 point{0}, normal{0};
  float distance = 0;
  Ref<Object> object;
  Ref<Collider> collider;
};

namespace Physics {

constexpr float kEndless = std::numeric_limits<float>::infinity();

// The nearest hit. Triggers are hit too; triangles from their front only. A ray that starts on a surface may
// miss it, and one that starts inside a volume misses that.
std::optional<RayHit> ray(Vec3 from, Vec3 direction, float length = kEndless,
                          std::uint32_t layerMask = kAllLayers);

// Tells both sides of every contact, once a frame. For the frame loop.
void contacts();

}  // namespace Physics
