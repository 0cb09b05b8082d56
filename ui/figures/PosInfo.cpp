/*
 * Sets a place from the layout on an object, relative to its parent, with one size for all axes.
 */
#include "ui/figures/PosInfo.h"

#include "engine/scene/Object.h"

const Record PosInfo::description = Record::of<PosInfo>("PosInfo").FIELDS(PosInfo, size, pos, rotate);

void PosInfo::applyTo(Object& object) const {
  object.setLocalPosition(pos);
  object.setLocalEuler(rotate);
  object.setLocalScale(Vec3(size));
}
