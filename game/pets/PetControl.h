// The pet that fights beside the hero. It follows him along the road, stays in his field, and shoots at whoever comes near.
#pragma once

#include "engine/base/Asset.h"
#include "engine/base/Singleton.h"
#include "engine/math/Math.h"
#include "engine/scene/Component.h"

class EnemyBase;
class PetModelController;
struct Template;

class PetControl final : public Component {
 public:
  static const Class description;
  static inline Singleton<PetControl> instance;

  // Set by the hero's template. Distances are along the road.
  float moveOffset = 2;       // so far from the hero it may stand
  float runTargetOffset = 1;  // so far behind him it stops
  float moveSpeed = 10;       // so much faster than he it catches up
  float sideOffset = 1;       // from the ends of the field
  float outScreenSpeed = 20;  // back into the field
  float xOffset = 0, yOffset = 0;
  float attackDis = 1;  // so near it comes to its target

  Ref<PetModelController> petModelCtrl;
  bool isFollowPlayer = false;  // not while the hero climbs on a boss

  void Init(int petId);  // from 0 on
  void Reset();          // beside the hero, on a new road
  void SetPetLimited(float left, float right);
  void ClosePush();  // the offer for which it has shown itself is over
  void StartSkill();
  void StopSkill() { SetState(State::Stand); }

  void onCreated() override { instance = this; }
  void onLateFrame() override;

 private:
  enum class State { Stand, Run, ReadyAttack, Skill };

  void SetState(State state);
  void stand();
  void run();
  void attack();
  void shoot(EnemyBase& enemy, const Ref<Object>& target);
  void showOffer();
  void placeBesideHero();
  void moveWithin(float seconds);
  void turnTo(float z);
  void mirror();
  float followPoint() const;
  float z() const;
  float facing() const { return m_isLeft ? -1.f : 1.f; }

  State m_state = State::Stand;
  bool m_isLeft = false;
  float m_speed = 0;
  float m_left = 0, m_right = 0;  // where it may be
  bool m_isReturning = false;     // the field has moved on without it
  bool m_isPush = false;          // it shows itself at an offer
  Asset<Template> m_bullet;
  Ref<Object> m_shootPoint;  // without one it does not shoot
  int m_attack = 10;
  float m_attackInterval = 1, m_curTime = 0;  // seconds between two shots, and until the next
};
