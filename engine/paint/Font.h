// The game's font in one size. It knows the width of each character, and makes its picture when it is first shown.
#pragma once

#include <memory>
#include <unordered_map>

#include "engine/paint/Pages.h"

class Font {
 public:
  static Font& ofSize(int units);
  static void forgetPictures();  // the characters are painted again, side by side, when they are next shown
  static void limitPictures();   // forgets the pictures if they take too much memory; runs in every frame
  static const char* file();     // the path of the font file, or none if the font is not installed
  static bool has(char32_t character);

  int size() const { return m_size; }
  float ascent() const { return m_ascent; }  // height of a line above its base line
  float lineHeight() const { return m_lineHeight; }
  float advance(char32_t character);

  struct Glyph {
    Picture picture;  // white, since the text brings the colour
    Rect place;       // units from the place of the character on the base line
  };
  // With an outline, the character is thicker by this many units on all sides.
  const Glyph& glyph(char32_t character, float outline = 0);

 private:
  explicit Font(int size);
  Glyph draw(char32_t character, float scale, int border);

  int m_size;
  float m_scale = 0;  // pixels per unit, for which the present pictures were made
  float m_ascent = 0, m_lineHeight = 0;
  std::unordered_map<char32_t, float> m_advances;
  std::unordered_map<std::uint64_t, Glyph> m_glyphs;
};
