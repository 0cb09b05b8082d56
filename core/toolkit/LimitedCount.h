// For numbers in content that say how many of something are made. A slip such as a million would stop the game.
#pragma once

#include <string_view>

// The count, but at least 0 and no more than `most`. What is cut off is told once.
//
//   int copies = limitedCount(cache.number, 100, "copies", path);
int limitedCount(int count, int most, std::string_view what, std::string_view whose);
