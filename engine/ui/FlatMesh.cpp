/*
 * Collects coloured, textured triangles in shared lists of vertices and indices. `use` comes
 * before the shapes that need its texture, and a new part begins only where the texture changes.
 */
#include "engine/ui/FlatMesh.h"

void FlatMesh::clear() {
  m_parts.clear();
  m_vertices.clear();
  m_indices.clear();
}

void FlatMesh::use(const std::shared_ptr<const Texture>& texture) {
  if (m_parts.empty() || m_parts.back().texture != texture) m_parts.push_back({texture, m_indices.size()});
}

void FlatMesh::addRect(const Rect& place, const Rect& source, Rgba8 top, Rgba8 bottom) {
  // The source is measured downwards, so the lower corners take its `top()`.
  FlatVertex corners[] = {
      {{place.x, place.y}, {source.x, source.top()}, bottom},
      {{place.x, place.top()}, {source.x, source.y}, top},
      {{place.right(), place.top()}, {source.right(), source.y}, top},
      {{place.right(), place.y}, {source.right(), source.top()}, bottom},
  };
  addPolygon(corners);
}

void FlatMesh::addPolygon(std::span<const FlatVertex> corners) {
  if (corners.size() < 3) return;
  auto first = static_cast<std::uint32_t>(m_vertices.size());
  m_vertices.insert(m_vertices.end(), corners.begin(), corners.end());
  // A fan around the first corner, right for convex shapes: four corners from index 8 on give 8,
  // 9, 10 and 8, 10, 11.
  for (std::uint32_t i = 2; i < corners.size(); ++i)
    m_indices.insert(m_indices.end(), {first, first + i - 1, first + i});
}
