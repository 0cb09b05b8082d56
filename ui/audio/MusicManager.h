// The sounds of the game: one function for each thing that can be heard.
//
//   MusicManager::PlayCoin();
//   MusicManager::PlayHuman(MusicManager::Human::Hurt, 0, false);
//
// `MusicPlayer` says how sounds are played, content/Audios/README.md how they are made.
#pragma once

#include "engine/base/Names.h"
#include "engine/base/Singleton.h"
#include "ui/audio/MusicPlayer.h"

enum class MusicType {
  StartGame,
  ScrollLeft,
  ScrollRight,
  ScrollUp,
  ScrollDown,
  Hurt,
  GiftBag,
  Resurrect,
  Die,
  Upgrade,
  UpgradeMax,
  EnterRainbow,
};

class MusicManager final : public MusicPlayer {
 public:
  static const Class description;
  static inline Singleton<MusicManager> instance;

  // These name the clips of one key.
  enum class Human { Hurt, fuhuo, death, walk, defend };  // fuhuo: he comes back to life
  enum class StoneType { Shouts, Hurt, Walk, death, Knock };
  enum class HumanMonster {
    Speak,
    Hurt,
    OpenFire,
    attack,
    fly,
    Laughter1,
    Laughter2,
    Laster,
    MachineAttack,
    MachaTurns,
    MachaDeath,
    MachaFire,
  };
  enum class FireBall { Hurt, Throw, Bomb };
  enum class Trap { Missile, Flame, Bomb, GunTower };
  enum class BossType { bossQTE };

  // ---- Background music
  static void PlayMenuBGM() { music("MenuBGM"); }
  static void PlayLoginBGM() { music("LoginBGM"); }
  static void PlayBGM1() { music("BGM"); }
  static void PlayGameBGM();  // of a run, or of a PK fight
  static void PKMatch1() { music("PKmatch1"); }
  static void PlaySlogenDelay(float duration);  // the music of the menu, after so many seconds

  // ---- Panels and buttons
  static void PlayButtonClick() { panel("buttonClick"); }
  static void PlayBackButtonClick() { panel("backButtonClick"); }
  static void PlayPlanelSound() { panelAlone("panelSound"); }
  static void PlayChangePage() { panelAlone("changePageClip"); }
  static void PlayGetReward() { panelAlone("getRewardClip"); }
  static void PlayTreasureBoxEffect() { panelAlone("treasureBox"); }
  static void PlayShare() { fight("GameShare"); }
  static void PlayAlert() { panel("Alert"); }
  static void PlaySlogen() { panel("slogan"); }
  static void PlayLoadinSpeek() { panel("loadingSpeek"); }
  static void PlayMenuStart() { panel("clipMenuStart"); }
  static void PlayCGSound() { panel("CGSound"); }
  static void PlayDropCalls() { panel("clipDropCalls"); }

  // ---- Roles, by the number of the role
  static void PlayRoleUnlock(int role);  // or by its item
  static void PlayUnlockRole(int roleId) { panelAlone("roleUnlock", roleId); }
  static void PlayUpgradeRole(int roleId) { panelAlone("roleUpgrade", roleId); }
  static void PlayerRoleSelect(int roleId) { panelAlone("roleSelect", roleId); }
  static void PlayerRoleSound(int roleId, int skinId);
  static void PlayRoleEnter(int roleId);
  static void PlayQNSkin() { panel("clipQNSkin"); }
  static void PlayQPTSkin() { panel("clipQPTSkin"); }

