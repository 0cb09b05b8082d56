/*
 * Pairs a texture with the framebuffers needed to draw on it. With several samples a pixel,
 * `begin` directs drawing to a separate smooth buffer, and `finish` joins the samples into the
 * texture; with one sample both use the same framebuffer. `m_drawn` tells which of them is in use,
 * and the copies rely on it.
 */
#include "engine/render/gl/Target.h"

#include "engine/render/Graphics.h"
#include "engine/render/gl/TextureBuffer.h"

namespace {

constexpr int kSmoothSamples = 4;

int samplesOfDevice() {
  if (Graphics::samples > 0) return Graphics::samples;
  return GlContext::isSoftware() ? 1 : kSmoothSamples;
}

}  // namespace

Target& Target::of(const RenderTexture& texture) {
  // The target is kept with its texture, and made anew once its framebuffer is no longer alive.
  if (!texture.m_target || !texture.m_target->isAlive()) texture.m_target = std::make_shared<Target>(texture);
  return *texture.m_target;
}

Target::Target(const RenderTexture& texture) : m_width(texture.width()), m_height(texture.height()) {
  glBindFramebuffer(GL_FRAMEBUFFER, m_finished);
  glFramebufferTexture2D(
      GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, TextureBuffer::nameOf(texture), 0);
  addDepth(m_depth, 0);
  m_drawn = m_finished;
  if (int samples = samplesOfDevice(); samples > 1) makeSmooth(samples);
}

void Target::makeSmooth(int samples) {
  m_smooth.emplace();
  glBindFramebuffer(GL_FRAMEBUFFER, m_smooth->buffer);
  glBindRenderbuffer(GL_RENDERBUFFER, m_smooth->colour);
  glRenderbufferStorageMultisample(GL_RENDERBUFFER, samples, GL_RGBA8, m_width, m_height);
  glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_RENDERBUFFER, m_smooth->colour);
  addDepth(m_smooth->depth, samples);
}

void Target::addDepth(GLuint depth, int samples) const {
  glBindRenderbuffer(GL_RENDERBUFFER, depth);
  // With 0 samples this is plain storage, as the finished picture needs. A smooth buffer needs the
  // same number for colour and depth, or the framebuffer is incomplete.
  glRenderbufferStorageMultisample(GL_RENDERBUFFER, samples, GL_DEPTH_COMPONENT24, m_width, m_height);
  glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_RENDERBUFFER, depth);
}

void Target::begin() {
  m_drawn = m_smooth ? m_smooth->buffer : m_finished;
  glBindFramebuffer(GL_FRAMEBUFFER, m_drawn);
  glViewport(0, 0, m_width, m_height);
}

void Target::finish() {
  // The exchange makes a second call harmless: `m_drawn` is then already the finished buffer, and
  // nothing is copied over what was drawn since.
  if (std::exchange(m_drawn, m_finished) != m_finished) copy(m_smooth->buffer, m_finished);
  glBindFramebuffer(GL_FRAMEBUFFER, m_finished);
}

void Target::copyTo(const RenderTexture& other) const {
  copy(m_drawn, of(other).m_finished);
  glBindFramebuffer(GL_FRAMEBUFFER, m_drawn);
}

void Target::copy(GLuint from, GLuint to) const {
  glBindFramebuffer(GL_READ_FRAMEBUFFER, from);
  glBindFramebuffer(GL_DRAW_FRAMEBUFFER, to);
  glBlitFramebuffer(0, 0, m_width, m_height, 0, 0, m_width, m_height, GL_COLOR_BUFFER_BIT, GL_NEAREST);
}

void Target::show() const {
  GlContext::show(m_finished, m_width, m_height);
}

std::shared_ptr<Texture> Target::read() const {
  glBindFramebuffer(GL_READ_FRAMEBUFFER, m_finished);
  constexpr int kTogether = 64;  // rows; a copy of all would fill much more memory than the cache holds
  std::size_t width = std::size_t(m_width);
  std::vector<Rgba8> pixels, rows(width * kTogether);
  pixels.reserve(width * std::size_t(m_height));
  // The graphics card counts rows from the bottom.
  for (int end = m_height; end > 0; end -= kTogether) {
    // Goes from the top down in strips. A height of 100 gives rows 36 to 99, then 0 to 35, and
    // each strip is added with its highest row first, so the result begins at the top.
    int first = std::max(0, end - kTogether);
    glReadPixels(0, first, m_width, end - first, GL_RGBA, GL_UNSIGNED_BYTE, rows.data());
    for (Rgba8& pixel : rows) pixel.a = 255;
    for (int row = end - first; row-- > 0;)
      pixels.insert(pixels.end(), &rows[row * width], &rows[row * width] + width);
  }
  return Texture::make(m_width, m_height, std::move(pixels));
}
