// Draws the debug windows over the picture of the game. Without such windows it costs nothing.
#pragma once

class OverlayWindow {
 public:
  static void open();
  static void close();
  static void step();  // runs the overlay hooks
};