  // ---- Gear, by its place among its kind
  static void PlayEquipmentUnlock(int equipID) { panelAlone("equipmentUpgrade", equipID); }
  static void PlayEquipmentUpgrade(int) { panelAlone("equipmentUpgrade"); }
  static void PlayEquipmentSelect(int equipID);
  static void PlayEquipmentOnly() { panel("equipmentOnly"); }
  static void PlayEquipmentEvolution() { panel("weaponEvolution"); }
  static void PlayBackpackUnlock(int backpackID) { panelAlone("backpackUnlock", backpackID); }
  static void PlayBackpackSelect(int backpackID) { panelAlone("backpackSelect", backpackID); }
  static void PlayBackpackUpgrade(int backpackID) { panelAlone("backpackUpgrade", backpackID); }
  static void PlayCompanionUnlock(int companionID) { panelAlone("companionUnlock", companionID); }
  static void PlayCompanionSelect(int companionID) { panelAlone("companionSelect", companionID); }
  static void PlayCompanionUpgrade(int companionID) { panelAlone("companionUpgrade", companionID); }
  static void PlayPetUnlock(int petID) { panelAlone("petUnlock", petID); }
  static void PlayPetUpgrade(int petID) { panelAlone("petUpgrade", petID); }
  static void PlayUpgradePet(int petId) { PlayPetUpgrade(petId); }
  static void PlaySelectPet(int petId);
  static void PlayJumpPet() { panel("petJump"); }
  static void PlayDownloadPet() { panelAlone("downloadPet"); }
  static void PlaySelectWing(int wingId) { panelAlone("wingSelect", wingId); }
  static void PlayWingUnlock(int wingId) { panelAlone("wingUnlock", wingId); }
  static void PlayWingUpgrade(int wingId) { panelAlone("wingUpgrade", wingId); }
  static void PlaySkillUpgrade(int skillID) { panel("skillUpgrade", skillID); }
  static void PlayGameShipUpgrade() { panelAlone("gameShipUnpgrade"); }
  static void PlayShipUpgrade() { fight("shipUpgradeButton"); }
  static void PlayUpgradeRider(int riderId);

  // ---- Gift packages
  static void PlayPackageWing() { panelAlone("PackageWing"); }
  static void PlayPackageRole() { panelAlone("PackageRole"); }
  static void PlayPackageCent() { panelAlone("PackageCent"); }
  static void PlayPackageDime() { panelAlone("PackageDime"); }
  static void PlayPackagePet() { panelAlone("PackagePet"); }
  static void PlayPackageCompanon() { panelAlone("PackageCompanion"); }
  static void PlayPackageAudio(int index) { panelAlone("packageAudio", index); }
  static void PlayPetGift();
  static void PlayGiftBag();

  // ---- The hero
  static void PalyRoleAttack(int roleIdx, int normalIdx);  // the blow by its place in the chain
  static void PlayRoleUltimateAttack(int roleID) { panelAlone("Finisher", roleID - 1); }
  static void PlaySkillSound(int skillID);
  static void PlayHurt() { fight("hurt"); }
  static void PlayDie() { panel("die"); }
  static void PlayResurrect();
  static void PlayHuman(Human type, float dealy, bool isLoop);  // a loop lasts until the next call
  static void StopHumanLoopAudio();
  static void PlayShift() { fight("shiftSound"); }
  static void PlaySlide() { fight("slideSound"); }
  static void PlayJump() { fight("jumpSound"); }
  static void PlayFly() { fight("fly"); }
  static void PlayDuck() { fight("duck"); }
  static void PlayRideShark();
  static void PlayEnterRainbow();
  static void PlayerScrollLeft();
  static void PlayerScrollRight();
  static void PlayerScrollUp();
  static void PlayerScrollDown();
  static void PlayerSound(MusicType type);

  // ---- Enemies, bosses and traps. A hurt sound is not repeated within `ts` or `dealy` seconds.
  static void PlayFireBall(FireBall type, float ts);
  static void PlayPeopleMonsterFire(HumanMonster type, float ts);
  // A loop ends with the scene at the latest.
  static void PlayThing(StoneType type, float dealy, bool isLoop);
  static void StopStoneLoopAudio();
  static void PlayEnemyEnterByIndex(int index) { panelAlone("enemyEnter", index); }
  static void PlayBossAudio(BossType type) { panel("BossAudio", int(type)); }
  static void PlayBossDie() { fight("BossDie"); }
  static void PlayBossTips() { fight("bossTips"); }
  static void PlayTrapAudio(Trap type) { panel("trapAudio", int(type)); }

