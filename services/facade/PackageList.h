// The maker's answer at the start of the game: server parameters, tables and chances. Some parameters act at once.
#pragma once

#include <string>
#include <utility>

namespace PackageList {

using Parameter = std::pair<std::string, std::string>;  // its key and value

// False when the text is no such answer. Then nothing changes. `tried` wins over the server's parameter of its name.
bool apply(const std::string& text, const Parameter& tried = {});

}  // namespace PackageList
