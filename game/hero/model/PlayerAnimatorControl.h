// What a role can play: one operation for each animation. Requests come as events, and `play` finds the operation.
#pragma once

#include "game/hero/model/AnimatorControl.h"

struct PlayerAnimatorEvent;

class PlayerAnimatorControl : public AnimatorControl {
 public:
  static const Class description;

  void play(const PlayerAnimatorEvent& event);

  void playStand() { SetTrigger("IsStand"); }
  void playRun() { playAtOnce("IsRunning"); }
  void playBackRun() { playAtOnce("IsBackRunning"); }
  void playAttack(int attackGroupId, int attackId);
  void playHurt(int hurtId) { playWith("IsHurt", "hurtId", hurtId); }
  void playDead() { SetTrigger("IsDead"); }
  void playResurrection() { SetTrigger("IsResurrect"); }
  void playSuccess() { SetTrigger("IsSuccess"); }
  void playFail() { SetTrigger("IsFail"); }
  void playPush() { SetTrigger("IsPush"); }

  void playSkill(int index);
  void playSkillNext(int next) { SetInteger("skillNext", next); }
  void playSkillBQ() { SetTrigger("IsSkillBQ"); }
  void playSpecialAttack(int weaponId) { playWith("SpecialAttack", "weaponId", weaponId); }

  void playCG() { SetTrigger("IsCG"); }
  void playFall() { playInAir("IsFall"); }
  void playBounce() { playInAir("IsBounce"); }
  void playFallGround() { SetBool("isFallGround", true); }

  // In the menus.
  void playSelectRoleAni(int weaponId) { playWith("IsSelect", "weaponId", weaponId); }
  void playWakeUp(int weaponId) { playWith("IsWakeUp", "weaponId", weaponId); }
  void playSwing(int weaponId) { playWith("IsSwing", "weaponId", weaponId); }
  void playWingLevelUp(int weaponId) { playWith("IsWingLevelUp", "weaponId", weaponId); }

  // In PK fights.
  void PlayPKFinishStart() { SetTrigger("PKFinishStart"); }
  void PlayPKFinishRush() { SetTrigger("PKFinishRush"); }
  void PlayPKFinishAction() { SetTrigger("PKFinishAction"); }
  void PlayPKFinishHurt(int hurtId) { playWith("PKFinishHurt", "hurtId", hurtId); }
  void playPKRoll(int rollDir) { playWith("PKRoll", "PKRollDir", rollDir); }  // 1 forward, -1 backward
  void playHurtFlyUp() { SetTrigger("HurtFlyUp"); }
  void playHurtFlyFall();
  void playHurtFlyStand() { SetTrigger("HurtFlyStand"); }
  void playDefendHurt() { SetTrigger("DefendHurt"); }
  void playPKStart() { SetTrigger("PKStart"); }
  void playPKWin() { SetTrigger("PKwin"); }
  void playPKDeadGround(int id) { playWith("PKDeadGround", "deadGroundId", id); }

  void SetAnimAtTime(float normalTime);  // of the state that plays
  void StopTransition();                 // a blend ends now, so that the next one can begin

 private:
  void playWith(std::string_view trigger, std::string_view parameter, int value);
  void playAtOnce(std::string_view trigger);
  void playInAir(std::string_view trigger);
};

// The wings move with the body: they know the same states.
class WingAnimatorControl final : public PlayerAnimatorControl {
 public:
  static const Class description;
};
