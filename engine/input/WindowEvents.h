// What the window, its fingers and the joysticks report, handed on as keys, touches and the application's life.
#pragma once

class WindowEvents {
 public:
  static void open();  // joysticks too
  static void pump();  // nothing happens without a window
};
