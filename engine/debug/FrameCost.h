// What the frames of a while cost. Play scripts measure it:
//
//   measure frames
//   wait 10
//   expect frame time <= 0.3     # milliseconds of processor time for the rules of the median frame
//   expect quiet frames >= 400   # so many in a row took no memory, neither for the rules nor for drawing
//
// Watching the memory makes frames that take some much dearer. "measure times" leaves it out:
//
//   measure times
//   tap WarWingUI/Figure/Next
//   expect longest frame <= 15
#pragma once

class FrameCost {
 public:
  enum class Watch { TimesAndMemory, Times };
  static void measure(Watch watched);  // from the next frame on, in place of what was measured before

  static void beginFrame();
  static void beginDrawing();
  static void endFrame();
};
