// One of the two in a duel. He strikes, guards, rolls, is thrown about and performs his finisher in the same way whoever leads him:
// keys lead a `HeroFighter`, and `PKAIControl` leads itself. The table in Fighter.cpp says what happens when a state begins, and in
// each frame of it; FighterHits.cpp has what the other does to him.
//
//   if (fighter.UsePKRoll()) hideHint();
//   if (fighter.isReadyToRoll() && fighter.healthShare() < 0.5f) warn();
#pragma once

#include "engine/scene/Component.h"
#include "game/hero/action/ActionState.h"
#include "game/hero/action/AttackChain.h"
#include "game/hero/action/Attacker.h"
#include "game/pk/DuelFlight.h"
#include "game/pk/HitEffects.h"

class Duel;
class ModelControl;
class PetControl;
class PlayerAnimatorControl;
class PlayerModelController;
class SkillBase;
class SkillCaster;
enum class PlayerAnimatorEventType;

class Fighter : public Component, protected Attacker {
 public:
  static const Class description;
  explicit Fighter(std::string_view clock) : m_chain(*this, clock) {}  // it paces the effects of his blows

  // ---- Set by the scene. Speeds are metres a second.
  float runSpeed = 5.6f, defentMoveBackSpeed = 2, pkRollSpeed = 12, pkFinishRushSpeed = 8;
  float moveDamp = 16;      // how quickly he reaches his speed
  float sideOffset = 0.8f;  // half of the room that he takes
  float pkAiOffset = 0.3f;  // so far into the room of the other he may come
  float PKFinishStartTime = 0.5f;
  float PKFreezeTime = 0.35f, PKFreezeNormalTime = 0.2f;  // a hit holds him so long, at that share of a clip
  float doubleAttackTime = 0.3f;  // seconds before the end of a blow in which the next one can be asked for
  Ref<Object> groundCircle;       // marks him; may be none

  int role = 0, weapon = 1;  // the role from 0 on, the weapon from 1 on
  int maxHP = 1;
  Ref<PlayerModelController> model;
  Ref<SkillCaster> caster;
  Ref<PetControl> pet;                     // may be none
  Ref<Object> finishCamera, finishEffect;  // of his finisher

  float angerPower = 0;      // 100 allow a finisher
  float rollDelayTimer = 0;  // seconds until he can roll again
  bool hasWin = false;
  bool isPKSkilling = false;  // a skill of his own runs, not one of his pet

  void prepare(Object& body, int role);  // when his model exists
  void putOn(int weapon);                // with the blows that belong to it
  void open();                           // his part in the opening
  Fighter& other() const;

  // ---- His strength
  virtual int health() const = 0;
  virtual int defence() const = 0;
  virtual float blow() const = 0;  // what the next one is worth; by chance it is a critical one
  float healthShare() const { return float(health()) / float(maxHP); }
  float endurance() const;  // the share of each hit that he feels

  // ---- What he does
  ActionState curState() const { return m_state; }
  void SetState(ActionState state, int parameter = 0);
  bool CheckSpecialAttack();  // these answer whether it has begun
  bool CheckPKFinishAttack();
  bool UsePKRoll();

  bool isFree() const;  // he can do something else at once
  bool IsAttackState() const;
  bool CheckPKFinish() const;      // he performs or suffers a finisher
  bool isOnFinisherStage() const;  // away from the other place of the fight
  bool isHurt() const;             // a hit holds him
  bool IsRoll() const { return m_state == ActionState::Roll; }
  bool isGuarding() const { return m_state == ActionState::DefendMoveBack; }
  bool isReadyToRoll() const { return rollDelayTimer <= 0; }

  // ---- Where he is
  float place() const;     // along the road
  float distance() const;  // to the other
  float room() const;      // as near as this he comes to him
  float height() const { return m_flight.height(); }
  float speed() const { return m_moveSpeed; }  // along his facing
  bool isLeft() const;                         // he looks to the left
  float sign() const { return isLeft() ? -1.f : 1.f; }
  virtual void turn(bool toLeft);
  void faceOther();
  void setPlace(float z);
  void endSkill();  // he stands again

  // ---- What he suffers
  void takeSkill(const SkillBase& skill, float value);
  void takeBullet(int damage);
  void takeFinisher();           // at its end
  void followBlow(float speed);  // his hurt lasts as long as the blow that has hit him

  void showPet(bool isShown) const;
  void showCircle(bool isShown) const;
  void setPaused(bool isPaused) const;
  void onFrame() override;
  void onLateFrame() override;

