// The time for waits and all that grows back. The device's clock jumps when summer time begins or ends and when the player travels;
// this one keeps the zone in which he began.
//
//   Date end = steadyNow().plusSeconds(300);
#pragma once

#include "engine/base/Dates.h"

Date steadyNow();
