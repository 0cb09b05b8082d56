// The platform record of a desktop computer.
#pragma once

#include "engine/device/Platform.h"

// Without a window every service stays away from the computer, so that a script plays the same everywhere.
Platform desktopPlatform(bool hasWindow);
