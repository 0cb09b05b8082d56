// A file as it came from a server, before anything of the game is replaced by it.
#pragma once

#include "core/update/UpdateInfo.h"

namespace Download {

// Puts it where it waits for its installation. False, and a log line, when it is not what was asked for, as
// the login page of a network is not, or when the device refuses.
bool store(const UpdateItem& item, const std::string& bytes);

}  // namespace Download
