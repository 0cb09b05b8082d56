#include "ui/figures/PosInfo.h"

#include "engine/scene/Object.h"

const Record PosInfo::description =
    Record::of<PosInfo>("PosInfo")
        .field("size", &PosInfo::size)
        .field("pos", &PosInfo::pos)
        .field("rotate", &PosInfo::rotate);

void PosInfo::applyTo(Object& object) const {
  object.setLocalPosition(pos);
  object.setLocalEuler(rotate);
  object.setLocalScale(Vec3(size));
}
