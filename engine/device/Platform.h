// What the game runs on: facts that rules ask for and the few services that every device has. Set at process
// start; a test replaces what it needs.
#pragma once

#include <functional>
#include <string>

struct Platform {
  enum class System { Android, Ios, Windows, WebBrowser };

  System system = System::Android;
  bool isEditor = false;            // with the editor's variants of the device's services
  bool hasDevelopmentKeys = false;  // A, D and space drive the hero
  int memory = -1;                  // in MB, -1 when unknown
  int graphicsMemory = 1024;        // in MB
  int qualityLevel = 2;             // 0 to 3
  std::string graphicsDevice;       // as it names itself

  std::function<bool()> isNetworkReachable = [] { return true; };
  std::function<void()> vibrate = [] {};
  std::function<void(const std::string& address)> openWebAddress = [](const std::string&) {};
  std::function<void(int seconds)> setSleepTimeout = [](int) {};  // until an idle screen goes dark
};

inline Platform platform;
