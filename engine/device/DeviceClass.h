// One class of services on the device's side of the bridge. The device has its own; a test or a stand-in
// installs others under the same names.
#pragma once

#include <memory>
#include <optional>
#include <string>
#include <variant>
#include <vector>

struct CurrentActivity {};  // what many of the device's methods want as their first argument
constexpr CurrentActivity currentActivity;

using DeviceValue = std::variant<std::monostate, bool, int, float, std::string, CurrentActivity>;

class DeviceClass {
 public:
  virtual ~DeviceClass() = default;

  // None when there is no such method; an empty value from one without a result.
  virtual std::optional<DeviceValue> call(
      const std::string& method, const std::vector<DeviceValue>& arguments) = 0;

  static void install(const std::string& fullName, std::shared_ptr<DeviceClass> services);
  static void removeAll();
  static std::shared_ptr<DeviceClass> named(const std::string& fullName);  // none when the device lacks it
};
