// The name of this device. It is never empty and never changes: the names of the player's stored values contain it.
#pragma once

#include <string>

std::string deviceId();
