// Starts a run: the roads, then what stands on them, then the hero, then the opening of the level. It also holds the settings
// of the scene, and freezes all who move while the game is paused.
#pragma once

#include "engine/base/Routine.h"
#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"

class Camera;
class StartCGCtrl;

class GameControl final : public Component {
 public:
  static const Class description;
  static inline Singleton<GameControl> instance;

  // Set by the scene. The hero's role, pet and weapon and the level count when the scene is opened without the menu.
  bool isPKMode = false;
  int playerId = 0, petId = -1, weaponId = 1, levelId = 0;
  Ref<StartCGCtrl> startCGCtrl;  // without it the run starts at once
  Ref<Object> PKAudienceCameraTrans;
  std::string PKSpecialAttackMusicName;
  float PKShowWhiteTime = 0, PKWhiteEffectTime = 0;  // seconds: from the opening on, and how long
  float PKRollDelay = 5;
  float PKDefendTransValue = 20933.33f;  // the defence at which a PK fighter takes no damage

  // The opponent of a PK fight.
  int PKAIID = 0, PKWeaponId = 0, PKAIPetID = -1;
  bool PKAI_HasWing = false, PKAI_HasSkin = false;
  bool isStopPKAISkill = false;  // it uses nothing but blows
  bool PKEND = false;            // a blow has decided the fight
  Ref<Camera> uicamera;          // none outside PK fights

  void StartGame();   // the drops begin anew
  void ShowGameUI();  // the HUD, and the tutorial if one is due

  // Both leave the state of the run to the caller.
  void Pause();
  void Resume();

  // The slow motion in which a PK fight ends, and the flash at its beginning.
  void StartSlow();
  void RestoreTimeScale();
  void ShowWhiteEffect();

  void onCreated() override;
  void onFirstFrame() override;
  void onDestroyed() override;

 private:
  void takeOpponent();
  void tryTo(void (GameControl::*step)());  // goes back to the menu when that fails
  void Load();
  void OnRoadLoaded();
  void OnSpawnLoaded();
  Routine LeaveBrokenLevel();
  void OnPlayerCreated();
  Routine StartCG();
  void endSlow();
};
