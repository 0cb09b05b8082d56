// Answers the UI as long as no game is there: a run that always goes on. What only a game can know throws.
#pragma once

#include <source_location>

#include "ui/flow/doors/UIInterface.h"

// Implements `UIInterface` without a game, so that `mInf` can be called before one has started.
// Its answers come in three kinds: harmless constants and empty bodies, short actions in the .cpp,
// and `needsGame()`, which throws `std::logic_error`. Operations that are not overridden here fall
// back to the bodies in `UIInterface`, such as 100 for `getSingleRoundCoin()`. The only state is
// `cardDistance`, which one overload writes and the other reads.
class TestUIInterface : public UIInterface {
 public:
  bool getRoleDirection() override { return true; }
  void roleMoveToRight() override {}
  void roleMoveToleLeft() override {}
  void roleReleaseAttackSkill() override {}
  // No return statement is needed in this bool function, because `needsGame` is declared
  // `[[noreturn]]`.
  bool roleReleaseSpecialAttack() override { needsGame(); }
  bool roleReleasePKFinishAttack() override { needsGame(); }
  bool roleReleasePKRoll() override { needsGame(); }

  bool CanUseSkill(const std::shared_ptr<SkillConfig>&, int) override { needsGame(); }
  bool UseSkill(const std::shared_ptr<SkillConfig>&, int) override { needsGame(); }
  // This overload works without a game, while the two-argument one above throws; the arguments
  // decide which is called.
  bool UseSkill(int skillId, int skillLevel, float& duration) override;
  bool UseSkillPet(const std::shared_ptr<SkillConfig>&) override { needsGame(); }
  void initCacheSkill(const std::vector<int>&) override { needsGame(); }
  int getSkillItemId(int) override { return 11; }
  float GetSkillCDTime(int, int) override { return 0; }
  void UseProp(const UIPropInfo&) override { needsGame(); }
  bool UseProp(FishRewardType type, float& duration) override;
  void UseBufferProp() override;

  bool isTutorial() override { return false; }
  void overCg() override;
  void createRoadAndRole(bool) override {}
  void Resurrection() override {}
  float getLoadAssetPercent() override { return 0.6f; }
  // Together with the 0.6 above, this describes a loading that stays at 60 percent and does not
  // end while this class answers.
  bool isAssetLoading() override { return true; }
  bool PauseGame() override { return true; }
  void ResumeGame() override {}
  void SaveGameStateAndPause() override {}
  void ReverseGameState() override {}
  // Being true, it lets `PaymentPause::begin` go on and note the scene, although the saving and
  // restoring above do nothing.
  bool IsGameRunState() override { return true; }
  void HidePlayer() override { needsGame(); }
  bool isShoot(int) override { needsGame(); }

  void PreviewScenes_Show(bool) override { needsGame(); }
  void PreviewScenes_Destroy() override { needsGame(); }
  void PreviewScenes_initRoleSkill(int, int, bool, int, bool) override { needsGame(); }
  void PreviewScenes_initRole(int, int, bool, int, bool) override { needsGame(); }
  void PreviewScenes_initWeapon(int, int, bool, bool) override { needsGame(); }
  void PreviewScenes_initPet(int, int) override { needsGame(); }
  void PreviewScenes_initPetSkill(int, int) override { needsGame(); }
  void PreviewScenes_playSkill() override { needsGame(); }
  void PreviewScenes_playPetSkill() override { needsGame(); }
  void PreviewScenes_playWeapon() override { needsGame(); }
  void PreviewScenes_SetLoop(bool) override { needsGame(); }

  bool IsIdlePlaying(const Ref<Object>&) override { return false; }
  bool IsIdleWeaponPlaying(const Ref<Object>&) override { needsGame(); }
  bool IsIdlePetPlaying(const Ref<Object>&) override { needsGame(); }
  float getIdleTimePlaying(const Ref<Object>&) override { needsGame(); }
  bool isTouchPetAvilable(const Ref<Object>&) override { return true; }
  void PlayChoiceAnima(int petId) override;
  void PlayRoleChoiceAnima(int aniId) override;
  void PlayNeedPetAni() override {}
  void PlayRoleFailAnim() override {}

  int getDistance() override;
  int getPlayerScore() override;
  // Differs from the body in `UIInterface`, which answers 1.
  int getPlayerItemDropAdd() override { return 0; }
  float getCurNum() override { needsGame(); }

  int acquiredToyCardDistance() override { return cardDistance; }
  void acquiredToyCardDistance(int value) override { cardDistance = value; }

 private:
  // The default argument is evaluated where the call stands, so `asked` names the operation that
  // was called and not `needsGame` itself. Calls should therefore leave it out.
  [[noreturn]] static void needsGame(std::source_location asked = std::source_location::current());

  // The value until the setter is first called, the same 100 that `UIInterface` answers.
  int cardDistance = 100;
};
