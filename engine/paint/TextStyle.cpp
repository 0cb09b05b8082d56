/*
 * Adds a laid-out text to a mesh as textured rectangles in up to three passes: the shadow, the
 * outline, then the characters themselves. All passes share the same rounding to whole pixels and
 * the same way of broadening strokes, so they stay in line with each other.
 */
#include "engine/paint/TextStyle.h"

#include "engine/paint/Font.h"
#include "engine/render/Screen.h"

namespace {

constexpr Rgba kShadow{0, 0.01f, 0.06f, 0.55f};

// Characters are sharp only if they lie on whole pixels.
Vec2 wholePixels(Vec2 units) {
  return glm::round(units / Screen::unitsPerPixel()) * Screen::unitsPerPixel();
}

// `colourAt` answers the colour for a height in the text.
template <class ColourAt>
void paintGlyph(const Font::Glyph& glyph, Vec2 position, float weight, ColourAt&& colourAt, FlatMesh& mesh) {
  if (!glyph.picture.texture) return;
  mesh.use(glyph.picture.texture);
  // One copy is added for each pixel of extra breadth. At 0.5 units per pixel, a weight of 1 gives
  // copies at 0, 0.5 and 1, and a weight of 0 gives a single one.
  for (float broader = 0; broader <= weight; broader += Screen::unitsPerPixel()) {
    Rect place = glyph.place;
    place.x += position.x + broader;
    place.y += position.y;
    mesh.addRect(place, glyph.picture.area, colourAt(place.top()), colourAt(place.y));
  }
}

}  // namespace

void TextStyle::paint(const TextLayout& layout, Font& font, Vec2 middle, FlatMesh& mesh) const {
  auto placeOf = [&](const TextLayout::Character& one) { return middle + wholePixels(one.position); };
  auto paintBehind = [&](Vec2 offset, const Rgba& behind) {
    // The alpha of the text's colour counts here too, so the shadow and the outline fade with the
    // text.
    Rgba8 shade = (behind * tint).withAlpha(behind.a * tint.a * colour.a).to8();
    for (const TextLayout::Character& one : layout.characters)
      paintGlyph(
          font.glyph(one.character, outline), placeOf(one) + wholePixels(offset), weight,
          [&](float) { return shade; }, mesh);
  };
  if (shadow != Vec2(0)) paintBehind(shadow, kShadow);
  if (outline > 0) paintBehind(Vec2(0), outlineColour);

  // The height is at least 1, so a layout without height does not cause a division by 0.
  float highest = middle.y + layout.top, height = std::max(layout.size.y, 1.0f);
  for (const TextLayout::Character& one : layout.characters) {
    Rgba own = (one.colour ? one.colour->withAlpha(one.colour->a * colour.a) : colour) * tint;
    auto colourAt = [&](float y) { return (own * blend(top, bottom, (highest - y) / height)).to8(); };
    paintGlyph(font.glyph(one.character), placeOf(one), weight, colourAt, mesh);
  }
}
