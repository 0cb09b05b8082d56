/*
 * Draws a sprite as one white rectangle, or nothing if none is set. The pivot lies at the object's
 * origin: 200 × 100 with pivot 0.5 gives a 2 × 1 rectangle from (-1, -0.5).
 */
#include "engine/ui/SpriteRenderer.h"

#include "engine/scene/Class.h"

const Class SpriteRenderer::description =
    Class::of<SpriteRenderer, FlatRenderer>("SpriteRenderer")
        .field("sprite", &SpriteRenderer::sprite, &SpriteRenderer::setSprite);

void SpriteRenderer::setSprite(Asset<Sprite> sprite) {
  m_sprite = std::move(sprite);
  changed();
}

void SpriteRenderer::paint(FlatMesh& mesh) const {
  if (!m_sprite) return;
  constexpr float kScale = 0.01f;
  Vec2 size = m_sprite->size * kScale, corner = -m_sprite->pivot * size;
  const Picture& picture = m_sprite->picture();
  mesh.use(picture.texture);
  mesh.addRect({corner.x, corner.y, size.x, size.y}, picture.area, Rgba8{255, 255, 255, 255});
}
