// Starts the managers of the game, one after the other, and answers what others ask of the application as a whole.
#pragma once

#include "engine/base/Asset.h"
#include "engine/base/Global.h"
#include "engine/base/Routine.h"
#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"
#include "services/facade/UIInf.h"
#include "ui/flow/ServerSwitches.h"
#include "ui/gear/weapons/FightingAddition.h"

struct PayConfigItem;
struct RenderTexture;

class DataController final : public Component, public UIInf, public ServerSwitches {
 public:
  static const Class description;
  static inline Singleton<DataController> instance;

  static constexpr int CurVerCode = 2;  // of the data that the player keeps

  int GameTimes = 0;              // runs since the game was started
  Asset<RenderTexture> m_render;  // what cameras film for panels that show models
  static inline Global<bool> s_Is_LoginSuccess;

  void initGameData();      // when the scene of a run begins
  static void GCCollect();  // after much has been loaded
  static bool Is_IOS();

  // Before every run. With `isPushGame` the hero also has what is tried out in the present one.
  static void SaveGameData(bool isPushGame);
  static void SetWingStatus(bool value);  // the hero of the next run has wings
  static bool GetWingStatus();
  static std::string GetAnnotateText(const PayConfigItem* payItem, bool simple);  // "花费500金币或6元"

  static int CalculatePowerAddition(int blood, int attack, int defense);  // the fighting power
  static bool DistinguishPayUI();  // that panel is open, so models stand elsewhere
  void OnLogin(bool isSuccess);

  // For the device's services.
  void ShowAlertTip(const std::string& text) override;
  void ShowPanel(const std::string& panelName, int depth) override;
  Ref<Object> getPanel(const std::string& panelName) override;
  void showNotePanel(NOTE_FROM from, NOTE_REASON reason, const std::string& data) override;

  // Set by the scene.
  FightingAddition fightAdd;
  bool is_ios = false;  // what the level editor plays
  int cameraWidth = 512, cameraHeight = 512;
  std::vector<std::string> m_panelMusic;  // panels that open with a sound
  std::string m_freeSkills;               // of new players: "9_10_" for the skills 9, 10 and 0

  void onCreated() override;
  void onFirstFrame() override;

 private:
  Routine initPoorUI();
};
