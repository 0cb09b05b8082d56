// A mesh on the graphics card, brought up to date when it is bound.
#pragma once

#include "engine/render/Mesh.h"
#include "engine/render/gl/GlName.h"

class MeshBuffers {
 public:
  static void bind(const Mesh& mesh);
  bool isAlive() const { return m_places.isAlive(); }

 private:
  void load(const Mesh& mesh);
  void loadPlaces(const Mesh& mesh);

  GlVertexArray m_array;
  GlBuffer m_places, m_looks, m_triangles;  // what may change every frame, what seldom does, the indices
  std::uint32_t m_version = 0, m_shapeVersion = 0;
};
