// Lines in the road viewer that show what cannot be seen: the limits of enemy fields, places of enemies, and the way of what is
// selected.
#pragma once

#include "engine/base/Ref.h"

class Object;

namespace SchemeDrawing {

void draw(const Object& road, const Ref<Object>& selected);  // for one frame

}  // namespace SchemeDrawing
