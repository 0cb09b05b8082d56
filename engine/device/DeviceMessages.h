// Messages from the device to the game. Each names a scene object and an operation, and has one text. The device can
// only call operations that a class lists for it:
//
//   .deviceOperation("handleResult", &JavaInterface::handleResult)
#pragma once

#include <string>

class DeviceMessages {
 public:
  // Can be called from any thread. The main thread delivers the message in a later frame, at the earliest after so
  // many seconds.
  static void send(std::string object, std::string operation, std::string text, float seconds = 0);

  static void deliver();  // once a frame
  static void forget();   // drops all messages that wait
};
