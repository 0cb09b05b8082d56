/*
 * Draws a mesh at the pose of its object, and keeps its bounds in the world between calls.
 */
#include "engine/render/MeshRenderer.h"

#include "engine/render/DrawList.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"

const Class MeshRenderer::description =
    Class::of<MeshRenderer, Renderer>("MeshRenderer")
        .FIELDS(MeshRenderer, mesh, lightmapIndex, lightmapScaleOffset);

Box MeshRenderer::bounds() const {
  if (!mesh) return {object().position(), object().position()};
  auto state = std::tuple(mesh.get(), mesh->version(), object().poseVersion());
  // Another mesh, a change to it or a move of the object makes the states differ.
  if (std::exchange(m_boundsOf, state) != state) m_bounds = mesh->bounds().transformed(object().matrix());
  return m_bounds;
}

void MeshRenderer::draw(DrawList& list) {
  // Needs a mesh, which isEmpty() tells.
  list.add(*this, *mesh, object().matrix());
}
