// Words in the 3D world: <MeshText text="Lv.5" height="0.4"/>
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
  bool m_isLiteral = false;         // tags are text like any other
  float m_height = 1;               // of a line, in the object's own space
  Anchor m_align = Anchor::Center;  // which point of the text stands on the object
  float m_outline = 0.06f;          // as a share of the height
  Rgba m_outlineColour{0.05f, 0.07f, 0.16f, 0.9f};
};
