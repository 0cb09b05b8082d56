// The model of a role: its weapons, its wings, its golden armour, and the animations of all of them. It stands in runs and
// in the menus, which call its operations by name.
#pragma once

#include "core/toolkit/CommonTools.h"
#include "engine/base/Routine.h"
#include "engine/scene/Component.h"

class PlayerAnimatorControl;
class WingAnimatorControl;
struct PlayerAnimatorEvent;
struct Sender;

class PlayerModelController final : public Component {
 public:
  static const Class description;

  Ref<Object> modelTrans;  // the figure that moves; the first child, unless the template names another one
  Ref<PlayerAnimatorControl> aniControl;
  Ref<WingAnimatorControl> wingControl;
  bool isWingShow = true;  // the player wants to see them
  int playerId = 0;        // the role, from 0 on

  // Set by the template: moments of clips, one for each role.
  std::vector<float> wingEffectKeyframe, weaponChangeKeyframe;
  float wingLevelUpKeyframe = 0.5f;

  // To be called once for each model, in this order.
  void init();
  void LoadAndShowEffect(int role);
  void ChangeAnimatorController(int role);

  void SetPlayerId(int role) { playerId = role; }
  Ref<Object> CreatePlayerEffect(const std::string& path);  // none when there is no such effect
  void ShowAttackEffect(int role);

  void PutOnWeapon(int weaponId);  // 1 to 3; any other hides all weapons
  void ShowWing(bool show);
  void ShowGoldDress(bool showGold);
  bool CheckWingShow() const;
  void PlayHurtEffect();

  // On the body, and on the wings while they show.
  void SetInteger(std::string_view name, int value);
  void ResetTrigger();
  void SetAnimatorSpeed(float speed);
  void PlayOpenning(const std::string& state) { play(state); }
  void PlayEnterScene(const std::string& state) { play(state); }
  void PlayUIStand(int weaponId);
  void PlaySelect(int weaponId);

  // On the body alone.
  void PlayPKFinishStart();
  void PlayPKFinishRush();
  void PlayPKFinishAction();
  void PlayHurtFlyFall();

  void playSkill(int skillId);
  void playSkillNext(int skillId);
  void playSkillBQ();

  // What the menus show when the player chooses or improves something.
  void playSelectRoleAni(int weaponId);
  void playWakeUp(int weaponId);
  void playSwingWeapon(int weaponId);
  void playWingLevelUp(int weaponId);
  void playGoldDressRoleAni(int weaponId);

  void onCreated() override;

 private:
  static constexpr int kWeapons = 3;

  void findParts();
  void fitWingEffects();
  void bindAnimators();
  template <class Use>
  void onAnimators(Use use);
  void play(const std::string& state);
  void onAnimatorEvent(const Sender& sender, const PlayerAnimatorEvent& event);

  Routine startWingEffect();
  Routine changeWeapon(int weaponId);
  Routine breakScreenLater();

  CommonTools::Objects m_weapons[kWeapons];
  CommonTools::Objects m_normalDress, m_goldDress;
  // Shown when a role is chosen with its first weapon, or with another one.
  CommonTools::Objects m_select1, m_select2;
  Ref<Object> m_wing, m_brokenScreen;
  CommonTools::Effects m_hurtParticles, m_wingParticles;
  RoutineSlot m_wakingUp, m_swinging, m_breaking;
};
