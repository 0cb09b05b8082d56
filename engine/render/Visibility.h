// Which renderers the cameras see: worked out once a frame, whether anything is drawn or not.
#pragma once

class Renderer;

class Visibility {
 public:
  // The frame loop calls it before drawing. It tells components when their renderer comes into view or leaves it.
  static void step();
  static void left(Renderer& renderer);  // for a renderer that is switched off while a camera sees it
};
