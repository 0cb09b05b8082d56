// The hero. It turns what the player wants into steps, and keeps the hero inside his field. What he does besides walking is
// in `PlayerAction`, what hits do to him in `HeroLife`.
//
//   if (PlayerControl::instance->OnHurt(*sender, HurtType::后退受伤, damage)) playSound();
//
// Whoever wants the hero to walk writes `holdKeyType` anew in every frame.
#pragma once

#include "engine/base/Singleton.h"
#include "engine/math/Math.h"
#include "engine/scene/Component.h"
#include "game/hero/control/DoublePress.h"
#include "game/hero/control/EnemyPush.h"
#include "game/hero/control/Finisher.h"
#include "game/hero/control/HeroLead.h"
#include "game/hero/control/HeroLife.h"

class CharacterMover;
class ModelControl;
class PlayerAction;
class PlayerModelController;
class PushCamera;
class ShipsControl;

enum class HoldDirKey { None, Left, Right };
enum class TurnDir { Left = 1, Right = 2 };
enum class HurtType { 普通受伤, 后退受伤, 后退击飞受伤 };  // a flinch; thrown back; thrown back and up

class PlayerControl final : public Component {
 public:
  static const Class description;
  static inline Singleton<PlayerControl> instance;

  // Set by the scene.
  float runSpeed = 6;
  float pkRollSpeed = 12;
  float moveDamp = 5;                           // how quickly he reaches his speed
  float sideOffset = 1;                         // how far he stays from the ends of his field
  float resurrectKeyframe = 0.5f;               // the moment of his revival that throws the enemies back
  Ref<Object> ownerArrow;                       // a mark above him
  Ref<Object> deadLeftTarget, deadRightTarget;  // where the camera goes when he dies
  CameraSplineData deadSplineData;
  Ref<PushCamera> pushCamera;  // the close-up of an offer; may be none
  Ref<Object> endSkillCamera;  // of finishers
  std::vector<Ref<Object>> endSkillStartPoints, endSkillEndPoints;
  std::vector<EndSkillSoundData> endSkillSounds;

  Ref<Object> trans;  // the hero's own object
  Ref<PlayerAction> playerAction;
  Ref<PlayerModelController> characterModelCtrl;
  Ref<ShipsControl> shipsContrl;
  Ref<ModelControl> modelControl;

  HoldDirKey holdKeyType = HoldDirKey::None;
  TurnDir turnDir = TurnDir::Right;
  float xOffset = 0;               // where he was made, across the road
  bool hasWin = false;             // the last enemy has fallen, and nothing harms him any more
  bool stateFrameProtect = false;  // his state has changed in this frame

  void Init(const Ref<ModelControl>& attacks);  // when his model exists

  HeroLead lead{*this};  // whoever takes his input or his direction asks here
  bool EnableInput() const { return m_isReady && lead.hasButtons(); }  // the player's buttons work
  bool isAutoMove() const { return lead.isTakenBy(Leader::Ride); }
  bool isPush() const { return lead.isTakenBy(Leader::Offer); }
  bool CloseButtonEvent() const;
  bool CloseSkillButtonEvent() const;
  bool CloseSkillButtonEventIgnorePause() const;

  // Along the road. Speeds count along the facing.
  bool IsOnRoad() const;  // nothing throws or carries him
  bool IsFree() const { return IsUp() && !lead.isTaken() && IsOnRoad(); }
  void StandEvent();
  void halt();  // at once, even if he has set off in this frame
  void stop();
  void move(float way);
  float CurrentSpeed() const { return m_currentSpeed; }
  void CurrentSpeed(float speed) { m_currentSpeed = speed; }
  float sign() const { return IsDirectLeft() ? -1.f : 1.f; }
  Vec3 GetForwardDirect() const;
  Vec3 GetRelativeForwardDirect(const Object& target) const;  // toward it
  Vec3 GetPlayerOffset(float x, float y, float z) const;      // right, up, and along the facing
  bool IsDirectLeft() const { return turnDir == TurnDir::Left; }
  void TurnLeft() { turn(TurnDir::Left); }
  void TurnRight() { turn(TurnDir::Right); }
  void TurnRound();  // mirrors him
  void FixDir();     // mirrors him if he does not look as `turnDir` says
  void SetPlayerLimited(float left, float right);
  float inField(float z) const;  // the nearest place to which he can go
  void stayInField();            // he stands there at once
  bool IsInSide() const;
  Ref<Object> GetTargetTrans() const;  // whom enemies go for

  // Hits. `OnHurt` answers whether the hit counted.
  bool OnHurt(const Object& sender, HurtType type, float damage) { return m_life.hurt(sender, type, damage); }
  void OnDead() { m_life.die(); }
  void PlayFailEvent() { m_life.fail(); }
  void Resurrection() { m_life.revive(); }
  bool IsUp() const { return m_life.isUp(); }  // false while he lies there or gets up, and a camera flies
  void RefreshCombo(int count);

  void StartEnemyPush(Enemy& enemy, const Ref<Object>& pushPoint, float range) {
    m_push.begin(enemy, pushPoint, range);
  }
  void StopEnemyPush(Enemy& enemy, HurtType type, float damage) { m_push.end(enemy, type, damage); }

  void PlayEndSkill(Enemy& enemy, const std::string& clip) { m_finisher.begin(enemy, clip); }
  void StopEndSkill(Enemy& enemy) { m_finisher.end(enemy); }
  void PauseEndSkillCameraAni() { m_finisher.setPaused(true); }
  void ResumeEndSkillCameraAni() { m_finisher.setPaused(false); }

  void ShowAttackDefendEffect(bool isWakeUp, bool isAttack, bool isDefend);
  void StopAttackDefendEffect() { m_strengthening.stop(); }
  void ShowPet() { showPet(true); }
  void HidePet() { showPet(false); }

  void onCreated() override;
  void onFrame() override;
  void onLateFrame() override { m_finisher.update(); }
  void onContactEnter(Collider& other) override;
  void onContactStay(Collider& other) override;

 private:
  void UpdateEvent();
  bool mustStand() const;
  void runEvent(TurnDir side, bool isDouble);
  void turn(TurnDir side);
  void updateMove();
  void showPet(bool show);
  bool isCarried() const { return isAutoMove() || isPush(); }
  Routine strengthen(bool isWakeUp, bool isAttack, bool isDefend);
  void OnPlayerChanged();
  void OnPetLevelUp();

  bool m_isReady = false;
  float m_currentSpeed = 0, m_moveSpeed = 0;  // what he wants, and what he has reached
  float m_leftLimited = 0, m_rightLimited = 0;
  float m_sinceHit = 0;  // real seconds
  float m_comboTime = 1;
  int m_comboCount = 0;

  Ref<CharacterMover> m_mover;
  DoublePress m_doublePress;
  HeroLife m_life{*this};
  EnemyPush m_push{*this};
  Finisher m_finisher{*this};
  RoutineSlot m_strengthening;
};
