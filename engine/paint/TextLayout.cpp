/*
 * Turns a text into characters with places, colours and a total size. make() first strips tags and
 * characters the font lacks, then lets Breaker split the rest into lines, and finally aligns each
 * line in the box and walks along it with the advances of the font. Blanks stay until every place
 * is known, since they take up width. bestSize() repeats make() with different fonts to search for
 * a size.
 */
#include "engine/paint/TextLayout.h"

#include "engine/base/Type.h"
#include "engine/base/Utf8.h"
#include "engine/paint/Font.h"

namespace {

using Character = TextLayout::Character;

bool takeHex(std::string_view text, Rgba& colour) {
  std::string hex = "#" + std::string(text);
  return (text.size() == 6 || text.size() == 8) && parseValue(typeOf<Rgba>(), hex, &colour);
}

// Removes a colour tag from the beginning of the text. "[ff0000]" begins a colour, and "[-]" ends the last one.
bool takeTag(std::string_view& text, RecycledList<Rgba>& colours) {
  constexpr std::size_t kLongest = 10;  // "[rrggbbaa]"
  if (!text.starts_with('[')) return false;
  std::size_t end = text.substr(0, kLongest).find(']');
  if (end == std::string_view::npos) return false;
  // What is neither a colour nor "-" leaves the text untouched, so the bracket is shown. A "[-]"
  // without an open colour is still removed.
  std::string_view inside = text.substr(1, end - 1);
  Rgba colour;
  if (takeHex(inside, colour))
    colours.push_back(colour);
  else if (inside != "-")
    return false;
  else if (!colours.empty())
    colours.pop_back();
  text.remove_prefix(end + 1);
  return true;
}

// Names of players may have emoji and control characters. They are left out, since the font would draw boxes for
// them.
RecycledList<Character> charactersOf(std::string_view text, bool isLiteral) {
  constexpr char32_t kWideBlank = U'\u3000';
  RecycledList<Character> characters;
  RecycledList<Rgba> colours;
  while (!text.empty()) {
    if (!isLiteral && takeTag(text, colours)) continue;
    char32_t character = takeCharacter(text);
    if (character == U'\t') character = kWideBlank;
    // A line break passes even if the font has no picture for it, because Breaker needs it.
    if (character != U'\n' && !Font::has(character)) continue;
    characters.push_back(
        {character, Vec2(0), colours.empty() ? std::nullopt : std::optional(colours.back())});
  }
  return characters;
}

// A Chinese line can end after any character. But no line begins with a closing mark or ends with an opening one.
bool isWide(char32_t c) {
  return c >= 0x2E80;
}
bool mayNotStart(char32_t c) {
  return std::u32string_view(U"，。！？；：、）》】」』”’…—～·,.!?;:)]}%").find(c) !=
         std::u32string_view::npos;
}
bool mayNotEnd(char32_t c) {
  return std::u32string_view(U"（《【「『“‘([{￥$").find(c) != std::u32string_view::npos;
}
// Blanks stay at the end of the line before: "a b" can break before b, but not before the blank.
// After a blank or a hyphen the rules for marks do not apply.
bool mayBreak(char32_t before, char32_t after) {
  if (before == U' ' || before == U'-') return after != U' ';
  return (isWide(before) || isWide(after)) && after != U' ' && !mayNotStart(after) && !mayNotEnd(before);
}

// The end is exclusive and leaves out a line break and, except in the last line, trailing blanks.
struct Line {
  std::size_t begin, end;
  float width;
};

// Fills each line as far as it goes, then breaks at the last allowed place. m_width is the width
// from m_begin up to the current character, and m_mayBreak equal to m_begin means that no such
// place was found yet. lines() moves its result out, so an object serves for one call.
class Breaker {
 public:
  Breaker(const RecycledList<Character>& characters, Font& font, float room)
      : m_characters(characters), m_font(font), m_room(room) {}

