// Coloured, textured triangles in a plane, as widgets describe themselves.
#pragma once

#include <memory>
#include <vector>

#include "engine/render/Graphics.h"

struct Texture;
using FlatVertex = Graphics::FlatVertex;

class FlatMesh {
 public:
  // Neighbouring triangles with one texture.
  struct Part {
    Asset<Texture> texture;
    std::vector<FlatVertex> vertices;
    std::vector<std::uint16_t> triangles;  // three corners each
  };

  void clear();
  void use(const Asset<Texture>& texture);  // for all that is added from now on
  void addRect(const Rect& place, const Rect& source, Rgba8 top, Rgba8 bottom);
  void addRect(const Rect& place, const Rect& source, Rgba8 colour) {
    addRect(place, source, colour, colour);
  }
  void addPolygon(std::span<const FlatVertex> corners);  // convex

  std::span<const Part> parts() const { return {m_parts.data(), m_used}; }
  const Box& bounds() const { return m_bounds; }  // of what has parts
  void setTransformed(const FlatMesh& other, const Mat4& matrix);

 private:
  std::vector<Part> m_parts;  // those in use, and others whose memory is kept
  std::size_t m_used = 0;
  static constexpr Box kNothing{
      Vec3(std::numeric_limits<float>::max()), Vec3(std::numeric_limits<float>::lowest())};
  Box m_bounds = kNothing;
};
