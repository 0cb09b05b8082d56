// How the characters of a text are painted, in a panel as in the world.
#pragma once

#include "engine/paint/FlatMesh.h"
#include "engine/paint/TextLayout.h"

struct TextStyle {
  Rgba colour;
  Rgba top, bottom;  // a gradient over the height of the whole text, on top of its colour
  float outline = 0;
  Rgba outlineColour;
  Vec2 shadow{0};    // none at 0 0
  Rgba tint;         // on all of it
  float weight = 0;  // by which upright strokes are broader

  void paint(const TextLayout& layout, Font& font, Vec2 middle, FlatMesh& mesh) const;
};
