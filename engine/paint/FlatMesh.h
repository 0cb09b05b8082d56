// Triangles in a plane, with colours and textures. Widgets are drawn with them.
#pragma once

#include <memory>
#include <vector>

#include "engine/render/Graphics.h"

struct Texture;
using FlatVertex = Graphics::FlatVertex;

class FlatMesh {
 public:
  // Triangles that have one texture and are drawn together.
  struct Part {
    Asset<Texture> texture;
    std::vector<FlatVertex> vertices;
    std::vector<std::uint16_t> triangles;  // the numbers of three vertices for each triangle
  };

  void clear();
  void use(const Asset<Texture>& texture);  // everything that is added later has this texture
  void addRect(const Rect& place, const Rect& source, Rgba8 top, Rgba8 bottom);
  void addRect(const Rect& place, const Rect& source, Rgba8 colour) {
    addRect(place, source, colour, colour);
  }
  void addPolygon(std::span<const FlatVertex> corners);  // the polygon has to be convex

  std::span<const Part> parts() const { return {m_parts.data(), m_used}; }
  const Box& bounds() const { return m_bounds; }  // only for a mesh that is not empty
  void setTransformed(const FlatMesh& other, const Mat4& matrix);

 private:
  std::vector<Part> m_parts;  // the first `m_used` ones count; the others keep their memory for later
  std::size_t m_used = 0;
  static constexpr Box kNothing{
      Vec3(std::numeric_limits<float>::max()), Vec3(std::numeric_limits<float>::lowest())};
  Box m_bounds = kNothing;
};