  // ---- Things on the road
  static void PlayCoin();  // at most three at once
  static void PlayCollection() { fight("collection"); }
  static void PlayBomb() { fight("bomb"); }
  static void PlaySpringboardStart() { fight("SpringboardStart"); }
  static void PlaySpringboardEnd() { fight("SpringboardEnd"); }
  static void PlaySharkOutoffWater() { fight("SharkOutoffWater"); }
  static void PlayPlanFly() { panel("planFly"); }
  static void PlayBoxCrunch() { panel("boxCrunch"); }
  static void PlayBoxMonster() { panel("boxMonsterTalk"); }
  static void PlayGroundBomd() { panel("GameGroundBomd"); }
  static void PlayShootFly() { panel("GameShootFly"); }
  static void PlayShootEnemy() { panel("GameShootEnemy"); }
  static void PlayAshcan() { panel("GameAshcan"); }
  static void PlaySnivel() { panel("GameSnivel"); }
  static void PlayBullet() { panel("GameBullet"); }

  // ---- A run from its beginning to its end
  static void PlayOpenAudio(int index) { panelAlone("openAudios", index); }
  static void PlaySpeak(int id) { panelAlone("speak", id); }  // a line of a dialogue
  static void PlayEndTutorial();
  static void PlayGameOver() { panelAlone("gameoverClip"); }
  static void PlayWin() { panel("winResult"); }
  static void PlayDefalt();  // the run is lost
  static void PlayFail() { panel("GameFail"); }

  // ---- PK fights
  static void PKMatch2() { fight("PKmatch2"); }
  static void PKLoading1() { fight("PKloading1"); }
  static void PKLoading2() { fight("PKloading2"); }
  static void PKLoading3() { fight("PKloading3"); }
  static void PKOpeningSound(int index) { fight("PKOpening", index); }
  static void PKTeaching(int index) { fight("PKteaching", index); }
  static void PKFighting() { panel("PKfighting"); }
  static void OnPKDefendSound() { fight("PKdefense"); }
  static void PKUtimateStart() { fight("PKFinishStart"); }
  static void PKUtimateSkillSound(int roleID, int soundIndex);
  static void PKDeadSound() { fight("PK死亡音"); }
  static void PKTimeEnd() { fight("PKTimeEnd"); }
  static void PKWin() { fight("PKwin"); }
  static void PKfail() { fight("PKfail"); }
  static void PKend() { fight("PKend"); }
  static void PKStar() { fight("PKstar"); }
  static void PKWinner() { panelAlone("PKwinner"); }
  static void PKLose() { panelAlone("PKLose"); }
  static void PlayPKButtonError() { panelAlone("PKButtonWrong"); }

  // ---- Fishing
  static void PlayFishSuccess() { panelAlone("fishSuccess"); }
  static void PlayFishShot() { fight("fishShot"); }
  static void PlayFishCoin() { panel("fishCoin"); }

  void test_findNotUse();  // for developers: logs the clips that no key uses

  void onCreated() override;

 private:
  // On the UI source, together with its other sounds or alone; and on the game source.
  static void panel(std::string_view key, int index = 0) { PlayOneShotUI(key, false, index); }
  static void panelAlone(std::string_view key, int index = 0) { PlayOneShotUI(key, true, index); }
  static void fight(std::string_view key, int index = 0) { PlayOneShotGame(key, false, index); }
  static void music(std::string_view key) { PlayBackgroundMusicGame(key, true, true); }

  // A sound that comes too often: it is not heard again before its pause is over.
  class Pause {
   public:
    bool isOver() const;
    void begin(float seconds);

   private:
    double m_end = 0;
  };

  void silence() override;
  void Invoke_addNumberCoin() { ++m_numberCoin; }
  Routine menuMusicLater(float delay);
  Routine PlayResurrectDelay(float delay);

  Pause m_fireBallHurt, m_stoneHurt, m_humanHurt, m_speak;
  int m_numberCoin = 3;      // how many more coins may be heard now
  Ref<Object> m_Sound;       // copied for each sound of the hero that repeats
  Refs<Object> m_voices;     // those copies, as long as they are heard
  Ref<Object> m_stoneSteps;  // repeats the sound of a walking monster
  RoutineSlot m_menuMusic, m_resurrecting;
};
const Names& names(MusicManager::Human);
