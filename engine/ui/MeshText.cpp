/*
 * Lays out a text at a fixed font size, paints it with its outline into a temporary mesh, and
 * scales that to the wanted height of a line. The height therefore changes only the scale, not the
 * glyphs that are used.
 */
#include "engine/ui/MeshText.h"

#include "engine/paint/Font.h"
#include "engine/scene/Class.h"

const Class MeshText::description =
    Class::of<MeshText, FlatRenderer>("MeshText")
        .field("text", &MeshText::text, &MeshText::setText)
        .field("literal", &MeshText::m_isLiteral, &MeshText::changed)
        .field("height", &MeshText::m_height, &MeshText::changed)
        .field("align", &MeshText::m_align, &MeshText::changed)
        .field("outline", &MeshText::m_outline, &MeshText::changed)
        .field("outlineColour", &MeshText::m_outlineColour, &MeshText::changed);

namespace {

constexpr int kFontSize = 48;  // large enough to be sharp when the camera is near

}  // namespace

void MeshText::setText(const std::string& text) {
  if (text == m_text) return;
  m_text = text;
  changed();
}

void MeshText::paint(FlatMesh& mesh) const {
  Font& font = Font::ofSize(kFontSize);
  // The outline is given in the units of the font here: 0.06 becomes 2.88, and is scaled down with
  // the letters.
  TextStyle style{.outline = m_outline * kFontSize, .outlineColour = m_outlineColour};
  FlatMesh large;
  TextLayout layout = TextLayout::make(m_text, font, Vec2(0), {.align = m_align, .isLiteral = m_isLiteral});
  style.paint(layout, font, Vec2(0), large);
  // With a font line of 60 units, a height of 0.4 divides all coordinates by 150.
  mesh.setTransformed(large, poseMatrix(Vec3(0), Quat::none(), Vec3(m_height / font.lineHeight())));
}
