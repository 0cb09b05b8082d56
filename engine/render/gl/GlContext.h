// The connection to the graphics card. It belongs to a window, which can be hidden.
#pragma once

#include <string>

class GlContext {
 public:
  static void open(bool isHidden, const char* title);  // throws when there is no OpenGL ES 3
  static void close();
  static void renew();          // after the system has ended the old connection; the card is empty then
  static int generation();      // 0 without a connection; objects of an earlier one are gone
  static std::string device();  // the name of the graphics device
  static bool isSoftware();     // true if the processor does the drawing, which makes every sample expensive
  static void followWindow();   // the screen has the size of the window
  // Copies the picture of a framebuffer into the window.
  static void show(unsigned picture, int width, int height);
};
