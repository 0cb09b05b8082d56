// The pause of a run: goes on or gives up.
#pragma once

#include "engine/base/Singleton.h"
#include "ui/shell/remote/IptvPanel.h"

class PauseUI final : public IptvPanel {
 public:
  static const Class description;
  static inline Singleton<PauseUI> instance;
  static constexpr const char* Name = "GamePausePanel";

  static void Show();
  static bool isChallenge();  // the run has no stars, and ends in its own result

  void OnClickMenu();
  void OnClose() override;  // goes on

  void onCreated() override { instance = this; }

 private:
  void callback_menu(int type);
};
