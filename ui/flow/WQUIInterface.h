// Stands between the UI and the game: panels ask the running game through it, and it changes the scenes.
//
//   WQUIInterface::instance->PauseGame();
//   WQUIInterface::instance->GotoMenuScene(WQUIInterface::kMap);
#pragma once

#include "engine/base/Singleton.h"
#include "ui/flow/UIInterface.h"

class WQUIInterface final : public Component {
 public:
  static const Class description;
  static inline Singleton<WQUIInterface> instance;

  std::shared_ptr<UIInterface> mInf;  // the game's answers
  void SetUIInterface(std::shared_ptr<UIInterface> inf);

  // --- scenes

  static constexpr int kMainMenu = 0, kMap = 1, kActivities = 2;  // what the menu opens with

  void GotoGameScene();        // an endless run
  void GoToLevelModelScene();  // the level that is chosen
  void GotoMenuScene(int menu_map_activity);
  void GoToMenuScenePKMainPanel();
  void GoToPKGame();
  float GetLevelLoadProgress() const;  // 0 to 1

  // --- the running game

  void MoveToRight() { mInf->roleMoveToRight(); }
  void MoveToLeft() { mInf->roleMoveToleLeft(); }
  void ReleaseAttackSkill() { mInf->roleReleaseAttackSkill(); }
  bool RoleDiretion() { return mInf->getRoleDirection(); }
  bool PauseGame() { return mInf->PauseGame(); }
  void ResumeGame() { mInf->ResumeGame(); }
  void ReverseGameState() { mInf->ReverseGameState(); }
  void SaveGameStateAndPause() { mInf->SaveGameStateAndPause(); }
  bool IsGameRunState() { return mInf->IsGameRunState(); }
  void PlayerResurrection();
  bool ShowTipUI(bool IsWin);  // ends a level; always true

  // --- reviving

  bool CanFreeResurrect() const;
  bool isFirstFreeResurrect() const;
  int getResurrectCost() const;  // diamonds
  void PayPlayerResurrection(bool force);

  // --- what the run has brought so far

  int GetPlayerSingleRoundCurrency(int type) const;         // coins
  int GetPlayerSingleRoundCurrencyWithAdd(int type) const;  // with the player's bonus
  int GetPlayerRunScore() const;
  int GetPlayerRunScoreWithAdd() const;
  std::string GetPlayerRunTime() const;  // "01:02:05"

  // --- the stage on which menus show what the player can get

  void PreviewScenes_Show(bool isShow) { mInf->PreviewScenes_Show(isShow); }
  void PreviewScenes_Destroy() { mInf->PreviewScenes_Destroy(); }
  void PreviewScenes_initRole(int roleID, int equipmentID, bool isWing, int skillType, bool showGold);
  void PreviewScenes_initRoleSkill(int roleID, int equipmentID, bool isWing, int skillType, bool showGold);
  void PreviewScenes_initWeapon(int roleID, int equmentID, bool wingID, bool showGold);
  void PreviewScenes_initPet(int petID, int skillType) { mInf->PreviewScenes_initPet(petID, skillType); }
  void PreviewScenes_SetLoop(bool isLoop) { mInf->PreviewScenes_SetLoop(isLoop); }

  // --- others

  bool IsMute() const;
  void IsMute(bool value);

  void SelectRole(int roleId) { SelectRoleId = roleId; }
  int GetSelectedRoleId() const { return SelectRoleId; }
  int SelectRoleId = 0;

  int GetTopDepth() const;  // the priority of the top panel

  void onCreated() override;
};
