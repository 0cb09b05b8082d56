// The maker's answer at the start of the game: server parameters, tables and chances. Some parameters act at once.
#pragma once

#include <string>

namespace PackageList {

// False when the text is no such answer. Then nothing changes.
bool apply(const std::string& text);

}  // namespace PackageList
