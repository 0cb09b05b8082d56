// What the game knows of its device, and the few services that every device has. The engine fills it at its start;
// tests change single fields.
#pragma once

#include <functional>
#include <string>

struct Platform {
  enum class System { Android, Ios, Windows, WebBrowser };

  System system = System::Android;
  bool isEditor = false;            // the level editor is running
  bool hasDevelopmentKeys = false;  // the keys A, D and space move the hero
  int memory = -1;                  // MB; -1 when unknown
  int graphicsMemory = 1024;        // MB
  int qualityLevel = 2;             // 0 to 3
  std::string graphicsDevice;       // its own name for itself

  std::function<bool()> isNetworkReachable = [] { return true; };
  std::function<void()> vibrate = [] {};
  std::function<void(const std::string& address)> openWebAddress = [](const std::string&) {};
  // How long the screen stays on without a touch.
  std::function<void(int seconds)> setSleepTimeout = [](int) {};
};

inline Platform platform;
