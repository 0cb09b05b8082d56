#include "engine/render/gl/Target.h"

#include "engine/render/gl/TextureBuffer.h"

namespace {

constexpr int kSamples = 4;

}  // namespace

Target& Target::of(const RenderTexture& texture) {
  if (!texture.m_target || !texture.m_target->isAlive()) texture.m_target = std::make_shared<Target>(texture);
  return *texture.m_target;
}

Target::Target(const RenderTexture& texture) : m_width(texture.width()), m_height(texture.height()) {
  glBindRenderbuffer(GL_RENDERBUFFER, m_colour);
  glRenderbufferStorageMultisample(GL_RENDERBUFFER, kSamples, GL_RGBA8, m_width, m_height);
  glBindRenderbuffer(GL_RENDERBUFFER, m_depth);
  glRenderbufferStorageMultisample(GL_RENDERBUFFER, kSamples, GL_DEPTH_COMPONENT24, m_width, m_height);
  glBindFramebuffer(GL_FRAMEBUFFER, m_drawn);
  glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_RENDERBUFFER, m_colour);
  glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_RENDERBUFFER, m_depth);
  glBindFramebuffer(GL_FRAMEBUFFER, m_finished);
  glFramebufferTexture2D(
      GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, TextureBuffer::nameOf(texture), 0);
}

void Target::begin() const {
  glBindFramebuffer(GL_FRAMEBUFFER, m_drawn);
  glViewport(0, 0, m_width, m_height);
}

void Target::finish() const {
  glBindFramebuffer(GL_READ_FRAMEBUFFER, m_drawn);
  glBindFramebuffer(GL_DRAW_FRAMEBUFFER, m_finished);
  glBlitFramebuffer(0, 0, m_width, m_height, 0, 0, m_width, m_height, GL_COLOR_BUFFER_BIT, GL_NEAREST);
  glBindFramebuffer(GL_FRAMEBUFFER, m_drawn);
}

void Target::show() const {
  GlContext::show(m_finished, m_width, m_height);
}

std::shared_ptr<Texture> Target::read() const {
  std::size_t width = std::size_t(m_width), height = std::size_t(m_height);
  std::vector<Rgba8> rows(width * height), pixels;
  glBindFramebuffer(GL_READ_FRAMEBUFFER, m_finished);
  glReadPixels(0, 0, m_width, m_height, GL_RGBA, GL_UNSIGNED_BYTE, rows.data());
  for (std::size_t row = height; row-- > 0;)
    pixels.insert(pixels.end(), rows.begin() + row * width, rows.begin() + (row + 1) * width);
  for (Rgba8& pixel : pixels) pixel.a = 255;
  return Texture::make(m_width, m_height, std::move(pixels));
}
