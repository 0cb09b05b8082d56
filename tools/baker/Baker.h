// Makes the files that the game reads in place of its descriptions of sprites and sounds. Older ones go first, so that
// none is left of a description that is gone.
#pragma once

#include <filesystem>

namespace Baker {

void paintSprites(const std::filesystem::path& folder);
void paintTextures(const std::filesystem::path& folder);  // the pictures on bodies
void renderSounds(const std::filesystem::path& folder);

}  // namespace Baker
