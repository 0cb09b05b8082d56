/*
 * Measures and paints characters with one SDL_ttf font that all sizes share. advance() measures at
 * the nominal size, so widths do not depend on the screen, while glyph() paints at the screen's
 * pixel size, cuts off the empty margin and hands the rest to Pages. Both remember their results.
 * The shared font keeps the last size and outline set on it, so code that depends on them has to
 * fetch it through fontFile() with its own values first.
 */
#include "engine/paint/Font.h"

#include <SDL_ttf.h>

#include <filesystem>

#include "engine/base/Console.h"
#include "engine/render/Screen.h"

namespace {

constexpr const char* kFiles[] = {
    "/usr/share/fonts/truetype/wqy/wqy-microhei.ttc", "/usr/share/fonts/wqy-microhei/wqy-microhei.ttc"};

TTF_Font* open() {
  TTF_Init();
  if (const char* file = Font::file())
    if (TTF_Font* font = TTF_OpenFont(file, 32)) return font;
  Console::error("the font WenQuanYi Micro Hei is not installed: {}", TTF_GetError());
  return nullptr;
}

TTF_Font* fontFile() {
  // Opened once; a failure is remembered as null too, so the error is reported a single time.
  static TTF_Font* const font = open();
  return font;
}

// The font file after a change to this size.
TTF_Font* fontFile(int pixels, int outline = 0) {
  static int presentSize = 0, presentOutline = 0;
  TTF_Font* font = fontFile();
  if (!font) return nullptr;
  if (std::exchange(presentSize, pixels) != pixels) TTF_SetFontSize(font, pixels);
  if (std::exchange(presentOutline, outline) != outline) TTF_SetFontOutline(font, outline);
  return font;
}

std::size_t paintedPixels = 0;  // pixels of all pictures that are in memory

std::map<int, std::unique_ptr<Font>>& fonts() {
  static std::map<int, std::unique_ptr<Font>> bySize;
  return bySize;
}

// The part of a drawn character that is not empty. It is white, since the text brings the colour.
struct Ink {
  int x = 0, y = 0, width = 0, height = 0;  // pixels from the upper left corner of the drawing
  std::vector<Rgba8> pixels;
};

Ink inkOf(const SDL_Surface& surface) {
  auto alphaAt = [&](int x, int y) {
    auto row = static_cast<const std::uint8_t*>(surface.pixels) + std::ptrdiff_t(y) * surface.pitch;
    return static_cast<std::uint8_t>(reinterpret_cast<const std::uint32_t*>(row)[x] >> 24);
  };
  // `right` and `bottom` lie one past the last inked pixel: a lone dot at x = 3 gives left 3,
  // right 4 and width 1. A blank drawing leaves `right` at 0, which the test below turns into an
  // empty Ink.
  int left = surface.w, top = surface.h, right = 0, bottom = 0;
  for (int y = 0; y < surface.h; ++y)
    for (int x = 0; x < surface.w; ++x)
      if (alphaAt(x, y)) {
        left = std::min(left, x), right = std::max(right, x + 1);
        top = std::min(top, y), bottom = std::max(bottom, y + 1);
      }
  if (left >= right) return {};
  Ink ink{left, top, right - left, bottom - top, {}};
  for (int y = top; y < bottom; ++y)
    for (int x = left; x < right; ++x) ink.pixels.push_back({255, 255, 255, alphaAt(x, y)});
  return ink;
}

}  // namespace

const char* Font::file() {
  for (const char* file : kFiles)
    if (std::filesystem::exists(file)) return file;
  return nullptr;
}

bool Font::has(char32_t character) {
  static std::unordered_map<char32_t, bool> known;
  auto [answer, isNew] = known.try_emplace(character, false);
  if (isNew) answer->second = fontFile() && TTF_GlyphIsProvided32(fontFile(), character);
  return answer->second;
}

Font& Font::ofSize(int units) {
  std::unique_ptr<Font>& font = fonts()[std::clamp(units, 1, 300)];
  if (!font) font.reset(new Font(std::clamp(units, 1, 300)));
  return *font;
}

void Font::forgetPictures() {
  // Ends every reference that glyph() has returned; the Font objects and their advances stay.
  for (auto& [size, font] : fonts()) font->m_glyphs.clear();
  paintedPixels = 0;
}

void Font::limitPictures() {
  constexpr std::size_t kMost = 12'000'000;  // pixels, as many as three pages have
  if (paintedPixels > kMost) forgetPictures();
}

Font::Font(int size) : m_size(size) {
  if (TTF_Font* file = fontFile(size)) {
    m_ascent = static_cast<float>(TTF_FontAscent(file));
    m_lineHeight = static_cast<float>(TTF_FontLineSkip(file));
  }
}

float Font::advance(char32_t character) {
  auto [known, isNew] = m_advances.try_emplace(character, 0.0f);
  if (!isNew) return known->second;
  int advance = 0;
  if (TTF_Font* file = fontFile(m_size))
    TTF_GlyphMetrics32(file, character, nullptr, nullptr, nullptr, nullptr, &advance);
  return known->second = static_cast<float>(advance);
}

// The picture has the pixels of the screen, so that it is sharp on every screen.
const Font::Glyph& Font::glyph(char32_t character, float outline) {
  float scale = 1 / Screen::unitsPerPixel();
  if (std::exchange(m_scale, scale) != scale) m_glyphs.clear();
  int border = static_cast<int>(std::lround(outline * scale));
  // The border in the upper 32 bits keeps outlined pictures apart from plain ones. At 2 pixels per
  // unit, outlines of 1.5 and 1.6 both round to 3 and share a picture.
  auto [known, isNew] = m_glyphs.try_emplace(std::uint64_t(border) << 32 | character);
  Glyph& glyph = known->second;  // the reference is good even after `draw` has added another glyph
  if (isNew) glyph = draw(character, scale, border);
  return glyph;
}

Font::Glyph Font::draw(char32_t character, float scale, int border) {
  Glyph glyph;
  TTF_Font* file = fontFile(std::max(1, static_cast<int>(std::lround(m_size * scale))), border);
  SDL_Surface* surface = file ? TTF_RenderGlyph32_Blended(file, character, {255, 255, 255, 255}) : nullptr;
  // glyph() keeps an empty result as well, so a character that fails or is blank is not drawn
  // again each time.
  if (!surface) return glyph;
  Ink ink = inkOf(*surface);
  SDL_FreeSurface(surface);
  if (ink.pixels.empty()) return glyph;
  glyph.picture = Pages::add(ink.width, ink.height, ink.pixels);
  paintedPixels += ink.pixels.size();

  Vec2 size = Vec2(ink.width, ink.height) / scale, corner;
  // Fetching the plain glyph can change the outline of the shared font, so it has to come after
  // the rendering.
  if (border > 0) {
    // The outline is equally thick on all sides.
    corner = this->glyph(character).place.centre() - size * 0.5f;
  } else {
    int startsAt = 0;
    TTF_GlyphMetrics32(file, character, &startsAt, nullptr, nullptr, nullptr, nullptr);
    // The base line lies one ascent below the top of the drawing: with ascent 30, ink.y 8 and
    // height 27, the bottom is at -5, below the line. SDL_ttf shifts a character that begins left
    // of its place to the right, and a negative startsAt undoes this.
    corner = Vec2(ink.x + std::min(startsAt, 0), TTF_FontAscent(file) - ink.y - ink.height) / scale;
  }
  glyph.place = {corner.x, corner.y, size.x, size.y};
  return glyph;
}
