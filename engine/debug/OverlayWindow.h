// Puts the debug windows over the picture. It costs nothing while nobody has any.
#pragma once

class OverlayWindow {
 public:
  static void open();
  static void close();
  static void step();  // runs the overlay hooks
};
