// Waits for something that may never come, such as a clip that a figure does not have.
//
//   co_await untilOrTooLong([this] { return figure->IsName("WeaponSwing"); });
#pragma once

#include "engine/base/Routine.h"

Wait untilOrTooLong(Function<bool()> isOver, float longest = 4);  // seconds
