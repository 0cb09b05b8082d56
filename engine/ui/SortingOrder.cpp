/*
 * Stores a number that takePlace hands to the canvas order; setOrder stores it first and then
 * reports the tree as changed.
 */
#include "engine/ui/SortingOrder.h"

#include "engine/scene/Class.h"
#include "engine/ui/CanvasOrder.h"

const Class SortingOrder::description =
    Class::of<SortingOrder, Widget>("SortingOrder")
        .field("order", &SortingOrder::order, &SortingOrder::setOrder);

void SortingOrder::setOrder(int order) {
  m_order = order;
  object().treeChanged();
}

void SortingOrder::takePlace(CanvasOrder& canvas) {
  canvas.sortAs(m_order);
}
