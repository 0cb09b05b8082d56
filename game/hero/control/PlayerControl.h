// The hero. It walks where the player wants, runs what the hero does, and takes the hits.
//
//   if (PlayerControl::instance->OnHurt(*sender, HurtType::后退受伤, damage)) playSound();
//
// Whoever wants the hero to walk writes `holdKeyType` anew in every frame.
#pragma once

#include "engine/base/Singleton.h"
#include "engine/math/Math.h"
#include "engine/scene/Component.h"

class Enemy;
class ModelControl;
class PlayerAction;
class PlayerModelController;
class ShipsControl;

enum class HoldDirKey { None, Left, Right };
enum class TurnDir { Left = 1, Right = 2 };
enum class HurtType { 普通受伤, 后退受伤, 后退击飞受伤 };  // a flinch; thrown back; thrown back and up

class PlayerControl final : public Component {
 public:
  static const Class description;
  static inline Singleton<PlayerControl> instance;

  Ref<Object> trans;  // the hero's own object
  Ref<PlayerAction> playerAction;
  Ref<PlayerModelController> characterModelCtrl;
  Ref<ShipsControl> shipsContrl;
  Ref<Object> pushCamera;  // the close-up of an offer; none yet

  float runSpeed = 6, sideOffset = 1, xOffset = 0;
  HoldDirKey holdKeyType = HoldDirKey::None;
  TurnDir turnDir = TurnDir::Right;
  bool isAutoMove = false;  // something carries the hero
  bool isPush = false;      // an offer holds the hero
  bool hasWin = false;

  void Init(const Ref<ModelControl>& /*modelControl*/) {}

  // Whether the player's buttons work.
  bool EnableInput() const { return true; }
  void EnableInput(bool /*enabled*/) {}
  bool CloseButtonEvent() const { return false; }
  bool CloseSkillButtonEvent() const { return false; }
  bool CloseSkillButtonEventIgnorePause() const { return false; }

  // Along the road. Speeds count along the facing.
  void StandEvent() {}
  float CurrentSpeed() const { return 0; }
  void CurrentSpeed(float /*speed*/) {}
  Vec3 GetForwardDirect() const { return kForward; }
  Vec3 GetRelativeForwardDirect(const Object& /*target*/) const { return kForward; }
  Vec3 GetPlayerOffset(float x, float y, float z) const { return {x, y, z}; }
  bool IsDirectLeft() const { return turnDir == TurnDir::Left; }
  void TurnLeft() {}
  void TurnRight() {}
  void TurnRound() {}
  void SetPlayerLimited(float /*left*/, float /*right*/) {}
  Ref<Object> GetTargetTrans() const { return trans; }  // whom enemies go for

  // Hits. `OnHurt` answers whether the hit counted.
  bool OnHurt(const Object& /*sender*/, HurtType /*type*/, float /*damage*/) { return false; }
  void OnDead() {}
  void PlayFailEvent() {}
  void Resurrection() {}
  void RefreshCombo(int /*count*/) {}

  // An enemy takes the hero along, until it lets go with a last hit.
  void StartEnemyPush(Enemy& /*enemy*/, const Ref<Object>& /*pushPoint*/, float /*range*/) {}
  void StopEnemyPush(Enemy& /*enemy*/, HurtType /*type*/, float /*damage*/) {}

  // The finisher on one enemy, which this enemy directs.
  void PlayEndSkill(Enemy& /*enemy*/, const std::string& /*clip*/) {}
  void StopEndSkill(Enemy& /*enemy*/) {}
  void PauseEndSkillCameraAni() {}
  void ResumeEndSkillCameraAni() {}

  void ShowAttackDefendEffect(bool /*isWakeUp*/, bool /*isAttack*/, bool /*isDefend*/) {}
  void StopAttackDefendEffect() {}
  void ShowPet() {}
  void HidePet() {}

  void onCreated() override { instance = this, trans = &object(); }
};
