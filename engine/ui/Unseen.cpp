/*
 * Leaves its place out of the canvas order, and counts as hiding what is below only while it is
 * enabled.
 */
#include "engine/ui/Unseen.h"

#include "engine/scene/Class.h"
#include "engine/ui/CanvasOrder.h"

const Class Unseen::description = Class::of<Unseen, Widget>("Unseen");

bool Unseen::hides(const Object& widget) {
  Ref<Unseen> above = widget.getAbove<Unseen>();
  return above && above->isEnabled();
}

void Unseen::takePlace(CanvasOrder& order) {
  order.leaveOut();
}
