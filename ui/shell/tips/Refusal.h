// Tells the player why his press does nothing. Whoever goes on pressing is told again only when the tip has gone: they wait for
// each other, and would come for many seconds after the last press.
#pragma once

#include <string>

namespace GameHelper {

void refuse(const std::string& why);

}  // namespace GameHelper
