// Draws lists of bodies, and flat triangles, on the target that was chosen last.
#pragma once

#include <span>

#include "engine/render/Atmosphere.h"
#include "engine/render/DrawList.h"
#include "engine/render/gl/GlName.h"

class Painter {
 public:
  // The light, the fog and the shadows for all that is drawn next.
  struct Setting {
    const Light& light = Atmosphere::light;
    bool hasFog = false;
    Mat4 lampView{1};  // of the shadow map
  };
  void look(const View& view, const Setting& setting);

  void draw(const DrawList& list);
  void drawShadows(const DrawList& list);
  // One body outside of the picture, see `Preparation`.
  void drawUnseen(const DrawList::Batch& look, int air);

  struct Corner {
    Vec3 position{0};
    Vec2 uv{0};  // from the lower left
    Rgba8 colour;
  };
  void drawFlat(const Material& material, const Texture* texture, std::span<const Corner> corners,
                std::span<const std::uint16_t> triangles);

 private:
  void load(std::span<const DrawList::Body> bodies);
  void drawSurfaces(std::span<const DrawList::Batch> batches);
  void drawDepthOfFading(std::span<const DrawList::Batch> batches);
  void drawBatch(const DrawList::Batch& batch);
  void beginEarly(const DrawList::Batch& last);

  int m_air = -1;               // the mode of the fog, or -1
  std::size_t m_collected = 0;  // triangles that the software renderer has not begun to draw
  GlBuffer m_frame, m_bodies, m_corners, m_triangles;
  GlVertexArray m_solid, m_flat;
};
