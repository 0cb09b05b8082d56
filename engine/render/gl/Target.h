// What is drawn on: with smooth edges and a depth of its own. Its texture receives the finished picture.
#pragma once

#include "engine/render/Texture.h"
#include "engine/render/gl/GlName.h"

class Target {
 public:
  static Target& of(const RenderTexture& texture);
  explicit Target(const RenderTexture& texture);

  void begin() const;   // all drawing goes here from now on
  void finish() const;  // the texture is up to date; drawing can go on
  void show() const;    // in the window
  std::shared_ptr<Texture> read() const;
  bool isAlive() const { return m_drawn.isAlive(); }

 private:
  int m_width, m_height;
  GlFramebuffer m_drawn, m_finished;
  GlRenderbuffer m_colour, m_depth;
};
