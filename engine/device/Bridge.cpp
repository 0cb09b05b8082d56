/*
 * Keeps the device's services by class name and runs the calls of `Bridge` on them. The class is
 * looked up anew in each call, so a service may be installed after the `Bridge` was made.
 */
#include "engine/device/Bridge.h"

#include <set>

#include "engine/base/Console.h"
#include "engine/base/Guard.h"

namespace {

std::map<std::string, std::shared_ptr<DeviceClass>> installed;
std::set<std::string> reported;  // missing classes and methods: each is logged once

void reportOnce(const std::string& missing) {
  if (reported.insert(missing).second) Console::warning("the device has no {}", missing);
}

}  // namespace

void DeviceClass::install(const std::string& fullName, std::shared_ptr<DeviceClass> services) {
  installed[fullName] = std::move(services);
}

void DeviceClass::removeAll() {
  installed.clear();
  reported.clear();
}

std::shared_ptr<DeviceClass> DeviceClass::named(const std::string& fullName) {
  auto found = installed.find(fullName);
  return found == installed.end() ? nullptr : found->second;
}

DeviceValue Bridge::run(const std::string& method, const std::vector<DeviceValue>& arguments) const {
  if (m_className.empty()) return {};
  // This shared pointer keeps the services alive during the call, even if they are removed
  // meanwhile.
  auto services = DeviceClass::named(m_className);
  if (!services) return reportOnce(m_className), DeviceValue();
  try {
    // No answer means that the method is unknown; one without a result has to answer an empty
    // value instead.
    if (auto answer = services->call(method, arguments)) return *answer;
    reportOnce(m_className + "." + method);
  } catch (...) {
    // An exception ends here, and the game gets an empty value.
    reportError(method.c_str(), m_className);
  }
  return {};
}

void Bridge::reportOtherKind(const std::string& method) const {
  Console::warning("{}.{} answered with another kind of value", m_className, method);
}
