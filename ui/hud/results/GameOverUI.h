// The end of a run that is no level, the panel "GameOverPanel". Each kind of run has a page of its own there.
#pragma once

#include "engine/base/Singleton.h"
#include "ui/shell/remote/IptvPanel.h"

class GameOverFishUI;
class GameOverRunUI;
class GameOverShootUI;

class GameOverUI final : public IptvPanel {
 public:
  static const Class description;
  static inline Singleton<GameOverUI> instance;
  static constexpr const char* Name = "GameOverPanel";

  static void Show();
  static void Hide();

  Ref<GameOverRunUI> m_runUI;
  Ref<GameOverFishUI> m_fishUI;
  Ref<GameOverShootUI> m_shootUI;

  void OnClickMenu() { OnClose(); }
  void OnClickLog();
  void OnClickStrenthen();
  void OnClose() override;

  void onCreated() override { instance = this; }

 private:
  void init();
  void SendLog();
  void pay();

  int m_endlessType = 0;  // the number of a `GameModel`
};
