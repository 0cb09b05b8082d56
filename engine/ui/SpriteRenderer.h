// A sprite in the 3D world, where 100 of its units are 1 unit: <SpriteRenderer sprite="Star"/>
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
