// An older panel manager with fewer services. New code uses `UIManager`.
#pragma once

#include "engine/base/Singleton.h"
#include "ui/shell/panels/PanelStack.h"

class WQUIManager : public PanelStack {
 public:
  static const Class description;
  static inline Singleton<WQUIManager> instance;

  void ShowPanel(const std::string& panelName, int priority);
  void HidePanel(const std::string& panelName, bool isDestroy);
  void showAlertTip(const std::string& tip);
  void DestroyMenuscenePanel() { HidePanel("MainPanel", true); }
  void ShowGameStartPopWindows() {}

  void onCreated() override;
};
