// One program on the graphics card per shader, built at its first use.
#pragma once

#include "engine/render/gl/GlName.h"

struct Material;
struct Texture;

namespace Programs {

enum TextureUnit { kPicture, kShadows };
constexpr GLuint kFrame = 0;  // where the values of the present view are bound

void use(const Material& material, const Texture* picture);
void useForShadows();

}  // namespace Programs
