// Checks a file that came from a server, before it replaces anything of the game.
#pragma once

#include "core/update/UpdateInfo.h"

namespace Download {

// Stores the file until its installation. False, and a log line, when the file is of another kind, such as the login
// page of a network, or when the device refuses.
bool store(const UpdateItem& item, const std::string& bytes);

}  // namespace Download
