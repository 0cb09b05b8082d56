// A mesh on the graphics card, brought up to date when it is bound.
//
// All meshes share the vertex array that is bound meanwhile. With one of its own each would at first have another layout than after
// some frames, and the software renderer compiles every program anew for a layout.
#pragma once

#include "engine/render/Mesh.h"
#include "engine/render/gl/GlName.h"

class MeshBuffers {
 public:
  explicit MeshBuffers(const Mesh& owner) : m_owner(&owner) {}
  static void bind(const Mesh& mesh);

 private:
  // A copied mesh needs buffers of its own.
  bool isOf(const Mesh& mesh) const { return m_owner == &mesh && m_places.isAlive(); }
  void load(const Mesh& mesh);
  void loadPlaces(const Mesh& mesh);
  void connect() const;

  const Mesh* m_owner;
  GlBuffer m_places, m_normals;   // of corners that move
  GlBuffer m_looks, m_triangles;  // their colours and textures, and the triangles
  std::uint32_t m_version = 0, m_shapeVersion = 0;
};
