// Reads what the window and the joysticks report. Keys and fingers go to `Input`, the rest to `Application`.
#pragma once

class WindowEvents {
 public:
  static void open();
  static void pump();  // does nothing if there is no window
};
