/*
 * Draws a word once as a distance field and answers from it how far a point lies from the letters.
 * The constructor finds the solid part of the field and derives middle and scale from it;
 * distance() uses these to turn a point into a place in the field.
 */
#include "engine/paint/Lettering.h"

#include <SDL_ttf.h>

#include <memory>

#include "engine/paint/Font.h"

namespace {

constexpr int kFontSize = 96;
constexpr float kPerPixel = 32;  // the nearness is smaller by this with each pixel away from the outline
constexpr float kInside = 1;     // pixels; the library does not measure distances inside of the outline
constexpr float kFar = 1e6f;     // where the library measures no distance any more

struct Dots {
  std::vector<std::uint8_t> nearness;
  int columns = 0, rows = 0;
};

Dots draw(const std::string& text) {
  // Separate from the font in Font.cpp, since size and distance mode stay set on an opened font.
  static TTF_Font* const font = [] {
    TTF_Init();
    TTF_Font* opened = Font::file() ? TTF_OpenFont(Font::file(), kFontSize) : nullptr;
    if (opened) TTF_SetFontSDF(opened, SDL_TRUE);
    return opened;
  }();
  SDL_Surface* drawn = font ? TTF_RenderUTF8_Blended(font, text.c_str(), {255, 255, 255, 255}) : nullptr;
  if (!drawn) return {};
  std::unique_ptr<SDL_Surface, void (*)(SDL_Surface*)> surface(drawn, SDL_FreeSurface);
  Dots field{{}, surface->w, surface->h};
  for (int y = 0; y < surface->h; ++y) {
    auto row = static_cast<const std::uint8_t*>(surface->pixels) + std::ptrdiff_t(y) * surface->pitch;
    for (int x = 0; x < surface->w; ++x) field.nearness.push_back(row[x * 4 + 3]);
  }
  return field;
}

struct Extent {
  Vec2 from{0}, to{0};
};

Extent inkOf(const Dots& field) {
  Extent ink{Vec2(field.columns, field.rows), Vec2(0)};
  for (int y = 0; y < field.rows; ++y)
    for (int x = 0; x < field.columns; ++x)
      if (field.nearness[std::size_t(y) * field.columns + x] == 255)
        ink = {glm::min(ink.from, Vec2(x, y)), glm::max(ink.to, Vec2(x + 1, y + 1))};
  return ink;
}

}  // namespace

Lettering::Lettering(const std::string& text, float height) {
  static const Extent capital = inkOf(draw("H"));
  Dots field = draw(text);
  // Without a font both fields are empty, and returning here avoids dividing by an H of zero
  // height.
  if (field.nearness.empty()) return;
  Extent ink = inkOf(field);
  m_nearness = std::move(field.nearness);
  m_columns = field.columns, m_rows = field.rows;
  // The vertical middle comes from the H, so words with and without descenders line up. If the H
  // is 70 pixels high and `height` is 35, the scale is 0.5.
  m_middle = {(ink.from.x + ink.to.x) / 2, (capital.from.y + capital.to.y) / 2};
  m_scale = height / (capital.to.y - capital.from.y);
  m_size = {(ink.to.x - ink.from.x) * m_scale, height};
}

float Lettering::distance(Vec2 point) const {
  // Rows count downwards and values belong to pixel centres, hence the minus and the 0.5. With the
  // middle at (50, 40) and scale 0.5, the point (10, 5) becomes (69.5, 29.5).
  Vec2 place = m_middle + Vec2(point.x, -point.y) / std::max(m_scale, 1e-6f) - 0.5f;
  Vec2 corner = glm::floor(place), share = place - corner;
  auto near = [&](float x, float y) -> float {
    if (x < 0 || y < 0 || x >= m_columns || y >= m_rows) return 0;
    return m_nearness[std::size_t(y) * m_columns + std::size_t(x)];
  };
  float above = blend(near(corner.x, corner.y), near(corner.x + 1, corner.y), share.x);
  float below = blend(near(corner.x, corner.y + 1), near(corner.x + 1, corner.y + 1), share.x);
  float nearness = blend(above, below, share.y);
  if (nearness <= 0) return kFar;
  // A nearness of 255 gives -1 pixel, 223 gives 0 and 191 gives 1, before the scale is applied.
  return ((255 - nearness) / kPerPixel - kInside) * m_scale;
}
