// Quick presses in one place, by a finger or by the confirm key, belong together: whoever goes on with them means what was there when
// he began, and has not seen what came meanwhile.
#pragma once

#include "engine/math/Math.h"

namespace PressSeries {

constexpr Vec2 kKey{-1000, -1000};  // the place of the confirm key; no finger gets there

// Called in every frame in which somebody presses there, in canvas units. Answers when the first press of the series began; real
// seconds.
double follow(Vec2 place);

double began();  // the same of the last press; the present time if he has paused since

}  // namespace PressSeries
