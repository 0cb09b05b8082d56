// A surface of triangles, such as a road: it has no inside. Two of them never touch each other.
#pragma once

#include <span>
#include <vector>

#include "engine/physics/Collider.h"

class MeshCollider : public Collider {
 public:
  static const Class description;

  // Three indices a triangle, clockwise as seen from its front. Replaces what was there; the positions are
  // copied. Triangles without an area are fine, and cannot be touched.
  void setTriangles(std::span<const Vec3> positions, std::span<const int> indices);
  void clear();

  Box bounds() const override;

 private:
  std::unique_ptr<btCollisionShape> makeShape(Vec3 scale) const override;
  std::vector<Vec3> m_corners;  // three a triangle
};
