#include "engine/ui/FlatRenderer.h"

#include "engine/paint/Font.h"
#include "engine/render/DrawList.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"

const Class FlatRenderer::description = Class::of<FlatRenderer, Renderer>("FlatRenderer");

const Mesh& FlatRenderer::mesh() const {
  if (!std::exchange(m_isStale, false)) return m_mesh;
  FlatMesh flat;
  paint(flat);
  // All triangles need the same texture, but some characters may lie on an older page than others. Then all of them
  // are painted again, which puts them on one page. If that page gets full on the way, the second try succeeds.
  for (int i = 0; i < 2 && flat.parts().size() > 1; ++i) {
    Font::forgetPictures();
    flat.clear();
    paint(flat);
  }
  std::vector<Vec3> positions;
  std::vector<Vec2> uvs;
  std::vector<Rgba8> colours;
  std::vector<int> triangles;
  if (!flat.parts().empty()) {
    const FlatMesh::Part& part = flat.parts().front();
    m_texture = part.texture;
    triangles.assign(part.triangles.begin(), part.triangles.end());
    for (const FlatVertex& vertex : part.vertices) {
      positions.push_back(vertex.position);
      uvs.emplace_back(vertex.uv.x, 1 - vertex.uv.y);
      colours.push_back(vertex.colour);
    }
  }
  m_mesh.fill({.positions = positions, .uvs = uvs, .colours = colours, .triangles = triangles});
  return m_mesh;
}

Box FlatRenderer::bounds() const {
  return mesh().bounds().transformed(object().matrix());
}

const Asset<Material>& FlatRenderer::plainMaterial() const {
  static const Asset<Material> bothSides = Material::make("UnlitBothSides");
  return bothSides;
}

void FlatRenderer::draw(DrawList& list) {
  const Mesh& shown = mesh();
  if (sharedMaterial()->getTexture() != m_texture) material().setTexture("_MainTex", m_texture);
  list.add(*this, shown, object().matrix());
}
