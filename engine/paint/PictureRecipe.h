// Paints a picture from simple shapes, one part after the other. See content/Textures/README.md.
#pragma once

#include <memory>

struct AssetFile;
struct Texture;

namespace PictureRecipe {

std::shared_ptr<Texture> paint(const AssetFile& file);

}  // namespace PictureRecipe