  RecycledList<Line> lines() {
    for (std::size_t i = 0; i < m_characters.size(); ++i) {
      char32_t character = m_characters[i].character;
      if (character == U'\n') {
        close(i, i + 1);
        continue;
      }
      if (i > m_begin && mayBreak(m_characters[i - 1].character, character)) m_mayBreak = i;
      float advance = m_font.advance(character);
      // A blank may reach beyond the room, and the first character of a line is accepted at any
      // width, so no line is closed empty here. The 0.01 allows for rounding errors of the sum.
      if (m_room > 0 && m_width + advance > m_room + 0.01f && i > m_begin && character != U' ') {
        // Without an allowed place the word itself is split before this character.
        std::size_t at = m_mayBreak > m_begin ? m_mayBreak : i;
        close(at, at);
        // Characters after the break were already passed and now belong to the new line. With room
        // for five equal characters, "abc def" overflows at e; the break lies before d, so the
        // width restarts with d, and e is added below.
        for (std::size_t k = at; k < i; ++k) m_width += m_font.advance(m_characters[k].character);
      }
      m_width += advance;
    }
    close(m_characters.size(), m_characters.size());
    return std::move(m_lines);
  }

 private:
  void close(std::size_t end, std::size_t next) {
    std::size_t visible = end;
    while (visible > m_begin && m_characters[visible - 1].character == U' ' && end != m_characters.size())
      --visible;
    float width = 0;
    for (std::size_t i = m_begin; i < visible; ++i) width += m_font.advance(m_characters[i].character);
    m_lines.push_back({m_begin, visible, width});
    m_begin = m_mayBreak = next;
    m_width = 0;
  }

  const RecycledList<Character>& m_characters;
  Font& m_font;
  float m_room, m_width = 0;
  std::size_t m_begin = 0, m_mayBreak = 0;
  RecycledList<Line> m_lines;
};

}  // namespace

TextLayout TextLayout::make(std::string_view text, Font& font, Vec2 box, const Options& options) {
  TextLayout layout;
  layout.characters = charactersOf(text, options.isLiteral);
  if (layout.characters.empty()) return layout;
  // There is at least one line, because lines() closes one at the end of the text; so lines.size()
  // - 1 below cannot wrap around.
  RecycledList<Line> lines = Breaker(layout.characters, font, options.wraps ? box.x : 0).lines();

  float step = font.lineHeight() * options.lineSpacing;
  // The spacing counts only between lines: three lines of height 20 with spacing 1.5 need 20 + 2 *
  // 30 = 80.
  layout.size.y = font.lineHeight() + step * (lines.size() - 1);
  for (const Line& line : lines) layout.size.x = std::max(layout.size.x, line.width);

  Vec2 align = pointsOf(options.align).min - 0.5f;  // -0.5 is left or bottom, 0.5 is right or top
  // In a box of height 100, a text of height 40 aligned to the top gets 0.5 * 60 + 20 = 50, the
  // upper edge of the box. Each line finds its left end in the same way.
  layout.top = align.y * (box.y - layout.size.y) + layout.size.y / 2;
  float baseline = std::round(layout.top - font.ascent());
  for (const Line& line : lines) {
    float x = std::round(align.x * (box.x - line.width) - line.width / 2);
    for (std::size_t i = line.begin; i < line.end; ++i) {
      layout.characters[i].position = {x, baseline};
      x += font.advance(layout.characters[i].character);
    }
    baseline -= step;
  }
  // Must come last: afterwards the indices in the lines no longer match the characters.
  std::erase_if(layout.characters, [](const Character& one) {
    return one.character <= U' ' || one.character == U'\u3000';
  });
  return layout;
}

// Halves the range, which relies on smaller sizes fitting whenever a larger one does. The size
// smallest itself is never tried.
int TextLayout::bestSize(std::string_view text, Vec2 box, const Options& options, int smallest, int largest) {
  while (smallest < largest) {
    // Rounds up so that the range always shrinks: for 10 and 11 it tries 11, while trying 10 would
    // repeat forever if it fits.
    int size = (smallest + largest + 1) / 2;
    Vec2 needed = make(text, Font::ofSize(size), box, options).size;
    if (needed.x <= box.x && needed.y <= box.y)
      smallest = size;
    else
      largest = size - 1;
  }
  return smallest;
}
