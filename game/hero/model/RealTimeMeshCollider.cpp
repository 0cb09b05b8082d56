/*
 * Gathers the triangles of all active mesh parts into one trigger volume, and does so again each
 * time `refreshStep` seconds have passed.
 */
#include "game/hero/model/RealTimeMeshCollider.h"

#include "engine/base/Clock.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/Class.h"

const Class RealTimeMeshCollider::description =
    Class::of<RealTimeMeshCollider>("RealTimeMeshCollider")
        .field("refreshStep", &RealTimeMeshCollider::refreshStep);

void RealTimeMeshCollider::onFirstFrame() {
  m_collider = object().getOrAdd<MeshCollider>();
  m_collider->setTrigger(true);
}

void RealTimeMeshCollider::onFrame() {
  m_stepTime += Clock::delta();
  if (m_stepTime < refreshStep) return;
  m_stepTime = 0;
  bake();
}

void RealTimeMeshCollider::bake() {
  std::vector<Vec3> corners;
  std::vector<int> triangles;
  for (const Ref<MeshRenderer>& part : object().getAllBelow<MeshRenderer>(Inactive::LeaveOut)) {
    if (part->isEmpty()) continue;
    // Each part counts its corners from 0: after a part with 4 corners, corner 0 of the next is 4.
    int first = int(corners.size());
    // Through world space, because every part has its own place and turn.
    for (Vec3 corner : part->mesh->positions())
      corners.push_back(object().toLocal(part->object().toWorld(corner)));
    for (int corner : part->mesh->triangles()) triangles.push_back(first + corner);
  }
  m_collider->setTriangles(corners, triangles);
}
