// What the hero does: he stands, runs, strikes, is hurt. Others change it through `SetState` only. The table in the .cpp file
// says what happens when a state begins, and in each frame of it.
#pragma once

#include "game/enemies/fields/EnemyTrackInfo.h"
#include "game/hero/action/ActionState.h"
#include "game/hero/action/HeroAttack.h"
#include "game/hero/action/Jump.h"
#include "game/hero/action/Knockback.h"
#include "game/hero/action/MovementBehaviour.h"

class CameraParameterRecorder;
class PlayerAnimatorControl;
class PlayerControl;
class PlayerModelController;
enum class PlayerAnimatorEventType;
struct BounceCameraEffectData;

class PlayerAction final : public MovementBehaviour {
 public:
  static const Class description;

  // Set by the scene.
  std::string hurt1AnimName = "Hurt1", hurt2AnimName = "Hurt2";  // a flinch; thrown back
  std::string specialAttackAnimName = "SpecialAttack";           // the tag of its states
  float doubleAttackTime = 0.1f;  // seconds before the end of a blow in which a press asks for the next one
  // What he plays on the back of a boss.
  std::string QTEArmWeakFailAnimName = "QTE_Fail", QTEActionAnimName = "QTE_出场_player",
              QTEHeadWeakFailAnimName = "QTE_QTE2_player";
  float hurtHeight = 0, hurtDistance = 0;  // how far a hit throws him
  float hurtKeyframe = 1;                  // the share of the clip in which he flies
  float bounceFallAnimTime = 0.433f;       // seconds before the end of a jump in which he lands
  float goAnimShowTime = 5;                // seconds of standing until an arrow sends the player on
  bool openAutoRun = false;                // between two fields he runs by himself

  ActionState curState = ActionState::None;
  float curHurtHeight = 0;      // how high he is in the air
  bool isBounceToBoss = false;  // he walks on the back of a boss

  void Init();
  void OnUpdate();  // in each frame of a run
  void ChangeWeaponEffect(int weaponId) { m_attack.takeWeapon(weaponId); }

  void SetState(ActionState state, int parameter = 0);
  void force(ActionState state);                             // even if he has begun to walk in this frame
  void SetStateSkillNext(ActionState state, int parameter);  // in the course of a skill

  // The player's buttons. These answer whether something has begun.
  void CheckDoubleAttack() { m_attack.press(); }
  bool CheckSpecialAttack() { return m_attack.pressSpecial(); }
  bool UsePKRoll();
  void TurnDirById(int turnId) { m_attack.turnLater(TurnDir(turnId)); }  // with the next blow

  bool IsAttackState() const;
  bool IsHurtState() const { return curState == ActionState::Hurt; }
  bool IsForceHurtState() const;  // he is thrown back
  bool IsRoll() const { return curState == ActionState::Roll; }
  bool isMoveState() const { return curState == ActionState::Run; }
  bool IsEndSkillState() const { return curState == ActionState::EndSkill; }
  bool IsBounceState() const { return curState == ActionState::Bounce; }
  bool IsPlayerCanDead() const;  // he is not in the air, nor on a boss
  bool LockButtonState() const;  // he neither walks nor strikes
  bool SkillLockButtonState() const;
  bool CantPlayerHurt() const;

  void SetHurtType(int type) { m_hurtType = type; }  // of `HurtType`
  void SetHurtDirection(bool isLeft) { m_isHurtLeft = isLeft; }

  // Asks his model to play something.
  void raise(PlayerAnimatorEventType type, int param1 = 0, int param2 = 0);
  void finish();  // the state has come to its natural end

  // ---- Jumps. Something on the road throws him: `recorder` may be none, and `cameraData` too.
  void BounceToPosition(const Ref<CameraParameterRecorder>& recorder, bool isCameraMode,
                        const BounceCameraEffectData* cameraData, Vec3 start, Vec3 target, float speed,
                        float gravity, float delay);
  // Onto the back of a boss. `speedY` is his speed upward at the start.
  void BounceToPosition(Vec3 start, Vec3 target, float totalTime, float speedY, float gravity);
  int GetBounceState() const;  // for the cameras: 1 while he rises, 2 while he falls, 0 if they don't follow

  // ---- The back of a boss
  void SetTrackInfo(const EnemyTrackInfo& track);
  bool UpdateRunOnBoss(float distance);  // false when he is not there

  bool isAutoRunning() const { return m_isAutoRunning; }
  void StartAutoRun();
  void EndAutoRun();

  const PlayerAttackData* GetLastAttackData() const {
    return m_attack.lastKey();
  }  // of his chain; may be none
  void CheckCurHurtEnemy(const EnemyBase& enemy) { m_attack.refresh(enemy); }

 private:
  struct Rules;
  static const Rules kRules[];
  static const Rules& rulesOf(ActionState state);

  bool isRefused(ActionState next) const;
  void leave();
  void land();

  // When a state begins. Each gets the parameter of `SetState`.
  void beginStand(int);
  void beginRun(int);
  void beginAttack(int);
  void beginSpecialAttack(int weapon);
  void beginHurt(int kind);
  void beginRoll(int direction);
  void beginBounce(const Jump::Arc& arc);
  void beginBossClip(int);
  template <PlayerAnimatorEventType type>
  void show(int parameter);

  // In each frame of it.
  void updateStand();
  void updateRun();
  void updateAttack();
  void updateHurt();
  void updateRoll();
  void updateBounce();
  void updateFall();
  void updateBossClip();

  void endBounce();
  void landAtOnce();
  void standOnBoss();
  void beginKnockback(const std::string& clip);
  void fly();

  std::vector<int> attackGroupId() const { return m_attack.groupOrder(); }
  void setAttackGroupId(const std::vector<int>& order) { m_attack.groupOrder() = order; }

  Ref<PlayerControl> m_hero;
  Ref<PlayerModelController> m_model;
  Ref<PlayerAnimatorControl> m_body;

  HeroAttack m_attack{*this};

  float m_standTime = 0;  // seconds until the arrow shows
  bool m_isAutoRunning = false;

  Knockback m_knockback;
  bool m_isThrown = false, m_hasHurtClip = false;
  float m_hurtTime = 0;                // seconds
  int m_hurtKind = 0, m_hurtType = 0;  // 0: a flinch
  bool m_isHurtLeft = false;           // whoever hit him stands to his right

  Jump m_jump;
  bool m_isBouncing = false, m_isBounceEnding = false;  // he has left the ground; he is about to land
  bool m_isBounceCameraMode = false;
  Ref<CameraParameterRecorder> m_recorder;
  EnemyTrackInfo m_track;  // on the boss

  bool m_hasRollClip = false;
  std::string m_bossClip;
  bool m_hasBossClip = false;
};
