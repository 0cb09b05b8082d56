// The game's answers to panels and menus. It looks up the hero and the run anew in each call, since it outlives them.
#pragma once

#include "ui/flow/doors/UIInterface.h"

// Is the game's side of `UIInterface`: panels call it, and it passes each wish on to the hero,
// `RunPause`, `Master` or `PreviewScenes`. It has no fields, so nothing in it needs a reset
// between two runs, and one shared object can serve them all.
class SarvelUIGameInterface : public UIInterface {
 public:
  bool getRoleDirection() override;
  void roleMoveToRight() override;
  void roleMoveToleLeft() override;
  void roleReleaseAttackSkill() override;
  bool roleReleaseSpecialAttack() override;
  bool roleReleasePKFinishAttack() override;
  bool roleReleasePKRoll() override;

  // Only a question: it casts nothing and does not tell the lesson of a press.
  bool CanUseSkill(const std::shared_ptr<SkillConfig>& skill, int buttonID) override;
  bool UseSkill(const std::shared_ptr<SkillConfig>& skill, int buttonID) override;
  bool UseSkillPet(const std::shared_ptr<SkillConfig>& skill) override;
  void initCacheSkill(const std::vector<int>& skills) override;
  // Gives -1 when the id has no skill.
  int getSkillItemId(int skillId) override;
  float GetSkillCDTime(int petid, int evoLevel) override;
  // An override hides the base's other overloads of its name, so the two `using` lines below bring
  // back those of `UseProp` and `UseSkill`.
  void UseProp(const UIPropInfo& propInfo) override;
  using UIInterface::UseProp;
  using UIInterface::UseSkill;

  bool isTutorial() override;
  void overCg() override;
  void createRoadAndRole(bool bl) override;
  void Resurrection() override;
  float getLoadAssetPercent() override;
  // False means that nothing was changed, so there is no pause to end.
  bool PauseGame() override;
  void ResumeGame() override;
  // Pairs with `ReverseGameState`. There is one place for the saved state, so a second save
  // replaces the first.
  void SaveGameStateAndPause() override;
  void ReverseGameState() override;
  bool IsGameRunState() override;
  void HidePlayer() override;

  void PreviewScenes_Show(bool isShow) override;
  void PreviewScenes_Destroy() override;
  void PreviewScenes_initRoleSkill(int roleID, int equipmentID, bool isWing, int skillType,
                                   bool showGold) override;
  void PreviewScenes_initRole(int roleID, int equipmentID, bool isWing, int skillType,
                              bool showGold) override;
  void PreviewScenes_initWeapon(int roleID, int equmentID, bool wingID, bool showGold) override;
  void PreviewScenes_initPet(int petID, int skillType) override;
  void PreviewScenes_initPetSkill(int petID, int skillType) override;
  void PreviewScenes_playSkill() override;
  // Pets and weapons share the stage with skills, so one request refreshes it for all three.
  void PreviewScenes_playPetSkill() override { PreviewScenes_playSkill(); }
  void PreviewScenes_playWeapon() override { PreviewScenes_playSkill(); }
  void PreviewScenes_SetLoop(bool isLoop) override;

  bool IsIdlePlaying(const Ref<Object>& pet) override;
  bool IsIdleWeaponPlaying(const Ref<Object>& pet) override;
  bool IsIdlePetPlaying(const Ref<Object>& pet) override;
  float getIdleTimePlaying(const Ref<Object>& pet) override;
  bool isTouchPetAvilable(const Ref<Object>& obj) override;
  void PlayChoiceAnima(int petId) override;
  void PlayRoleChoiceAnima(int aniId) override;
  void PlayNeedPetAni() override;
  void PlayRoleFailAnim() override;
};
