/*
 * Copies a cell under the same parent and lets the panel above, if any, list its widgets.
 */
#include "ui/shell/widgets/Cells.h"

#include "ui/shell/remote/IptvPanel.h"

Object& copyCell(Object& first, Object& last) {
  Object& copy = first.copyInactive(first.parent());
  if (auto panel = first.getAbove<IptvPanel>()) panel->addCopy(first, last, copy);
  return copy;
}
