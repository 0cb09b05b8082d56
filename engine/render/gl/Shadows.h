// What the lamp sees: whatever lies behind that is in the shade.
#pragma once

#include "engine/render/gl/Painter.h"

class Shadows {
 public:
  Shadows();
  // Covers what the camera sees up to the distance of `Atmosphere::light`.
  static View lampView(const View& camera, float reach);
  void draw(Painter& painter, const DrawList& list);  // leaves the target to be chosen anew
  void bind() const;

 private:
  static constexpr int kSize = 1024;
  GlTexture m_depths;
  GlFramebuffer m_buffer;
};
