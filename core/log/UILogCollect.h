// Writes errors to a file that testers can send in. It does so on the test channel only.
#pragma once

#include <functional>

#include "engine/base/Console.h"
#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"

class UILogCollect : public Component {
 public:
  static const Class description;
  static inline Singleton<UILogCollect> Instance;

  // The function gets each error after which no game can go on.
  void SetSender(std::function<void(const std::string&)> sender) { Send = std::move(sender); }

  void ParseLog(const Console::Message& message);
  void WriteToFile(const std::string& message);

  void onCreated() override;
  void onDestroyed() override;

 private:
  std::string channel;
  bool needCollect = false;
  std::function<void(const std::string&)> Send;
  int m_subscription = 0;
};
