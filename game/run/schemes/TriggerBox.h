// A box on the road that notices the hero: `onContactEnter` of its object hears of him.
#pragma once

#include "leveldata/records/PlacedData.h"

class Object;

namespace TriggerBox {

void place(Object& object, const PlacedData& record, Vec3 centre, Vec3 size);
void read(const Object& object, Vec3& centre, Vec3& size);  // leaves both as they are where it has no box

}  // namespace TriggerBox
