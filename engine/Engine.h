// Starts and stops the engine, and steps its frames.
#pragma once

class Engine {
 public:
  static void step(float seconds);  // one frame of that much real time
  static void clear();              // ends everything in the scene, as before a new start
};
