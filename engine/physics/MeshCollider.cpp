/*
 * Stores a surface as a plain list of corners, three in a row for each triangle, and builds the
 * library's mesh from it on demand. `setTriangles` resolves the indices at once, so the caller's
 * arrays are not needed later. If no triangle with an area is left, there is no shape, and the
 * world leaves the collider out.
 */
#include "engine/physics/MeshCollider.h"

#include "engine/physics/CollisionWorld.h"
#include "engine/scene/Class.h"

const Class MeshCollider::description =
    Class::of<MeshCollider, Collider>("MeshCollider").field("corners", &MeshCollider::m_corners);

namespace {

struct SurfaceShape : btBvhTriangleMeshShape {
  explicit SurfaceShape(std::unique_ptr<btTriangleMesh> mesh)
      : btBvhTriangleMeshShape(mesh.get(), true), triangles(std::move(mesh)) {
    setMargin(0);
  }
  std::unique_ptr<btTriangleMesh> triangles;
};

bool hasArea(Vec3 a, Vec3 b, Vec3 c) {
  // The cross product is twice as long as the area is large, so areas up to 5e-9 count as none.
  return length(glm::cross(b - a, c - a)) > 1e-8f;
}

}  // namespace

void MeshCollider::setTriangles(std::span<const Vec3> positions, std::span<const int> indices) {
  if (indices.size() % 3) throw std::invalid_argument("a triangle needs three corners");
  m_corners.clear();
  m_corners.reserve(indices.size());
  for (int index : indices) {
    if (index < 0 || index >= std::ssize(positions)) throw std::out_of_range("a triangle has no such corner");
    m_corners.push_back(positions[index]);
  }
  reshape();
}

void MeshCollider::clear() {
  m_corners.clear();
  reshape();
}

Box MeshCollider::bounds() const {
  if (m_corners.empty()) return Box::around(object().toWorld(centre()), Vec3(0));
  Box box{m_corners[0], m_corners[0]};
  for (Vec3 corner : m_corners) box.include(corner);
  return Box{box.min + centre(), box.max + centre()}.transformed(object().matrix());
}

// The triangles are scaled here, since the library would swap the front and the back of a mirrored surface.
std::unique_ptr<btCollisionShape> MeshCollider::makeShape(Vec3 scale) const {
  auto triangles = std::make_unique<btTriangleMesh>();
  bool isMirrored = scale.x * scale.y * scale.z < 0;
  for (std::size_t i = 0; i < m_corners.size(); i += 3) {
    Vec3 a = m_corners[i] * scale, b = m_corners[i + 1] * scale, c = m_corners[i + 2] * scale;
    // A mirror reverses the order of the corners. A scale of (-1, 1, 1) has the product -1, so two
    // corners change places and the front stays the front. Two negative axes only turn the
    // surface, and their product is positive.
    if (isMirrored) std::swap(b, c);
    if (hasArea(a, b, c)) triangles->addTriangle(toLibrary(a), toLibrary(b), toLibrary(c));
  }
  if (triangles->getNumTriangles() == 0) return nullptr;
  return std::make_unique<SurfaceShape>(std::move(triangles));
}
