// Shows a texture or a part of it. A texture that repeats can be shown several times, side by side.
#pragma once

#include "engine/ui/Graphic.h"

class RawImage final : public Graphic {
 public:
  static const Class description;

  const Asset<Texture>& texture() const { return m_texture; }
  void setTexture(Asset<Texture> texture);  // without one, a plain colour is shown
  const Rect& area() const { return m_area; }
  // The part that is shown, as shares of the texture from its lower left corner. Beyond 1 the texture repeats.
  void setArea(const Rect& area);

  Vec2 naturalSize(float width) override;

 protected:
  void draw(FlatMesh& mesh) override;

 private:
  Asset<Texture> m_texture;
  Rect m_area{0, 0, 1, 1};
};
