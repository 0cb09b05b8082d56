// Makes, paints and compiles what a run shows for the first time, while the loading panel still covers it.
#pragma once

#include "engine/base/Routine.h"

namespace FirstShow {

Routine prepare(Ref<Component> loader);  // ends with it

}  // namespace FirstShow
