#include "engine/ui/Unseen.h"

#include "engine/scene/Class.h"
#include "engine/ui/CanvasOrder.h"

const Class Unseen::description = Class::of<Unseen, Widget>("Unseen");

void Unseen::takePlace(CanvasOrder& order) {
  order.leaveOut();
}
