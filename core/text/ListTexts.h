// Picks one value out of a text that holds a list, or several: "1,2,3#4,5".
#pragma once

#include <string>

namespace GameHelper {

// The number for a level, which counts from 0. A level beyond the list gets its first or last number. -1 when there is none.
int getIntFromString(const std::string& data, int level, int index, char c);  // `index` does not matter
// The same from the list at `index`.
int getIntFromString(const std::string& data, int level, int index, char typeC, char levelC);

std::string SplitByIndex(const std::string& st, int index, char c);  // the last part for an index beyond it

}  // namespace GameHelper
