/*
 * Enters the mask into the order of the canvas; draws nothing itself.
 */
#include "engine/ui/Mask.h"

#include "engine/scene/Class.h"
#include "engine/ui/CanvasOrder.h"

const Class Mask::description = Class::of<Mask, Widget>("Mask");

void Mask::takePlace(CanvasOrder& order) {
  order.add(*this);
}
