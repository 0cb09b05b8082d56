// A texture on the graphics card, brought up to date when it is bound.
#pragma once

#include "engine/render/Texture.h"
#include "engine/render/gl/GlName.h"

class TextureBuffer {
 public:
  static void bind(const Texture* texture);  // without a texture it binds a white one
  static GLuint nameOf(const Texture& texture);
  bool isAlive() const { return m_name.isAlive(); }

 private:
  static TextureBuffer& of(const Texture& texture);
  void load(const Texture& texture);

  GlTexture m_name;
  bool m_isNew = true;
};
