// Answers questions about the colliders in the world, as they are at this moment.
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

// Finds the nearest hit. Rays also hit triggers, but they hit triangles only from the front. A ray that starts on a
// surface may miss this surface, and a ray that starts inside a volume misses this volume.
std::optional<RayHit> ray(Vec3 from, Vec3 direction, float length = kEndless,
                          std::uint32_t layerMask = kAllLayers);

// Tells both sides of every contact. The frame loop calls it once a frame.
void contacts();

}  // namespace Physics
