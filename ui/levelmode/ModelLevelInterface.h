// What the level mode and the ends of a run ask of all other panels, scenes and managers. It is installed while the managers
// start.
//
//   ModelLevelUIController::ModelLevelImpl->OnGameOver(0);
//
// It has the operations that somebody calls. Others are ready in `LevelModeShortcuts`: whoever needs one from here adds it.
#pragma once

#include <memory>

#include "engine/base/Callback.h"
#include "engine/base/Global.h"
#include "engine/math/Math.h"
#include "ui/shop/pay/PayPosCustom.h"

class ButtonPayConfig;
class Object;
struct GameOverMessage;

enum class PlayMusicID { 获得奖励, 切换界面, 按钮点击, 返回按钮 };

struct ModelLevelInterface {
  virtual ~ModelLevelInterface() = default;

  virtual void PlayWinMusic() = 0;
  virtual void PlayFailMusic() = 0;
  virtual void PlayMusic(PlayMusicID type) = 0;

  virtual void EnterModelLevel() = 0;  // the level that is chosen
  virtual void EndEndless() = 0;       // a run that is no level
  virtual void ShowFishGame() = 0;     // takes the player's coins into a fishing contest
  virtual void clearFishData() = 0;    // forgets what was caught in the last one
  // Tells of a level, and starts it. The panel grows out of that place.
  virtual void ShowMapPanel(Vec3 from, int level, const Callback<>& started) = 0;
  // Leaves a run with all that it has brought, to the main menu (0), the map (1) or the activities (2).
  virtual void OnGameOver(int destination) = 0;
  virtual void HideGameRun() = 0;
  virtual void SendGameOverLog(bool result) = 0;  // pauses the run, too
  virtual void ShowGameResultFailure(bool isSuccess, const GameOverMessage& message) = 0;
  virtual bool IsBackMap() = 0;   // a result leads back to the map, not to the main menu
  virtual void BackToMenu() = 0;  // from the map
  // Plays a dialogue, unless the player knows it. In both cases the callback is called in the end.
  virtual bool startSpeak(int speakId, const Callback<>& c) = 0;

  // Offer to make something stronger that the fighter uses. Without a pet, it is the one with that id; -1 draws any.
  virtual void PushWeaponPanel(PayPosCustom payPosFrom) = 0;
  virtual void PushWingPanel(PayPosCustom payPosFrom) = 0;
  virtual void PushRolePanel(PayPosCustom payPosFrom) = 0;
  virtual void PushPetPanelNoneCallBack(int petID, PayPosCustom payPosFrom) = 0;

  virtual bool IsMapCollectionOpen() = 0;                           // boxes on the map offer gift packages
  virtual void ShowRoleCompaionPet(PayPosCustom payPosCustom) = 0;  // one of them that the player lacks
  virtual void clearAllStar() = 0;                                  // of the big wheel

  // Buttons of a result: one that leaves, whose place depends on whether the other one has a role to upgrade.
  virtual void RefreshResultButton(ButtonPayConfig& b1, ButtonPayConfig& b2, Vec3 b1Start, Vec3 b1One,
                                   const std::string& b2S) = 0;
  virtual void UpdatePlayer(bool isFirstTime) = 0;      // offers to upgrade the role
  virtual void ShowResultUnlockUpgrade(int index) = 0;  // offers something else; `index` chooses among what
  virtual void RefreshModelButton(Object& mb) = 0;      // it offers another weapon or backpack

  // Offers. The chest of the day offers a package before it opens: false when there is none, and nobody answers.
  virtual bool ShowBallonPackage(const Callback<bool>& bought) = 0;
  virtual void ShowVIP(PayPosCustom from) = 0;
  virtual bool isShowStrenth() = 0;  // the level ends with an offer
  // Of what the player has tried out in the run.
  virtual void ShowStrenth(const Callback<bool>& callback) = 0;

  // A chest on an object with a `UIModelHelper`.
  virtual void tresureInit(Object& obj) = 0;
  virtual void treasureOpen(Object& obj, const Callback<>& opened, bool isStop, bool isParticle) = 0;
  // Shows an offer of a package when the player lacks one: always from 1 on, never below 0, else by chance.
  virtual void showPackage(Object& obj, float chance) = 0;
};

struct ModelLevelUIController {
  static inline Global<std::shared_ptr<ModelLevelInterface>> ModelLevelImpl;
};
