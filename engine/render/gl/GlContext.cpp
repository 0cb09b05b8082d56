/*
 * Keeps one window and its OpenGL ES context, together with a count of the contexts so far. open
 * begins with close, so it can be called again, and hands its results to require, which closes and
 * throws as soon as a step fails. GlName compares generation with the one it was made in, to learn
 * whether its object still exists. With a hidden window, followWindow and show do nothing.
 */
#include "engine/render/gl/GlContext.h"

#include <GLES3/gl3.h>
#include <SDL.h>
#ifdef __GLIBC__
#include <malloc.h>
#endif

#include "engine/render/Screen.h"

namespace {

SDL_Window* window = nullptr;
SDL_GLContext context = nullptr;
bool isWindowSeen = false, isDrawnByProcessor = false;
int openings = 0;

// The software renderer frees megabytes after each frame and needs them again in the next: giving them back to the system
// in between takes a third of its time.
void keepFreedMemory() {
#ifdef __GLIBC__
  mallopt(M_TRIM_THRESHOLD, 256 << 20);
  // Blocks under 32 MiB come from the heap instead of separate mappings, which would go back to
  // the system when freed.
  mallopt(M_MMAP_THRESHOLD, 32 << 20);
#endif
}

// Where there is no screen, a window would open that nobody sees.
bool hasScreen() {
  // Needs SDL's video to have started; before that the driver's name is null. A driver chosen
  // through the variable is accepted as it is.
  if (SDL_getenv("SDL_VIDEODRIVER") || std::string_view(SDL_GetCurrentVideoDriver()) != "offscreen")
    return true;
  SDL_SetError("there is no screen; --headless plays without one");
  return false;
}

bool isKnownAsSoftware(const std::string& device) {
  constexpr std::string_view kNames[] = {"llvmpipe", "softpipe", "SwiftShader"};
  return std::ranges::any_of(kNames, [&](auto known) { return device.find(known) != std::string::npos; });
}

void require(bool isGood) {
  if (isGood) return;
  // Copied first, because the SDL calls in close may replace the text.
  std::string problem = SDL_GetError();
  GlContext::close();
  throw std::runtime_error("nothing can be drawn: " + problem);
}

}  // namespace

void GlContext::open(bool isHidden, const char* title) {
  close();
  isWindowSeen = !isHidden;
  // SDL picks the driver when the video starts, so the hint has to be set before.
  isHidden ? SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen") : SDL_ResetHint(SDL_HINT_VIDEODRIVER);
  require(SDL_InitSubSystem(SDL_INIT_VIDEO) == 0);
  if (!isHidden) require(hasScreen());
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
  SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 0);  // the frame is drawn elsewhere and arrives finished
  Uint32 flags =
      SDL_WINDOW_OPENGL | (isHidden ? SDL_WINDOW_HIDDEN : SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
  window = SDL_CreateWindow(title, SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED,
                            static_cast<int>(Screen::pixels.x), static_cast<int>(Screen::pixels.y), flags);
  require(window);
  context = SDL_GL_CreateContext(window);
  require(context);
  if (!isHidden) SDL_GL_SetSwapInterval(1);
  isDrawnByProcessor = isKnownAsSoftware(device());
  if (isSoftware()) keepFreedMemory();
  ++openings;
}

void GlContext::close() {
  if (context) SDL_GL_DeleteContext(std::exchange(context, nullptr));
  if (window) SDL_DestroyWindow(std::exchange(window, nullptr));
  if (SDL_WasInit(SDL_INIT_VIDEO)) SDL_QuitSubSystem(SDL_INIT_VIDEO);
}

void GlContext::renew() {
  // Takes over whichever context is current now. The higher count marks the handles of the old one
  // as dead, so they delete nothing in the new one.
  context = SDL_GL_GetCurrentContext();
  ++openings;
}

int GlContext::generation() {
  return context ? openings : 0;
}

std::string GlContext::device() {
  auto name = reinterpret_cast<const char*>(glGetString(GL_RENDERER));
  return name ? name : "";
}

bool GlContext::isSoftware() {
  return isDrawnByProcessor;
}

void GlContext::followWindow() {
  if (!isWindowSeen) return;
  int width = 0, height = 0;
  SDL_GL_GetDrawableSize(window, &width, &height);
  // A size of 0 is passed over, so the last usable size remains.
  if (width > 0 && height > 0) Screen::pixels = {width, height};
}

void GlContext::show(unsigned picture, int width, int height) {
  if (!isWindowSeen) return;
  glBindFramebuffer(GL_READ_FRAMEBUFFER, picture);
  glBindFramebuffer(GL_DRAW_FRAMEBUFFER, 0);
  glBlitFramebuffer(0, 0, width, height, 0, 0, width, height, GL_COLOR_BUFFER_BIT, GL_NEAREST);
  SDL_GL_SwapWindow(window);
}
