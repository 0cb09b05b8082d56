// Large textures that hold many sprites and characters. So most of a panel can be drawn with one texture.
#pragma once

#include <span>

#include "engine/base/Asset.h"
#include "engine/math/Math.h"

struct Texture;

// The place of a small picture on its texture.
struct Picture {
  Asset<Texture> texture;  // none if the picture is empty
  Rect area{0, 0, 1, 1};   // shares of the texture, from its upper left corner
};

namespace Pages {

// The pixels are in rows from the upper left corner. A picture that is larger than a page gets a texture of its
// own.
Picture add(int width, int height, std::span<const Rgba8> pixels);
const Picture& white();  // a white point, for plain colours

}  // namespace Pages
