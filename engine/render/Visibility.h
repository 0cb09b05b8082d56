// Tells components when a camera sees the renderer on their object: worked out once a frame, whether anything is drawn or not.
#pragma once

class Renderer;

class Visibility {
 public:
  // The frame loop calls it before drawing.
  static void step();
  static void left(Renderer& renderer);  // for a renderer that is switched off while a camera sees it
};
