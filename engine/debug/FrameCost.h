// What the frames of a while cost. Play scripts measure it:
//
//   measure frames
//   wait 10
//   expect frame time <= 0.3     # milliseconds of processor time for the rules of the median frame
//   expect quiet frames >= 400   # so many in a row took no memory, neither for the rules nor for drawing
#pragma once

class FrameCost {
 public:
  static void measure();  // from the next frame on, in place of what was measured before

  static void beginFrame();
  static void beginDrawing();
  static void endFrame();
};
