// The shadow map: how far the light of the lamp gets at each point. What lies behind that is in the shade.
#pragma once

#include "engine/render/gl/Painter.h"

class Shadows {
 public:
  static constexpr int kSize = 1024;  // pixels of the map, in each direction

  Shadows();
  // Covers what the camera sees up to the distance of `Atmosphere::light`.
  static View lampView(const View& camera, float reach);
  void draw(Painter& painter, const DrawList& list);  // another target has to be chosen afterwards
  void bind() const;

 private:
  GlTexture m_depths;
  GlFramebuffer m_buffer;
};
