/*
 * Drops a message while isOpen is false, and otherwise sends it either to the device's log or to
 * the console; only the console is told whether it is an error.
 */
#include "services/ads/LogHelper.h"

#include "engine/base/Console.h"
#include "services/ads/IPlat.h"

void LogHelper::write(const std::string& message, bool isError, bool isOpen) {
  if (!isOpen) return;
  if (*useSDKLog) return PlatManager::CurrentPlat().log(message);
  Console::write(isError ? Console::Kind::Error : Console::Kind::Information, message);
}
