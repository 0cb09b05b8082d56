// Where the game's files lie on this computer.
#pragma once

#include <filesystem>

namespace Folders {

std::filesystem::path content();  // beside the program or above it; throws when there is none
std::filesystem::path player();   // for what is kept between two starts; made when missing

}  // namespace Folders
