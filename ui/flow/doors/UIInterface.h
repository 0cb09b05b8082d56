// What panels and menus ask of the running game. They never name one of its classes.
//
//   if (WQUIInterface::instance->mInf->UseSkill(skill, m_index)) startCooldown();
//
// The game answers through its own class from the time it has started. Until then `TestUIInterface` does. An operation with
// a body here has no rule behind it: that is the game's answer.
#pragma once

#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/scene/Object.h"

struct Item;
struct SkillConfig;
struct UIPropInfo;

enum class FishRewardType : int {};  // its one user passes an item id

class UIInterface {
 public:
  virtual ~UIInterface() = default;

  // The hero's moves. Those that answer say whether they have started.
  virtual bool getRoleDirection() = 0;  // true: the hero faces right
  virtual void roleMoveToRight() = 0;
  virtual void roleMoveToleLeft() = 0;
  virtual void roleReleaseAttackSkill() = 0;
  virtual bool roleReleaseSpecialAttack() = 0;
  virtual bool roleReleasePKFinishAttack() = 0;
  virtual bool roleReleasePKRoll() = 0;

  // Skills and props. A skill that is used on a button says on which one.
  virtual bool CanUseSkill(const std::shared_ptr<SkillConfig>& skill, int buttonID) = 0;
  virtual bool UseSkill(const std::shared_ptr<SkillConfig>& skill, int buttonID) = 0;
  virtual bool UseSkillPet(const std::shared_ptr<SkillConfig>& skill) = 0;
  virtual void initCacheSkill(const std::vector<int>& skills) = 0;  // loads what they will need
  virtual int getSkillItemId(int skillId) = 0;
  virtual float GetSkillCDTime(int petid, int evoLevel) = 0;
  virtual void UseProp(const UIPropInfo& propInfo) = 0;
  virtual bool UseProp(FishRewardType /*type*/, float& /*duration*/) { return false; }

  // The run.
  virtual bool isTutorial() = 0;
  virtual void overCg() = 0;  // skips the opening
  virtual void createRoadAndRole(bool bl) = 0;
  virtual void Resurrection() = 0;
  virtual float getLoadAssetPercent() = 0;  // 0 to 1
  virtual bool PauseGame() = 0;             // false: it cannot be paused now
  virtual void ResumeGame() = 0;
  virtual void SaveGameStateAndPause() = 0;
  virtual void ReverseGameState() = 0;  // back to the state that was saved
  virtual bool IsGameRunState() = 0;
  virtual void HidePlayer() = 0;

  // The stage on which menus show what the player can get.
  virtual void PreviewScenes_Show(bool isShow) = 0;
  virtual void PreviewScenes_Destroy() = 0;
  virtual void PreviewScenes_initRoleSkill(
      int roleID, int equipmentID, bool isWing, int skillType, bool showGold) = 0;
  virtual void PreviewScenes_initRole(int roleID, int equipmentID, bool isWing, int skillType,
                                      bool showGold) = 0;
  virtual void PreviewScenes_initWeapon(int roleID, int equmentID, bool wingID, bool showGold) = 0;
  virtual void PreviewScenes_initPet(int petID, int skillType) = 0;
  virtual void PreviewScenes_initPetSkill(int petID, int skillType) = 0;
  virtual void PreviewScenes_playSkill() = 0;
  virtual void PreviewScenes_playPetSkill() = 0;
  virtual void PreviewScenes_playWeapon() = 0;
  virtual void PreviewScenes_SetLoop(bool isLoop) = 0;

  // What the models in the menus are doing.
  virtual bool IsIdlePlaying(const Ref<Object>& pet) = 0;
  virtual bool IsIdleWeaponPlaying(const Ref<Object>& pet) = 0;
  virtual bool IsIdlePetPlaying(const Ref<Object>& pet) = 0;
  virtual float getIdleTimePlaying(const Ref<Object>& pet) = 0;  // seconds
  virtual bool isTouchPetAvilable(const Ref<Object>& obj) = 0;
  virtual void PlayChoiceAnima(int petId) = 0;
  virtual void PlayRoleChoiceAnima(int aniId) = 0;
  virtual void PlayNeedPetAni() = 0;
  virtual void PlayRoleFailAnim() = 0;
  virtual void PlayHumanAnima(const Ref<Object>& /*player*/) {}
  virtual void playHumanHello(const Ref<Object>& /*player*/) {}
  virtual void playIdleAni(const Ref<Object>& /*obj*/, int /*idle*/) {}

  // Numbers of the run.
  virtual int getDistance() { return 1111; }
  virtual int getPlayerScore() { return 2000; }
  virtual std::string getPlayerRunTime() { return ""; }
  virtual std::string getStartTime() { return "0"; }
  virtual int getSingleRoundCoin() { return 100; }
  virtual int getPlayerSingleRoundCurrencyWithoutEncode() { return 100; }
  virtual int getPlayerItemDropAdd() { return 1; }
  virtual float getCurNum() { return 0; }
  virtual void addCoin(int /*num*/) {}
  virtual bool isDoubleCoin() { return false; }
  virtual void setDoubleCoin(bool /*bl*/) {}
  virtual std::map<int, std::shared_ptr<Item>> costItem() { return {}; }
  virtual std::vector<std::vector<int>> getRankInfo() { return {}; }

  // Modes of play and gear that the game does not have.
  virtual bool getIsSarvel() { return true; }
  virtual bool isAssetLoading() { return false; }
  virtual bool isShoot(int /*levelType*/) { return false; }
  virtual std::string getObstacleName() { return "ObstacleName"; }
  virtual void setPipkinDistance(int /*distance*/) {}
  virtual void addPet() {}
  virtual void OnRide() {}
  virtual void OnClickRetreat() {}
  virtual void setCallsAndDistance(int /*count*/, int /*money*/) {}
  virtual bool setRelay(bool /*bl*/) { return false; }
  virtual bool UseRoleSkill(int /*skillID*/, bool /*release*/) { return false; }
  virtual bool UseSkill(int /*skillId*/, int /*skillLevel*/, float& /*duration*/) { return false; }
  virtual bool UseDriverSkill(int /*skillID*/) { return false; }
  virtual void UseBufferProp() {}
  virtual void UseRedPaperProp() {}
  virtual bool isPowerUpShark() { return false; }
  virtual bool isPowerUpDophin() { return false; }
  virtual int getPowerUpItemNum() { return 0; }
  virtual int getRideSharkPropNum() { return 0; }
  virtual int getRideDolphinPropNum() { return 0; }
  virtual int acquiredToyCardDistance() { return 100; }
  virtual void acquiredToyCardDistance(int /*value*/) {}
  virtual std::shared_ptr<Item> acquiredToyCard() { return nullptr; }
  virtual void acquiredToyCard(const std::shared_ptr<Item>& /*value*/) {}
  virtual int disCheck() { return 1000; }
  virtual void disCheck(int /*value*/) {}
  virtual bool isPre1000() { return false; }
  virtual void isPre1000(bool /*value*/) {}
};
