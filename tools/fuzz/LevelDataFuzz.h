// What must hold for any bytes that are given as level data: they end in an error or make a road, and that reads back
// as it was written.
#pragma once

#include <string_view>

void tryLevelData(std::string_view bytes);  // throws when it does not hold
