// A class of the device, with methods that the game can call through a `Bridge`. On a computer, stand-ins with the same
// names take its place.
#pragma once

#include <memory>
#include <optional>
#include <string>
#include <variant>
#include <vector>

struct CurrentActivity {};  // the first argument of many of the device's methods
constexpr CurrentActivity currentActivity;

using DeviceValue = std::variant<std::monostate, bool, int, float, std::string, CurrentActivity>;

class DeviceClass {
 public:
  virtual ~DeviceClass() = default;

  // Answers none when there is no such method, and an empty value when the method has no result.
  virtual std::optional<DeviceValue> call(
      const std::string& method, const std::vector<DeviceValue>& arguments) = 0;

  static void install(const std::string& fullName, std::shared_ptr<DeviceClass> services);
  static void removeAll();
  static std::shared_ptr<DeviceClass> named(const std::string& fullName);  // none for an unknown class
};
