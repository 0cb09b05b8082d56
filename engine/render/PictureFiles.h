// Reads PNG and JPEG files, and writes PNG files. Pixels are in rows from the upper left.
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

Pixels decode(std::string_view file);  // throws an error that says what is wrong with the file
std::string encodePng(int width, int height, std::span<const Rgba8> pixels);
std::string join(std::string_view left, std::string_view right);  // two files as one PNG, side by side

}  // namespace PictureFiles
