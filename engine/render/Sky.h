// The sky behind all that a camera sees, in the colours of `Atmosphere::sky`. It needs no place:
//
//   <object name="Sky"><Sky picture="Textures/NightSky"/></object>
//
// Of several, the one that was switched on last is seen.
#pragma once

#include "engine/render/Renderer.h"

class Sky : public Renderer {
 public:
  static const Class description;
  Sky() { castsShadows = false; }

  Asset<Texture> picture;  // moon and stars; as high as the screen, and its middle is in the middle

  Box bounds() const override;
  bool isEmpty() const override;
  void draw(DrawList& list) override;
  void onEnabled() override;
  void onDisabled() override;
};
