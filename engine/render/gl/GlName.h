// Handles of objects on the graphics card. The object is deleted with its handle, unless the context is gone already.
// Includes OpenGL, so include it in .cpp files only.
#pragma once

#include <GLES3/gl3.h>

#include <utility>

#include "engine/render/gl/GlContext.h"

template <auto make, auto giveBack>
class GlName {
 public:
  GlName() : m_generation(GlContext::generation()) { make(1, &m_name); }
  GlName(GlName&& other) noexcept
      : m_name(std::exchange(other.m_name, 0)), m_generation(other.m_generation) {}
  GlName& operator=(GlName&& other) noexcept {
    std::swap(m_name, other.m_name);
    std::swap(m_generation, other.m_generation);
    return *this;
  }
  ~GlName() {
    if (m_name && isAlive()) giveBack(1, &m_name);
  }
  operator GLuint() const { return m_name; }
  bool isAlive() const { return m_generation == GlContext::generation(); }

 private:
  GLuint m_name = 0;
  int m_generation;
};

using GlBuffer = GlName<glGenBuffers, glDeleteBuffers>;
using GlVertexArray = GlName<glGenVertexArrays, glDeleteVertexArrays>;
using GlTexture = GlName<glGenTextures, glDeleteTextures>;
using GlFramebuffer = GlName<glGenFramebuffers, glDeleteFramebuffers>;
using GlRenderbuffer = GlName<glGenRenderbuffers, glDeleteRenderbuffers>;
