// Shows a text. Its lines end at the width of the rectangle. "[ff0000]red[-]" gives a part of it another colour.
//
//   <text text="确定" fontSize="28"/>
//   <text size="300 60" text="…" bestFit="true"/>        in the largest size that fits, up to fontSize
//   <text width="300" text="…" align="left"/>            as high as the text needs
#pragma once

#include "engine/paint/TextStyle.h"
#include "engine/ui/Graphic.h"

class Text final : public Graphic {
 public:
  static const Class description;
  Text() { isTouchable = false; }

  const std::string& text() const { return m_text; }
  void setText(const std::string& text);
  int fontSize() const { return m_fontSize; }
  void setFontSize(int size);

  // A literal text shows its colour tags. Texts that players write are literal, or a name like "[ff0000]" would be
  // invisible.
  void setLiteral(bool literal);

  Vec2 naturalSize(float width) override;

 protected:
  void draw(FlatMesh& mesh) override;
  bool isDrawnInPixels() const override { return true; }

 private:
  TextLayout::Options options() const { return {m_lineSpacing, m_align, m_wraps, m_isLiteral}; }
  void checkRoom(Vec2 needed, Vec2 room, const Font& font);

  std::string m_text;
  int m_fontSize = 26, m_smallestSize = 12;
  bool m_isBestFit = false, m_wraps = true, m_isLiteral = false;
  bool m_isReported = false;  // the log already says that it does not fit into its rectangle
  Anchor m_align = Anchor::Center;
  float m_lineSpacing = 1;
  Rgba m_topColour, m_bottomColour;  // of its upper and its lower end, multiplied by the colour of the text
  float m_weight = 0;
  float m_outline = 0;
  Rgba m_outlineColour{0.05f, 0.07f, 0.16f, 0.9f};
  Vec2 m_shadow{0, -2};  // how far the shadow lies from the text; 0 0 for no shadow
  Vec2 m_margin{0};      // free space on each side
};
