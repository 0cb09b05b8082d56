// A sprite in the 3D world, a hundredth of a unit for each of its own: <SpriteRenderer sprite="Star"/>
#pragma once

#include "engine/paint/Sprite.h"
#include "engine/ui/FlatRenderer.h"

class SpriteRenderer final : public FlatRenderer {
 public:
  static const Class description;

  const Asset<Sprite>& sprite() const { return m_sprite; }
  void setSprite(Asset<Sprite> sprite);

 protected:
  void paint(FlatMesh& mesh) const override;

 private:
  Asset<Sprite> m_sprite;
};
