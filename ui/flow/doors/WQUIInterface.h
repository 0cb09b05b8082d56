// Stands between the UI and the game: panels ask the running game through it, and it changes the scenes. It hands each call on to
// the file that knows the rule.
//
//   WQUIInterface::instance->PauseGame();
//   WQUIInterface::instance->GotoMenuScene(WQUIInterface::kMap);
//
// Roles are named by their index or by their item, whichever the caller has.
#pragma once

#include "engine/base/Singleton.h"
#include "ui/flow/doors/PaymentPause.h"
#include "ui/flow/scenes/SceneChanger.h"
#include "ui/gear/roles/OwnedRoles.h"

class WQUIInterface final : public SceneChanger {
 public:
  static const Class description;
  static inline Singleton<WQUIInterface> instance;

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
  bool IsSarvel() const;       // a fight's scene is there, and not the menu
  bool ShowTipUI(bool IsWin);  // ends a level; always true

  // --- reviving, as `Revival` decides

  bool CanFreeResurrect() const;
  bool isFirstFreeResurrect() const { return CanFreeResurrect(); }
  int getResurrectCost() const;  // diamonds
  void PayPlayerResurrection(bool force);
  void PlayerResurrection();

  // --- what the run has brought so far, see `RunEarnings`; `Add` is the player's bonus

  int GetPlayerSingleRoundCurrency(int type) const;  // coins
  int GetPlayerSingleRoundCurrencyWithAdd(int type) const;
  int GetPlayerSingleRoundCurrencyAdd(int type) const;
  int GetPlayerSingleRoundCurrencyWithoutEncode(int type) const;
  void AddPlayerSingleRoundCurrency(int type, int num);
  int GetPlayerRunScore() const;
  int GetPlayerRunScoreWithAdd() const;
  int GetPlayerRunScoreAdd() const { return GetPlayerRunScoreWithAdd() - GetPlayerRunScore(); }
  std::string GetPlayerRunTime() const;  // "01:02:05"
  int GetPlayerDebris() const;           // boxes

  // --- roles, see `OwnedRoles`

  int SelectRoleId = 0;  // for the next run
  void SelectRole(int roleId) { SelectRoleId = roleId; }
  int GetSelectedRoleId() const { return SelectRoleId; }
  int GetRolesNum() const { return OwnedRoles::kRoles; }
  int GetRoleMaxLevel() const { return OwnedRoles::kTopLevel; }
  int GetRoleLevel(int roleId) const;
  int GetPlayerMaxHealth(int roleId) const { return GetRoleLevel(roleId); }
  bool IsRoleUnlock(int roleId) const;
  bool IsAllRoleUnlock() const;
  bool IsAllRoleUpgradeToMax() const;
  void UnlockRole(int roleId, bool sendLog);
  void UpgradeRole(int roleId);
  void UpgradeMax(int roleId);

  // --- the stage on which menus show what the player can get

  void PreviewScenes_Show(bool isShow) { mInf->PreviewScenes_Show(isShow); }
  void PreviewScenes_Destroy() { mInf->PreviewScenes_Destroy(); }
  void PreviewScenes_initRole(int roleID, int equipmentID, bool isWing, int skillType, bool showGold);
  void PreviewScenes_initRoleSkill(int roleID, int equipmentID, bool isWing, int skillType, bool showGold);
  void PreviewScenes_initWeapon(int roleID, int equmentID, bool wingID, bool showGold);
  void PreviewScenes_initPet(int petID, int skillType) { mInf->PreviewScenes_initPet(petID, skillType); }
  void PreviewScenes_initPetSkill(int petID, int skillType) {
    mInf->PreviewScenes_initPetSkill(petID, skillType);
  }
  void PreviewScenes_playSkill() { mInf->PreviewScenes_playSkill(); }
  void PreviewScenes_playPetSkill() { mInf->PreviewScenes_playPetSkill(); }
  void PreviewScenes_playWeapon() { mInf->PreviewScenes_playWeapon(); }
  void PreviewScenes_SetLoop(bool isLoop) { mInf->PreviewScenes_SetLoop(isLoop); }

  // --- models that a scene offers, and how they move

  Object& GetMaxRoleModel() const;
  Object& GetBoatModelByLevel(int level) const;
  void PlayPlayerAni() { m_roleMove.start(*this, &WQUIInterface::PlayPlayerAnim); }
  void PlayPetAnim(int petId) { m_petMove.start(*this, &WQUIInterface::doPlayIdleAni, petId); }
  Routine PlayNeedPetAnim();

  // --- the HUD, if there is one; see `GameRunUI`

  void SetEnemyPosition(Vec3 enemyPosition, float distance);
  void SetEnemyPosition(float distance);
  void CreateClickItem(Vec3 createPosition, int id, float lifeTime);  // in the world
  void TapClickItem(int id);
  void ShowBlankView(float time);
  void ShowBlackView(float time);
  void ShowWaterView(float time);
  void HidePropInGameRun();
  void ShowTrail(Vec3 position, int trailId);
  void SetPropInfo(const std::string& spriteName);

  // --- others

  void OnPayEvent(bool isReq);
  void PayUnlockRole(int /*roleId*/, bool /*force*/) {}
  void OnPayResult(int /*requestCode*/, int /*resultCode*/, int /*chargeId*/, bool /*alreadyAdded*/) {}

  int GetItemTotalCount() const;    // cards
  int GetNextCardDistance() const;  // drawn by chance
  Vec3 GetEnemyPosition() const { return Vec3(0); }
  void SetIsShowEnemy(bool /*isShow*/) {}
  void ShowTestPetPanl();

  // Every run begins with these values.
  bool IsTestPet = false, IsPre1000 = true;
  int AcquriedToyCardDistance = -1, DisCheck = 1;

  bool IsMute() const;
  void IsMute(bool value);
  int GetTopDepth() const;  // the priority of the top panel

  void onCreated() override;

 private:
  Routine PlayPlayerAnim();
  Routine doPlayIdleAni(int petId);

  RoutineSlot m_roleMove, m_petMove;
  PaymentPause m_paymentPause;
};
