// Checks what must hold for any bytes that are read as level data: either the reader reports an error, or it makes a road
// that is the same after it was written and read again.
#pragma once

#include <string_view>

void tryLevelData(std::string_view bytes);  // throws when a check fails
