#include "engine/device/Desktop.h"

#include <SDL.h>
#include <ifaddrs.h>
#include <net/if.h>

#include "engine/base/Console.h"

namespace {

bool hasNetwork() {
  ifaddrs* first = nullptr;
  if (getifaddrs(&first) != 0) return false;
  std::unique_ptr<ifaddrs, decltype(&freeifaddrs)> interfaces(first, freeifaddrs);
  for (const ifaddrs* one = first; one; one = one->ifa_next)
    if (one->ifa_addr && one->ifa_flags & IFF_RUNNING && !(one->ifa_flags & IFF_LOOPBACK)) return true;
  return false;
}

void vibrate() {
  constexpr Uint16 kStrength = 0x8000;
  constexpr Uint32 kMilliseconds = 300;
  if (SDL_Joystick* joystick = SDL_JoystickFromPlayerIndex(0))
    SDL_JoystickRumble(joystick, kStrength, kStrength, kMilliseconds);
}

// Some addresses come from a server. They may open a web page but start no other program.
void openWebAddress(const std::string& address) {
  if (address.starts_with("https://") || address.starts_with("http://"))
    SDL_OpenURL(address.c_str());
  else
    Console::warning("\"{}\" is no web address", address);
}

void setSleepTimeout(int seconds) {
  constexpr int kLong = 3600;  // a desktop can only switch its screen saver on or off
  seconds > kLong ? SDL_DisableScreenSaver() : SDL_EnableScreenSaver();
}

}  // namespace

Platform desktopPlatform(bool hasWindow) {
  Platform desktop;
  desktop.memory = SDL_GetSystemRAM();
  if (!hasWindow) return desktop;
  desktop.hasDevelopmentKeys = true;
  desktop.isNetworkReachable = hasNetwork;
  desktop.vibrate = vibrate;
  desktop.openWebAddress = openWebAddress;
  desktop.setSleepTimeout = setSleepTimeout;
  return desktop;
}
