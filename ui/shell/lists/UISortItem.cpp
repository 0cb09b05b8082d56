/*
 * Looks for the list on its parent once; without one, showing and hiding sorts nothing.
 */
#include "ui/shell/lists/UISortItem.h"

#include "engine/scene/Class.h"

const Class UISortItem::description = Class::of<UISortItem>("UISortItem");

void UISortItem::onCreated() {
  if (Object* list = object().parent()) sort = list->get<AutoSort>();
}

void UISortItem::sortAll() {
  if (sort) sort->Sort();
}
