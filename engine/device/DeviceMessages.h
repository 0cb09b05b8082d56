// What the device tells the game: a message to a scene object by name, with one text. It reaches the
// operations that a class lists for it and no others:
//
//   .deviceOperation("handleResult", &JavaInterface::handleResult)
#pragma once

#include <string>

class DeviceMessages {
 public:
  // From any thread. Delivered on the main thread with a later frame, never inside this call.
  static void send(std::string object, std::string operation, std::string text);

  static void deliver();  // for the frame loop
  static void forget();
};
