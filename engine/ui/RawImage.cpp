/*
 * Draws one rectangle with a texture, or with the plain white picture in its place, coloured by
 * the widget's colour and tint.
 */
#include "engine/ui/RawImage.h"

#include "engine/paint/Pages.h"
#include "engine/render/Texture.h"
#include "engine/scene/Class.h"

const Class RawImage::description =
    Class::of<RawImage, Graphic>("RawImage")
        .field("texture", &RawImage::texture, &RawImage::setTexture)
        .field("area", &RawImage::area, &RawImage::setArea);

void RawImage::setTexture(Asset<Texture> texture) {
  m_texture = std::move(texture);
  sizeChanged();
}

void RawImage::setArea(const Rect& area) {
  m_area = area;
  changed();
}

Vec2 RawImage::naturalSize(float) {
  return m_texture ? Vec2(m_texture->width(), m_texture->height()) : Vec2(0);
}

void RawImage::draw(FlatMesh& mesh) {
  const Picture& plain = Pages::white();
  mesh.use(m_texture ? m_texture : plain.texture);
  // The area counts from the bottom, the texture coordinates from the top: the lowest quarter,
  // with y 0 and height 0.25, begins at 0.75.
  Rect shown{m_area.x, 1 - m_area.top(), m_area.width, m_area.height};
  mesh.addRect(rectangle().bounds(), m_texture ? shown : plain.area, (colour() * tint()).to8());
}
