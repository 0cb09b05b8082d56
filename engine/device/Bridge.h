// Calls a service of the device by the names of its class and method. If the device has no such service, the call does
// nothing and answers an empty value, so the game also runs on a device without any services.
//
//   Bridge payment("com.tavr.PaymentSdkV2.PaymentTav");
//   payment.call("doCharge", 12, "CHANNEL");
//   bool music = payment.call<bool>("isMusicon");
//   std::string card = payment.call<std::string>("getPcardType", currentActivity);
#pragma once

#include "engine/device/DeviceClass.h"

class Bridge {
 public:
  Bridge() = default;  // has no class: its calls do nothing
  explicit Bridge(std::string className) : m_className(std::move(className)) {}

  explicit operator bool() const { return DeviceClass::named(m_className) != nullptr; }

  template <class Result = void, class... A>
  Result call(const std::string& method, const A&... arguments) const {
    DeviceValue answer = run(method, {DeviceValue(arguments)...});
    if constexpr (!std::is_void_v<Result>) {
      if (Result* fitting = std::get_if<Result>(&answer)) return std::move(*fitting);
      if (answer.index() != 0) reportOtherKind(method);
      return {};
    }
  }

 private:
  DeviceValue run(const std::string& method, const std::vector<DeviceValue>& arguments) const;
  void reportOtherKind(const std::string& method) const;

  std::string m_className;
};
