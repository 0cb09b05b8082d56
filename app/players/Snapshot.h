// What the player sees and owns at this moment, as a text with a line for each thing. Two moments look alike to him when their texts
// are equal. The focus of the remote control is left out, and so is how far a button gives way.
#pragma once

#include <string>

namespace Snapshot {

std::string take();

}  // namespace Snapshot
