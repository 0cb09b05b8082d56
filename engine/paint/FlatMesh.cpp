/*
 * Collects polygons into parts, and starts a new part when the texture changes or the last part is
 * full. After clear(), use() has to come before anything is added, because corners go into the
 * last part in use.
 */
#include "engine/paint/FlatMesh.h"

void FlatMesh::clear() {
  for (Part& part : m_parts) {
    part.texture = nullptr;
    part.vertices.clear();
    part.triangles.clear();
  }
  m_used = 0;
  m_bounds = kNothing;
}

void FlatMesh::use(const Asset<Texture>& texture) {
  constexpr std::size_t kMost = 60000;  // vertices, since their numbers have 16 bits
  // Only use() tests the limit: a part with 60000 vertices stays in use and has numbers left for
  // 5536 more.
  if (m_used > 0 && m_parts[m_used - 1].texture == texture && m_parts[m_used - 1].vertices.size() <= kMost)
    return;
  if (m_used == m_parts.size()) m_parts.emplace_back();
  m_parts[m_used++].texture = texture;
}

void FlatMesh::addRect(const Rect& place, const Rect& source, Rgba8 top, Rgba8 bottom) {
  // Texture rows count downwards, so the upper corners take source.y and the lower ones
  // source.top().
  FlatVertex corners[] = {
      {{place.x, place.y, 0}, {source.x, source.top()}, bottom},
      {{place.x, place.top(), 0}, {source.x, source.y}, top},
      {{place.right(), place.top(), 0}, {source.right(), source.y}, top},
      {{place.right(), place.y, 0}, {source.right(), source.top()}, bottom},
  };
  addPolygon(corners);
}

void FlatMesh::addPolygon(std::span<const FlatVertex> corners) {
  if (corners.size() < 3) return;
  Part& part = m_parts[m_used - 1];
  auto first = static_cast<std::uint16_t>(part.vertices.size());
  part.vertices.insert(part.vertices.end(), corners.begin(), corners.end());
  for (const FlatVertex& corner : corners) m_bounds.include(corner.position);
  // A fan around the first corner: four corners give 0, 1, 2 and 0, 2, 3, each raised by `first`.
  for (std::uint16_t i = 2; i < corners.size(); ++i)
    for (int corner : {0, i - 1, int(i)})
      part.triangles.push_back(static_cast<std::uint16_t>(first + corner));
}

void FlatMesh::setTransformed(const FlatMesh& other, const Mat4& matrix) {
  m_parts = other.m_parts;
  m_used = other.m_used;
  m_bounds = kNothing;
  // Unused parts have no vertices, since clear() empties them all, so they do not widen the
  // bounds.
  for (Part& part : m_parts)
    for (FlatVertex& vertex : part.vertices) {
      vertex.position = transformPoint(matrix, vertex.position);
      m_bounds.include(vertex.position);
    }
}
