/*
 * Swaps picture and colour between a material and this component, so the same step paints on
 * enabling and restores on disabling.
 */
#include "leveldata/scenery/Repaint.h"

#include "engine/scene/Class.h"

const Class Repaint::description = Class::of<Repaint>("Repaint").FIELDS(Repaint, material, picture, colour);

void Repaint::onEnabled() {
  // With no picture of its own it borrows the material's, and the swap then changes nothing but
  // the colour.
  if (!picture) picture = material->getTexture();
  exchange();
}

void Repaint::onDisabled() {
  exchange();
}

void Repaint::exchange() {
  Asset<Texture> shown = material->getTexture();
  Rgba shownColour = material->getColour();
  material->setTexture("_MainTex", std::exchange(picture, shown));
  material->setColour("_Color", std::exchange(colour, shownColour));
}
