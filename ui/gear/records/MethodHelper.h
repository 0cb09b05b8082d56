// The pictures of items.
#pragma once

#include <string>

namespace MethodHelper {

std::string getItemSpriteName(int itemID);  // the name of a sprite; empty for an unknown item

}  // namespace MethodHelper
