/*
 * Collects rows of corners and joins each row to the one before it with triangles.
 */
#include "engine/render/Ribbon.h"

void Ribbon::clear() {
  m_positions.clear();
  m_uvs.clear();
  m_colours.clear();
  m_triangles.clear();
}

void Ribbon::addRow(std::initializer_list<Corner> corners) {
  int width = static_cast<int>(corners.size()), first = static_cast<int>(m_positions.size());
  for (const Corner& corner : corners) {
    m_positions.push_back(corner.position);
    m_uvs.push_back(corner.uv);
    m_colours.push_back(corner.colour.to8());
  }
  if (first == 0) return;
  // The first row has nothing to join. With two corners in a row, the second row starts at 2 and
  // adds the triangles 0, 1, 2 and 2, 1, 3.
  for (int at = first; at + 1 < first + width; ++at) {
    int before = at - width;
    m_triangles.insert(m_triangles.end(), {before, before + 1, at, at, before + 1, at + 1});
  }
}

const Mesh& Ribbon::mesh() {
  m_mesh.fill({.positions = m_positions, .uvs = m_uvs, .colours = m_colours, .triangles = m_triangles});
  return m_mesh;
}
