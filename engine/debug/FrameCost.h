// What the frames of a while cost. Play scripts measure it:
//
//   measure frames
//   wait 10
//   expect frame time <= 0.3     # milliseconds of processor time for the rules of the median frame
//   expect quiet frames >= 400   # so many in a row took no memory, neither for the rules nor for drawing
//
// That counts memory, which makes frames that take some far slower. So halts are measured without it:
//
//   time frames
//   press confirm
//   expect longest frame <= 15   # milliseconds of processor time for rules and drawing, if the game draws
#pragma once

class FrameCost {
 public:
  static void measure(bool watchesMemory);  // from the next frame on, in place of what was measured before

  static void beginFrame();
  static void beginDrawing();
  static void endFrame();
};
