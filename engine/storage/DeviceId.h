// Names this device: never empty, and the same from the first start on, since stored keys depend on it.
#pragma once

#include <string>

std::string deviceId();
