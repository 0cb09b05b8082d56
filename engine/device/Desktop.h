// What the game knows of a desktop computer.
#pragma once

#include "engine/device/Platform.h"

// Without a window the answers do not depend on this computer, so that a test gives the same result everywhere.
Platform desktopPlatform(bool hasWindow);
