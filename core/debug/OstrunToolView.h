// A debug window with the log, the frame rate and buttons that make time run slower or faster.
#pragma once

#include "engine/base/Singleton.h"
#include "engine/debug/Overlay.h"
#include "engine/scene/Component.h"

enum class ToolViewType { TOOL, LOG, TIME_SCALE, FPS };

class OstrunToolView : public Component {
 public:
  static const Class description;

  static void Show();  // opens the window, unless it is open
  static void Log(const std::string& line, std::string_view stamp);

  void LogSelf(const std::string& line);
  const std::string& lines() const { return logStr; }

  void onCreated() override;
  void onOverlay() override;

 private:
  static inline Singleton<OstrunToolView> instance;

  void DrawTool();
  void DrawLog();
  void DrawTime();
  void DrawFPS();
  void DrawToolBtn();
  bool CheckBtn(const std::string& label);

  int btnW = 0, btnH = 0;
  ToolViewType type = ToolViewType::TOOL;
  int fontSize = 28;
  bool isToolMini = false;
  std::string logStr, logFindStr;
  int logCount = 0;
  Vec2 scrollVec{0};
  Ref<Component> fpsObj;
  Overlay::Rows m_rows;  // of the page being drawn
};
