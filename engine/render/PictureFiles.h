// PNG and JPEG, to pixels and back. Rows run from the upper left.
#pragma once

#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/math/Math.h"

namespace PictureFiles {

struct Pixels {
  int width = 0, height = 0;
  std::vector<Rgba8> pixels;
};

Pixels decode(std::string_view file);  // throws what is wrong with it
std::string encodePng(int width, int height, std::span<const Rgba8> pixels);

}  // namespace PictureFiles
