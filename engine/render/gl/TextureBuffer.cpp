#include "engine/render/gl/TextureBuffer.h"

// Where the processor draws, a blend of two sizes would take twice as long as one.
static GLint smallerOnes() {
  return GlContext::isSoftware() ? GL_LINEAR_MIPMAP_NEAREST : GL_LINEAR_MIPMAP_LINEAR;
}

TextureBuffer& TextureBuffer::of(const Texture& texture) {
  if (!texture.m_buffer || !texture.m_buffer->isAlive()) {
    texture.m_buffer = std::make_shared<TextureBuffer>();
    texture.m_firstChanged = 0;
    texture.m_endChanged = texture.m_endFilled;
  }
  glBindTexture(GL_TEXTURE_2D, texture.m_buffer->m_name);
  texture.m_buffer->load(texture);
  return *texture.m_buffer;
}

void TextureBuffer::bind(const Texture* texture) {
  static const std::shared_ptr<Texture> white = Texture::make(1, 1, {{255, 255, 255, 255}});
  of(texture ? *texture : *white);
}

GLuint TextureBuffer::nameOf(const Texture& texture) {
  return of(texture).m_name;
}

// The graphics card counts rows from the bottom, and so do the texture coordinates of meshes.
void TextureBuffer::load(const Texture& texture) {
  int first = texture.m_firstChanged, end = texture.m_endChanged;
  if (first >= end && !m_isNew) return;
  // Seen from far away, the texture would flicker without them.
  bool hasSmallerOnes = texture.isSmooth && texture.repeats;
  if (std::exchange(m_isNew, false)) {
    glTexImage2D(
        GL_TEXTURE_2D, 0, GL_RGBA8, texture.width(), texture.height(), 0, GL_RGBA, GL_UNSIGNED_BYTE, nullptr);
    GLint wrap = texture.repeats ? GL_REPEAT : GL_CLAMP_TO_EDGE,
          smooth = texture.isSmooth ? GL_LINEAR : GL_NEAREST;
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, wrap);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, wrap);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, smooth);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, hasSmallerOnes ? smallerOnes() : smooth);
  }
  texture.m_firstChanged = texture.m_endChanged = 0;
  if (texture.pixels().empty()) return;
  constexpr int kTogether = 64;  // rows; a copy of all would fill much more memory than the cache holds
  std::size_t width = std::size_t(texture.width());
  std::vector<Rgba8> rows;
  rows.reserve(width * kTogether);
  for (int next = end; end > first; end = next) {
    next = std::max(first, end - kTogether);
    rows.clear();
    for (int row = end; row-- > next;)
      rows.insert(rows.end(), &texture.pixels()[row * width], &texture.pixels()[row * width] + width);
    glTexSubImage2D(GL_TEXTURE_2D, 0, 0, texture.height() - end, texture.width(), end - next, GL_RGBA,
                    GL_UNSIGNED_BYTE, rows.data());
  }
  if (hasSmallerOnes) glGenerateMipmap(GL_TEXTURE_2D);
}
