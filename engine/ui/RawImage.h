// Shows a whole texture or a part of it; one that repeats may be shown several times over.
#pragma once

#include "engine/ui/Graphic.h"

class RawImage final : public Graphic {
 public:
  static const Class description;

  const Asset<Texture>& texture() const { return m_texture; }
  void setTexture(Asset<Texture> texture);  // none: a plain colour
  const Rect& area() const { return m_area; }
  void setArea(const Rect& area);  // shares of the texture, from its lower left; beyond 1 it repeats

  Vec2 naturalSize(float width) override;

 protected:
  void draw(FlatMesh& mesh) override;

 private:
  Asset<Texture> m_texture;
  Rect m_area{0, 0, 1, 1};
};
