// A box on the road that notices the hero: `onContactEnter` of its object hears of him.
#pragma once

#include "leveldata/records/PlacedData.h"

class Object;

namespace TriggerBox {

void place(Object& object, const PlacedData& record, Vec3 centre, Vec3 size);

}  // namespace TriggerBox
