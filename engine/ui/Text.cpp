/*
 * Measures and draws a text inside its rectangle, less a margin on each side. Setters ignore an
 * equal value and otherwise call sizeChanged, as a change of the other fields does. Both
 * naturalSize and draw lay the text out anew from the current fields, so no layout is kept here
 * that could become stale.
 */
#include "engine/ui/Text.h"

#include "engine/base/Console.h"
#include "engine/paint/Font.h"
#include "engine/scene/Class.h"

const Class Text::description =
    Class::of<Text, Graphic>("Text")
        .field("text", &Text::text, &Text::setText)
        .field("fontSize", &Text::fontSize, &Text::setFontSize)
        .field("bestFit", &Text::m_isBestFit, &Text::sizeChanged)
        .field("smallestSize", &Text::m_smallestSize, &Text::sizeChanged)
        .field("align", &Text::m_align, &Text::sizeChanged)
        .field("wrap", &Text::m_wraps, &Text::sizeChanged)
        .field("literal", &Text::m_isLiteral, &Text::sizeChanged)
        .field("lineSpacing", &Text::m_lineSpacing, &Text::sizeChanged)
        .field("topColour", &Text::m_topColour, &Text::sizeChanged)
        .field("bottomColour", &Text::m_bottomColour, &Text::sizeChanged)
        .field("weight", &Text::m_weight, &Text::sizeChanged)
        .field("outline", &Text::m_outline, &Text::sizeChanged)
        .field("outlineColour", &Text::m_outlineColour, &Text::sizeChanged)
        .field("shadow", &Text::m_shadow, &Text::sizeChanged)
        .field("margin", &Text::m_margin, &Text::sizeChanged);

void Text::setText(const std::string& text) {
  if (text == m_text) return;
  m_text = text;
  sizeChanged();
}

void Text::setFontSize(int size) {
  if (size == m_fontSize) return;
  m_fontSize = size;
  sizeChanged();
}

void Text::setLiteral(bool literal) {
  if (literal == m_isLiteral) return;
  m_isLiteral = literal;
  sizeChanged();
}

Vec2 Text::naturalSize(float width) {
  // The margin counts on both sides: a width of 500 with a margin of 10 leaves 480. The least is
  // 1, because 0 stands for a free width.
  float room = width > 0 ? std::max(width - 2 * m_margin.x, 1.0f) : 0;
  // This measures at m_fontSize even with best fit, which only draw applies.
  return TextLayout::make(m_text, Font::ofSize(m_fontSize), {room, 0}, options()).size + 2.0f * m_margin;
}

void Text::draw(FlatMesh& mesh) {
  Rect area = rectangle().bounds();
  Vec2 box = Vec2(area.width, area.height) - 2.0f * m_margin;
  int size = m_fontSize;
  // The size is chosen before the font, since layout, check and painting must all use the same
  // font.
  if (m_isBestFit) size = TextLayout::bestSize(m_text, box, options(), m_smallestSize, m_fontSize);
  Font& font = Font::ofSize(size);
  TextStyle style{
      colour(), m_topColour, m_bottomColour, m_outline, m_outlineColour, m_shadow, tint(), m_weight};
  TextLayout layout = TextLayout::make(m_text, font, box, options());
  checkRoom(layout.size, box, font);
  style.paint(layout, font, area.centre(), mesh);
}

// Tells the developer of a text that is too long. Some of the height of a line is free space, which needs no room.
void Text::checkRoom([[maybe_unused]] Vec2 needed, [[maybe_unused]] Vec2 room,
                     [[maybe_unused]] const Font& font) {
#ifndef NDEBUG
  float free = font.lineHeight() - static_cast<float>(font.size());
  // With a line height of 48 and a font size of 40, 8 units are free, so a box 50 high accepts a
  // text up to 59. The flag stops further reports, as draw comes here each time.
  if (m_isReported || (needed.x <= room.x + 1 && needed.y <= room.y + free + 1)) return;
  m_isReported = true;
  Console::error("{}: \"{}\" needs {:.0f} × {:.0f} and has {:.0f} × {:.0f}", path(), m_text, needed.x,
                 needed.y, room.x, room.y);
#endif
}
