// A text in the 3D world: <MeshText text="Lv.5" height="0.4"/>
#pragma once

#include "engine/paint/TextStyle.h"
#include "engine/ui/FlatRenderer.h"

class MeshText final : public FlatRenderer {
 public:
  static const Class description;

  const std::string& text() const { return m_text; }
  void setText(const std::string& text);

 protected:
  void paint(FlatMesh& mesh) const override;

 private:
  std::string m_text;
  bool m_isLiteral = false;         // colour tags are shown like any other text
  float m_height = 1;               // height of a line, in the object's own space
  Anchor m_align = Anchor::Center;  // the point of the text that lies at the object's position
  float m_outline = 0.06f;          // width of the outline, as a share of the height
  Rgba m_outlineColour{0.05f, 0.07f, 0.16f, 0.9f};
};