 protected:
  virtual void setHealth(int value) = 0;
  virtual void onLoss(int loss) = 0;
  virtual void onStateBegins() {}
  virtual void steer() = 0;    // in each frame in which he is free
  virtual void steerBlow() {}  // in each frame of a chain of blows
  virtual void steerHurt() {}  // as long as a hit holds him
  virtual bool growsAngry() const { return true; }
  virtual void afterBlows() {}  // he stands unless these change his state
  virtual void afterHurt() {}
  virtual void afterFall() {}
  virtual void onTurned() {}
  virtual void onOtherSpent() {}  // the other has struck his last blow and can do nothing for a moment
  virtual void tell(const char* /*news*/) {}  // to the player
  virtual PlayerAllAttacksData attacks(const PlayerAllAttacksData& ofWeapon) const { return ofWeapon; }

  Duel& duel() const;
  PlayerAnimatorControl& animator() const;
  AttackChain& chain() { return m_chain; }
  void roll(int direction);  // 1 to the other, -1 away from him
  bool isWhirling() const;   // his skill lets him walk
  bool hasAttacks() const { return m_set >= 0; }
  void setModelSpeed(float speed) override;

 private:
  struct Rules;
  static const Rules kRules[];
  static const Rules& rulesOf(ActionState state);
  void leave(ActionState next);
  void goOn(void (Fighter::*choose)());
  void raise(PlayerAnimatorEventType type, int param1 = 0, int param2 = 0) const;
  bool isClipOver(std::string_view clip);  // also when it never comes

  // When a state begins. Each gets the parameter of `SetState`.
  void beginStand(int);
  void beginWalk(int);
  void beginGuard(int);
  void beginAttack(int);
  void beginSpecialAttack(int);
  void beginRoll(int direction);
  void beginHurt(int kind);
  void beginFlight(int);
  void beginFinisher(int);
  void beginRush(int);
  void beginFinishAction(int);
  void beginFinishHurt(int performer);
  void beginDead(int fall);
  void beginWin(int);
  template <PlayerAnimatorEventType type>
  void show(int parameter);

  // In each frame of it.
  void updateOpening();
  void updateFree();
  void updateSkill();
  void updateAttack();
  void updateRoll();
  void updateHurt();
  void updateFlight();
  void updateFinisher();
  void updateRush();
  void updateFinishAction();
  void updateFinishHurt();
  void updateWin();

  void walk();
  void keepApart();
  void beginNextBlow();
  void endAttack();
  void endRush(const char* news);

  int damage(float value, float share = 1) const;
  bool lose(int loss);  // true when it was the last that he had
  bool stands(float from, float to, float room) const;
  bool isOpenToBlows() const;
  void guard(int loss);
  void throwBack(const DuelFlight::Throw& hit, int kind);
  void holdPose(float seconds);
  void fly(float seconds);

  AnimatorControl& body() override;
  void setLunge(float speed) override { m_speed = speed; }
  bool isWayBlocked(const PlayerAttackData&) override { return false; }
  void onBlowBegins(int blow) override;
  void onBlowEnds() override;
  bool strike(const PlayerAttackData& key, bool isClosing) override;
  void onKeyCloses() override { m_hasStruck = false; }
  void shakeCamera(int shakeId) override;
  void pull(const EnemyAbsorbData&) override {}

  Ref<ModelControl> m_attacks;
  int m_set = -1;  // of attacks, which belongs to a weapon
  AttackChain m_chain;
  HitEffects m_hitEffects;
  Ref<Object> m_guardEffect, m_startEffect, m_rushEffect;

  ActionState m_state = ActionState::None;
  int m_changes = 0;                   // of his state
  bool m_hasJustChanged = false;       // then nothing hits him
  float m_time = 0;                    // seconds in this state
  float m_speed = 0, m_moveSpeed = 0;  // what he wants, and what he has reached; below 0 backward
  bool m_hasClip = false;              // that of his state has come
  float m_withoutClip = 0;             // seconds that a blow has waited for its own
  bool m_hasStruck = false;            // the present key of a blow has met the other
  int m_rollDirection = 1;

  DuelFlight m_flight;
  float m_ground = 0;                        // his height on it
  float m_circleHeight = 0;                  // above it
  float m_hold = 0;                          // seconds for which a hit still holds him
  bool m_isHeld = false;                     // in that pose
  bool m_isFalling = false, m_isUp = false;  // after a throw; he gets up again
  float m_hurtSpeed = 1;
  float m_skillRest = 0;  // seconds until a skill can hit him again
};
