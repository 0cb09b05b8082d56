// Shows the last lines that code has sent here, over the running game.
#pragma once

#include "core/log/OstrunLog.h"
#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"

class GUIDebug : public Component {
 public:
  static const Class description;

  template <class... A>
  static void Log(const A&... values) {
    std::string line;
    const char* separator = "";
    ((line += std::exchange(separator, ", "), OstrunLog::addText(line, values)), ...);
    LogString(line);
  }
  static void LogString(const std::string& text);
  static void CreateInstance();
  static void Clear();

  void onCreated() override;
  void onDisabled() override;
  void onOverlay() override;

  bool mRayDebug = false;  // the lines are shown

 private:
  static inline Singleton<GUIDebug> mInstance;
};
