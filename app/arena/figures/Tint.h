// Colours the whole of a figure at once. Clips move its fields: a hit flashes white, a warning red, and who
// leaves fades.
#pragma once

#include "engine/base/Living.h"
#include "engine/math/Math.h"
#include "engine/render/Renderer.h"

class Tint : public Component {
 public:
  static const Class description;

  void onCreated() override;

 private:
  void paint();

  Rgba m_flash{1, 1, 1, 0};  // its alpha is how much of it covers the figure's own colours
  float m_alpha = 1;
  Rgba m_paintedFlash = m_flash;
  float m_paintedAlpha = m_alpha;
  Living<Renderer> m_parts;
};
