// A surface of triangles: made at run time from arrays, or one of the simple shapes below "Shapes/" of which
// figures are built. The front of a triangle is where its corners run clockwise.
//
//   auto mesh = std::make_shared<Mesh>();
//   mesh->fill({.positions = corners, .triangles = triangles});
//   object.add<MeshRenderer>().mesh = mesh;
#pragma once

#include <span>
#include <vector>

#include "engine/storage/Resources.h"

// Everything but the positions may be left out.
struct MeshArrays {
  std::span<const Vec3> positions;
  std::span<const Vec2> uvs, uv2s;  // in textures, from their lower left
  std::span<const Rgba8> colours;
  std::span<const Vec4> tangents;
  std::span<const int> triangles;  // three indices each
};

struct Mesh : Resource {
  static constexpr const char* extensions[] = {".mesh"};
  static std::shared_ptr<Mesh> read(const AssetFile& file);
  static const Mesh& square();  // one unit wide; whoever looks along z sees its front

  // Replaces all there is, and works out normals and bounds. Throws when the arrays do not fit together; the mesh
  // then stays as it was.
  void fill(const MeshArrays& arrays);

  // Fast enough for every frame. Normals and bounds stay as they are until they are computed again.
  void setPositions(std::span<const Vec3> positions);
  void setNormals(std::span<const Vec3> normals);
  void recomputeNormals();  // corners at the same place are not merged; zero where there is no surface
  void recomputeBounds();

  const std::vector<Vec3>& positions() const { return m_positions; }
  const std::vector<Vec3>& normals() const { return m_normals; }
  const std::vector<Vec2>& uvs() const { return m_uvs; }
  const std::vector<Vec2>& uv2s() const { return m_uv2s; }
  const std::vector<Rgba8>& colours() const { return m_colours; }
  const std::vector<Vec4>& tangents() const { return m_tangents; }
  const std::vector<int>& triangles() const { return m_triangles; }
  const Box& bounds() const { return m_bounds; }

  // What takes its place where nobody sees the difference. A mesh has it when it comes from content and was not changed.
  struct Coarse {
    static constexpr float kError = 0.005f, kErrorOfShadow = 0.025f;  // metres by which the surface is off
    Asset<Mesh> body, line, shadow;                                   // `line` is a hull
  };
  void setCoarse(Coarse coarse);
  const Coarse* coarse() const { return m_coarseVersion == m_version ? &m_coarse : nullptr; }

  const Mesh& hull() const;  // for the line around the body, see `Hull`
  bool isClosed() const;     // a body without holes, whose back sides are never seen

  std::uint32_t version() const { return m_version; }            // changes with anything above
  std::uint32_t shapeVersion() const { return m_shapeVersion; }  // with anything but positions and normals

 private:
  friend class MeshBuffers;

  std::vector<Vec3> m_positions, m_normals;
  std::vector<Vec2> m_uvs, m_uv2s;
  std::vector<Rgba8> m_colours;
  std::vector<Vec4> m_tangents;
  std::vector<int> m_triangles;
  Box m_bounds;
  std::uint32_t m_version = 1, m_shapeVersion = 1;
  mutable std::shared_ptr<class MeshBuffers> m_buffers;  // on the graphics card, once drawn
  mutable Asset<Mesh> m_hull;
  mutable std::uint32_t m_hullVersion = 0, m_closedVersion = 0;
  mutable bool m_isClosed = false;
  Coarse m_coarse;
  std::uint32_t m_coarseVersion = 0;
};
