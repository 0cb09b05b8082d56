// Which renderers the cameras see: worked out once a frame, whether anything is drawn or not.
#pragma once

class Renderer;

class Visibility {
 public:
  // For the frame loop, before drawing: tells the components of what comes into sight or goes out of it.
  static void step();
  static void left(Renderer& renderer);  // switched off while it was seen
};
