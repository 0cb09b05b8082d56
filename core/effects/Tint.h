// Gives all parts of a figure one colour, or lets the figure fade. Clips change its fields: a figure that is hit flashes
// white, one that will strike flashes red.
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

  static constexpr Rgba kNoFlash{1, 1, 1, 0};

  Rgba m_flash = kNoFlash;  // at alpha 1 it hides the figure's own colours, at 0 it cannot be seen
  float m_alpha = 1;
  Rgba m_paintedFlash = m_flash;
  float m_paintedAlpha = m_alpha;
  Living<Renderer> m_parts;
};
