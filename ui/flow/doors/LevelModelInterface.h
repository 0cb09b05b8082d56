// Connects the level mode with the panels, scenes and managers around it.
#pragma once

#include "ui/flow/doors/LevelModeShortcuts.h"

// Carries out the calls that `LevelModeShortcuts` declares: win and fail music, map and result
// panels, the pages for weapons, wings, roles and pets, VIP, and treasure. Callers can therefore
// work with the base type alone. Some calls take a callback and others answer with a bool. The one
// field is `m_paidRun`, a scene number that starts at 0.
class LevelModelInterface final : public LevelModeShortcuts {
 public:
  void PlayWinMusic() override;
  void PlayFailMusic() override;
  void PlayMusic(PlayMusicID type) override;
  void EnterModelLevel() override;
  void EndEndless() override;
  void ShowFishGame() override;
  void clearFishData() override;
  void ShowMapPanel(Vec3 from, int level, const Callback<>& started) override;
  void OnGameOver(int destination) override;
  void HideGameRun() override;
  void SendGameOverLog(bool result) override;
  void ShowGameResultFailure(bool isSuccess, const GameOverMessage& message) override;
  void clearAllStar() override;
  bool IsBackMap() override;
  void BackToMenu() override;
  bool startSpeak(int speakId, const Callback<>& c) override;
  void PushWeaponPanel(PayPosCustom payPosFrom) override;
  void PushWingPanel(PayPosCustom payPosFrom) override;
  void PushRolePanel(PayPosCustom payPosFrom) override;
  void PushPetPanelNoneCallBack(int petID, PayPosCustom payPosFrom) override;
  bool IsMapCollectionOpen() override;
  void ShowRoleCompaionPet(PayPosCustom payPosCustom) override;
  void RefreshResultButton(ButtonPayConfig& b1, ButtonPayConfig& b2, Vec3 b1Start, Vec3 b1One,
                           const std::string& b2S) override;
  using LevelModeShortcuts::UpdatePlayer;
  // The using-declaration above keeps the base's other `UpdatePlayer` overloads callable on this
  // type; without it this override would hide them by name.
  void UpdatePlayer(bool isFirstTime) override;
  void ShowResultUnlockUpgrade(int index) override;
  // Answers false at once and drops the callback, so a caller must not wait for it.
  bool ShowBallonPackage(const Callback<bool>&) override { return false; }
  void RefreshModelButton(Object& mb) override;
  void ShowVIP(PayPosCustom from) override;
  bool isShowStrenth() override;
  void ShowStrenth(const Callback<bool>& callback) override;
  void tresureInit(Object& obj) override;
  void treasureOpen(Object& obj, const Callback<>& opened, bool isStop, bool isParticle) override;
  void showPackage(Object& obj, float chance) override;

 private:
  // Private, so it cannot be called through this type, yet a virtual call from the base still
  // arrives here.
  void payRun() override;

  int m_paidRun = 0;  // the number of its scene
};
