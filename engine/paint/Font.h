// The game's font in one size: how wide its characters are, and their pictures, which are made when first shown.
#pragma once

#include <memory>
#include <unordered_map>

#include "engine/paint/Pages.h"

class Font {
 public:
  static Font& ofSize(int units);  // what cannot be opened is logged once; its characters have no pictures
  static void forgetPictures();    // they are painted again, side by side, when they are next shown
  static void limitPictures();     // for the frame loop: hours of play show characters in many sizes
  static const char* file();       // on the disk; none where it is not installed
  static bool has(char32_t character);

  int size() const { return m_size; }
  float ascent() const { return m_ascent; }  // above the line that the letters stand on
  float lineHeight() const { return m_lineHeight; }
  float advance(char32_t character);

  struct Glyph {
    Picture picture;  // in white
    Rect place;       // units, from where the character stands on its line
  };
  const Glyph& glyph(char32_t character, float outline = 0);  // grown by that much on all sides

 private:
  explicit Font(int size);
  Glyph draw(char32_t character, float scale, int border);

  int m_size;
  float m_scale = 0;  // pixels per unit of the pictures
  float m_ascent = 0, m_lineHeight = 0;
  std::unordered_map<char32_t, float> m_advances;
  std::unordered_map<std::uint64_t, Glyph> m_glyphs;
};
