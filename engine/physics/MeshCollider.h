// A surface of triangles, such as a road. It has no inside, and two surfaces never touch each other.
#pragma once

#include <span>
#include <vector>

#include "engine/physics/Collider.h"

class MeshCollider : public Collider {
 public:
  static const Class description;

  // Replaces all triangles. Each one has three indices, which run clockwise when it is seen from its front. The
  // positions are copied. Triangles without an area are allowed, but nothing can touch them.
  void setTriangles(std::span<const Vec3> positions, std::span<const int> indices);
  void clear();

  Box bounds() const override;

 private:
  std::unique_ptr<btCollisionShape> makeShape(Vec3 scale) const override;
  std::vector<Vec3> m_corners;  // three for each triangle
};
