// The look of a text, in panels and in the 3D world.
#pragma once

#include "engine/paint/FlatMesh.h"
#include "engine/paint/TextLayout.h"

struct TextStyle {
  Rgba colour;
  Rgba top, bottom;  // the colour is multiplied by these, from the upper to the lower end of the text
  float outline = 0;
  Rgba outlineColour;
  Vec2 shadow{0};    // how far the shadow lies from the text; 0 0 for no shadow
  Rgba tint;         // everything is multiplied by this colour, the outline too
  float weight = 0;  // upright strokes are broader by this

  void paint(const TextLayout& layout, Font& font, Vec2 middle, FlatMesh& mesh) const;
};
