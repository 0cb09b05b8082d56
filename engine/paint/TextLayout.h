// Where each character of a text stands: broken into lines, aligned, and coloured by its tags.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/paint/Anchor.h"

class Font;

struct TextLayout {
  struct Character {
    char32_t character;
    Vec2 position;               // on its line, from the middle of the box
    std::optional<Rgba> colour;  // of the tag around it: "[ff0000]warning[-]"
  };
  struct Options {
    float lineSpacing = 1;
    Anchor align = Anchor::Center;
    bool wraps = true;
    bool isLiteral = false;  // its tags are text like any other
  };

  std::vector<Character> characters;
  Vec2 size{0};   // that the text takes
  float top = 0;  // its upper end, from the middle of the box

  // A box without a width puts each paragraph on one line.
  static TextLayout make(std::string_view text, Font& font, Vec2 box, const Options& options);
  // The largest size at which the text fits into the box, or the smallest one allowed.
  static int bestSize(std::string_view text, Vec2 box, const Options& options, int smallest, int largest);
};
