// A surface while solids are being added to it.
#pragma once

#include <vector>

#include "engine/base/Recycled.h"
#include "engine/math/Math.h"

struct Mesh;

struct MeshDraft {
  struct Corner {
    Vec3 position{0}, normal{0};
    Vec2 uv{0};
    Vec3 place{0};  // in the space of its own solid, which bands and faces refer to
    Rgba8 colour;
    bool isOnFace = false;
  };
  std::vector<Corner> corners;

  // Nearly flat, without dents. Its corners run clockwise around its front.
  using Facet = RecycledList<int>;
  std::vector<Facet> facets;

  void fill(Mesh& mesh) const;

 private:
  void addTriangles(const Facet& facet, std::vector<int>& triangles) const;
};
