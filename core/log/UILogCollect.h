// On the test channel, keeps errors in a file that testers can send in.
#pragma once

#include <functional>

#include "engine/base/Console.h"
#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"

class UILogCollect : public Component {
 public:
  static const Class description;
  static inline Singleton<UILogCollect> Instance;

  // Also hears of what no game survives.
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
