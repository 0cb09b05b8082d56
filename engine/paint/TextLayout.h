// Breaks a text into lines and finds the place and the colour of each character.
#pragma once

#include <optional>
#include <string>

#include "engine/base/Recycled.h"
#include "engine/paint/Anchor.h"

class Font;

struct TextLayout {
  struct Character {
    char32_t character;
    Vec2 position;               // its place on the base line, from the middle of the box
    std::optional<Rgba> colour;  // the colour of the tag around it: "[ff0000]warning[-]"
  };
  struct Options {
    float lineSpacing = 1;
    Anchor align = Anchor::Center;
    bool wraps = true;
    bool isLiteral = false;  // colour tags are shown like any other text
  };

  RecycledList<Character> characters;
  Vec2 size{0};   // the size of the text, not of the box
  float top = 0;  // the upper end of the text, from the middle of the box

  // If the width of the box is 0, lines end only where the text itself begins a new one.
  static TextLayout make(std::string_view text, Font& font, Vec2 box, const Options& options);
  // The largest font size at which the text fits into the box. If there is none, the answer is `smallest`.
  static int bestSize(std::string_view text, Vec2 box, const Options& options, int smallest, int largest);
};
