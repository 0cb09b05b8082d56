// A picture to draw on, with a depth buffer of its own. Its texture receives the finished picture.
//
// Where the device can afford it, bodies are drawn with several samples a pixel, which smooths their edges. After
// `finish` drawing goes on right on the finished picture, which costs far less.
#pragma once

#include "engine/render/Texture.h"
#include "engine/render/gl/GlName.h"

class Target {
 public:
  static Target& of(const RenderTexture& texture);
  explicit Target(const RenderTexture& texture);

  void begin();   // all drawing goes here from now on
  void finish();  // the texture is up to date
  bool isSmooth() const { return m_smooth.has_value(); }
  void copyTo(const RenderTexture& other) const;  // of the same size; drawing goes on here
  void show() const;                              // in the window
  std::shared_ptr<Texture> read() const;
  bool isAlive() const { return m_finished.isAlive(); }

 private:
  struct Smooth {
    GlFramebuffer buffer;
    GlRenderbuffer colour, depth;
  };
  void makeSmooth(int samples);
  void addDepth(GLuint depth, int samples) const;
  void copy(GLuint from, GLuint to) const;

  int m_width, m_height;
  GlFramebuffer m_finished;
  GlRenderbuffer m_depth;
  std::optional<Smooth> m_smooth;
  GLuint m_drawn;  // the framebuffer that is drawn on now
};
