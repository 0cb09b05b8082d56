// Finds out whether the network works, and if not, what does not answer. So far nobody asks.
//
//   Object::create("Ping").add<NetPing>().StartPing({*this, &Settings::onNetwork});
#pragma once

#include "engine/base/Callback.h"
#include "engine/base/Routine.h"
#include "engine/scene/Component.h"

class NetPing : public Component {
 public:
  static const Class description;

  // An empty text when all is well. "70001-1": no name server has answered; "70002-1": nor has the maker's.
  void StartPing(const Callback<std::string>& callback);

  std::string nameServer = "https://dns.alidns.com", makersServer = "https://config.lantern-road.example";

 private:
  Routine ping(Callback<std::string> callback);

  bool IsStart = false;
};
