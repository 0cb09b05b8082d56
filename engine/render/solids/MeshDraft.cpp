/*
 * Turns facets into triangles and copies the corners into the parallel arrays that a mesh takes.
 * Corners keep their order, so the numbers in the facets serve as triangle indices unchanged.
 */
#include "engine/render/solids/MeshDraft.h"

#include "engine/render/Mesh.h"

// All triangles have one corner in common: the one with which the smallest of them is largest.
void MeshDraft::addTriangles(const Facet& facet, std::vector<int>& triangles) const {
  constexpr float kClearly = 1.02f;
  std::size_t count = facet.size(), best = 0;
  auto at = [&](std::size_t i) { return facet[i % count]; };
  auto smallestFrom = [&](std::size_t from) {
    float smallest = std::numeric_limits<float>::max();
    Vec3 start = corners[at(from)].position;
    for (std::size_t i = from + 1; i + 1 < from + count; ++i) {
      // The squared length grows with the triangle's area, which is enough to compare them without
      // a root.
      Vec3 front = glm::cross(corners[at(i)].position - start, corners[at(i + 1)].position - start);
      smallest = std::min(smallest, glm::dot(front, front));
    }
    return smallest;
  };
  if (count > 3) {
    float largest = 0;
    // A later start must be clearly better, so among nearly equal ones the earliest wins, whatever
    // the rounding.
    for (std::size_t from = 0; from < count; ++from)
      if (float size = smallestFrom(from); size > largest * kClearly) largest = size, best = from;
  }
  // Five corners with best = 3 give (3, 4, 0), (3, 0, 1) and (3, 1, 2). Fewer than three give
  // nothing.
  for (std::size_t i = best + 1; i + 1 < best + count; ++i)
    triangles.insert(triangles.end(), {at(best), at(i), at(i + 1)});
}

void MeshDraft::fill(Mesh& mesh) const {
  std::vector<int> triangles;
  for (const Facet& facet : facets) addTriangles(facet, triangles);
  std::vector<Vec3> positions, normals;
  std::vector<Vec2> uvs;
  std::vector<Rgba8> colours;
  // A face is the only thing that its picture may show on.
  bool hasFace = std::ranges::any_of(corners, &Corner::isOnFace);
  for (const Corner& corner : corners) {
    positions.push_back(corner.position);
    normals.push_back(corner.normal);
    uvs.push_back(hasFace && !corner.isOnFace ? Vec2(0) : corner.uv);
    colours.push_back(corner.colour);
  }
  mesh.fill({.positions = positions, .uvs = uvs, .colours = colours, .triangles = triangles});
  mesh.setNormals(normals);
}
