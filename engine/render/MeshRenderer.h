// Shows a mesh: <shape mesh="Shapes/Box" colour="#cc3322"/>.
#pragma once

#include <tuple>

#include "engine/render/Mesh.h"
#include "engine/render/Renderer.h"

class MeshRenderer : public Renderer {
 public:
  static const Class description;

  Asset<Mesh> mesh;
  int lightmapIndex = -1;  // kept for the tools that bake light
  Vec4 lightmapScaleOffset{1, 1, 0, 0};

  Box bounds() const override;
  bool isEmpty() const override { return !mesh || mesh->triangles().empty(); }
  void draw(DrawList& list) override;

 private:
  // The mesh, its version and the pose for which `m_bounds` was computed.
  mutable std::tuple<const Mesh*, std::uint32_t, std::uint32_t> m_boundsOf{};
  mutable Box m_bounds;
};
