// The game as a whole: what its scene sets, and what many ask of it. `ManagerList` starts the managers.
#pragma once

#include "core/tables/ShareTable.h"
#include "engine/base/Asset.h"
#include "engine/base/Global.h"
#include "engine/base/Routine.h"
#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"
#include "ui/gear/weapons/FightingAddition.h"

struct PayConfigItem;
struct RenderTexture;

class DataController final : public Component {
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

  // Before every run, see `Loadout`. With `isPushGame` in the present one, with what is tried out there.
  static void SaveGameData(bool isPushGame);
  static bool GetWingStatus();                                                    // the hero has wings
  static std::string GetAnnotateText(const PayConfigItem* payItem, bool simple);  // see `PriceText`

  static int CalculatePowerAddition(int blood, int attack, int defense);  // the fighting power
  static bool DistinguishPayUI();  // that panel is open, so models stand elsewhere
  void OnLogin(bool isSuccess);

  // So far nothing opens a way to share, so nobody tells how it went.
  void OnShareSuccess();
  void OnShareFail();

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
  void ShowSharePanel(ShareConfig config) { m_shared = std::move(config); }

  ShareConfig m_shared;  // what the player shares
};
