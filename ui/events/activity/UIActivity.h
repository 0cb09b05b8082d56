// The map of activities: three special runs, and what else waits for the player every day.
#pragma once

#include "engine/base/Callback.h"
#include "engine/base/Routine.h"
#include "engine/base/Singleton.h"
#include "ui/shell/remote/IptvPanel.h"

enum class GameModel;

class UIActivity final : public IptvPanel {
 public:
  static const Class description;
  static inline Singleton<UIActivity> instance;
  static constexpr const char* Name = "UIActivity";

  static void Show();
  void close(const Callback<>& callback, bool isStopBroadCast);
  void OnClose() override;  // back to the main menu

  // One of these is in motion at a time. The first ones can be seen only then.
  std::vector<Ref<Object>> m_listObjectAniamtionHide, m_listObjectAnimationNotHide;
  float m_FDuration = 3;  // seconds

  // To a special run, by way of its introduction.
  void OnClickFish();
  void OnClickShoot();
  void OnClickRun();
  void callback_startGame();  // the fishing contest
  void callback_startNormal(int level, GameModel gm);

  void OnClickStrenthen();
  void OnClickGuess();
  void OnClickCompanionPackage();
  void OnClickRolePackage();
  void OnClickRolePackageLog();

  void onCreated() override { instance = this; }
  void onEnabled() override;

 private:
  void RefreshAnimation();
  Routine feature();

  RoutineSlot m_featuring;
};
