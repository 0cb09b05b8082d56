// One program on the graphics card per shader, built at its first use.
#pragma once

#include "engine/render/gl/GlName.h"

struct Material;
struct Texture;

namespace Programs {

enum TextureUnit { kPicture, kShadows };
constexpr GLuint kFrame = 0;  // where the values of the present view are bound

// Bodies without a picture, and those that no shadow reaches, have programs that look nothing up: on weak devices that
// saves a third of a frame.
// The same holds for bodies that no fog covers: `air` is its mode, or -1.
void use(const Material& material, const Texture* picture, bool hasShadows, int air);
void useForShadows();

}  // namespace Programs
