// Large textures that painted sprites and characters share, so that a whole panel can be drawn at once.
#pragma once

#include <span>

#include "engine/base/Asset.h"
#include "engine/math/Math.h"

struct Texture;

// Where a small picture is.
struct Picture {
  Asset<Texture> texture;  // none when there is nothing to see
  Rect area{0, 0, 1, 1};   // shares of the texture, from its upper left
};

namespace Pages {

// Rows run from the upper left. What is larger than a page gets a texture of its own.
Picture add(int width, int height, std::span<const Rgba8> pixels);
const Picture& white();  // for plain colours

}  // namespace Pages
