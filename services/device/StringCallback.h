// Receives one answer of the device. The game passes the name of its object with the call:
//
//   StringCallback& receiver = StringCallback::createCallback("AccountCancellation", {*this, &Settings::onAnswer});
//   services.call("AccountLogout", receiver.object().name(), StringCallback::METHOD);
#pragma once

#include "core/toolkit/LateCallback.h"

class StringCallback : public Component {
 public:
  static const Class description;
  static constexpr const char* METHOD = "OnResult";

  static StringCallback& createCallback(const std::string& tag, LateCallback<std::string> callback);

  LateCallback<std::string> callback;
  bool autoDestroy = true;  // false: it also takes all later answers

  void OnResult(std::string text);
};
