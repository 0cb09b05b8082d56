// The way to the graphics card, by a window or by one that nobody sees.
#pragma once

#include <string>

class GlContext {
 public:
  static void open(bool isHidden, const char* title);  // throws when there is no OpenGL ES 3
  static void close();
  static void renew();          // the system has put another one in its place, with nothing on the card
  static int generation();      // 0 without one; whatever was made in another generation is gone
  static std::string device();  // as it names itself
  static bool isSoftware();     // the processor draws: every sample costs
  static void followWindow();   // the screen has the size of the window
  static void show(unsigned picture, int width, int height);  // a framebuffer's, in the window
};
