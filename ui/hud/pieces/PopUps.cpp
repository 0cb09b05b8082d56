/*
 * Copies layout objects into a layer, turns screen points into HUD places and restarts objects.
 */
#include "ui/hud/pieces/PopUps.h"

#include "engine/render/Camera.h"
#include "ui/hud/run/GameRunUI.h"

Object& PopUps::show(Object& original, Object& layer) {
  Object& copy = GameHelper::InstantiateObject(original);
  // The parent comes first, because the local rotation and scale set below are relative to it.
  copy.setParent(layer);
  copy.setPosition(original.position());
  copy.setLocalRotation(original.localRotation());
  copy.setLocalScale(original.localScale());
  return copy;
}

Vec3 PopUps::onHud(Vec3 pixel) {
  Vec3 place = GameRunUI::UICamera().fromScreen(pixel);
  return {place.x, place.y, 0};
}

void PopUps::replay(Object& object) {
  object.setActive(false);
  object.setActive(true);
}
