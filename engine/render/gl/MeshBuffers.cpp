/*
 * Loads a mesh in two steps by its versions: load rewrites looks and triangles and makes empty
 * room for the corners when the shape has changed, and loadPlaces fills that room when the corners
 * have. connect then points the bound vertex array at the buffers, so the caller has to bind that
 * array before it calls bind.
 */
#include "engine/render/gl/MeshBuffers.h"

#include "engine/render/gl/Attribute.h"

namespace {

struct Look {
  Vec2 uv;
  Rgba8 colour;
};

const void* at(std::size_t offset) {
  return reinterpret_cast<const void*>(offset);
}

GLsizeiptr bytes(const auto& values) {
  return static_cast<GLsizeiptr>(values.size() * sizeof(values[0]));
}

}  // namespace

void MeshBuffers::bind(const Mesh& mesh) {
  // Made anew for the first use, for a mesh that holds the buffers of another, and after the
  // context was replaced.
  if (!mesh.m_buffers || !mesh.m_buffers->isOf(mesh)) mesh.m_buffers = std::make_shared<MeshBuffers>(mesh);
  MeshBuffers& buffers = *mesh.m_buffers;
  if (std::exchange(buffers.m_shapeVersion, mesh.shapeVersion()) != mesh.shapeVersion()) buffers.load(mesh);
  if (std::exchange(buffers.m_version, mesh.version()) != mesh.version()) buffers.loadPlaces(mesh);
  buffers.connect();
}

void MeshBuffers::connect() const {
  // glVertexAttribPointer remembers the buffer bound at that moment, so each bind has to precede
  // its pointers.
  glBindBuffer(GL_ARRAY_BUFFER, m_looks);
  glVertexAttribPointer(Attribute::kUv, 2, GL_FLOAT, false, sizeof(Look), at(offsetof(Look, uv)));
  glVertexAttribPointer(
      Attribute::kCornerColour, 4, GL_UNSIGNED_BYTE, true, sizeof(Look), at(offsetof(Look, colour)));
  for (auto [buffer, attribute] :
       {std::pair(&m_places, Attribute::kPosition), {&m_normals, Attribute::kNormal}}) {
    glBindBuffer(GL_ARRAY_BUFFER, *buffer);
    glVertexAttribPointer(attribute, 3, GL_FLOAT, false, 0, nullptr);
  }
  glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, m_triangles);
}

void MeshBuffers::load(const Mesh& mesh) {
  // Corners without a uv or colour get 0 and white. Neither list may be longer than the positions.
  RecycledList<Look> looks(mesh.positions().size(), {Vec2(0), {255, 255, 255, 255}});
  for (std::size_t i = 0; i < mesh.uvs().size(); ++i) looks[i].uv = mesh.uvs()[i];
  for (std::size_t i = 0; i < mesh.colours().size(); ++i) looks[i].colour = mesh.colours()[i];
  glBindBuffer(GL_ARRAY_BUFFER, m_looks);
  glBufferData(GL_ARRAY_BUFFER, bytes(looks), looks.data(), GL_STATIC_DRAW);
  glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, m_triangles);
  glBufferData(GL_ELEMENT_ARRAY_BUFFER, bytes(mesh.triangles()), mesh.triangles().data(), GL_STATIC_DRAW);

  // With both in one buffer the software renderer would compile a program for each length of a mesh.
  for (const GlBuffer* buffer : {&m_places, &m_normals}) {
    glBindBuffer(GL_ARRAY_BUFFER, *buffer);
    glBufferData(GL_ARRAY_BUFFER, bytes(mesh.positions()), nullptr, GL_DYNAMIC_DRAW);
  }
}

void MeshBuffers::loadPlaces(const Mesh& mesh) {
  // The size of the positions serves for both, so there must be a normal for each corner.
  GLsizeiptr size = bytes(mesh.positions());
  glBindBuffer(GL_ARRAY_BUFFER, m_places);
  glBufferSubData(GL_ARRAY_BUFFER, 0, size, mesh.positions().data());
  glBindBuffer(GL_ARRAY_BUFFER, m_normals);
  glBufferSubData(GL_ARRAY_BUFFER, 0, size, mesh.normals().data());
}
