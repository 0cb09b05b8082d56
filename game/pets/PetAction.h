// What a pet does: it stands beside its master, catches up with him, or goes for the nearest enemy and shoots.
#pragma once

#include "game/pets/PetMaster.h"

class PetAnimatorControl;
class PetControl;

class PetAction final : public Component {
 public:
  static const Class description;

  enum State { State_None, State_Stand, State_Run, State_ReadyAttack, State_Attack, State_Skill };

  // In a run the level of the pet decides the first two.
  int attack = 10;           // the damage of a bullet
  float attackInterval = 1;  // seconds between two shots
  float attackDis = 1;       // so near to an enemy it shoots

  void Init();
  void SetState(State newState);
  void OnUpdate();
  void UpdateArrivedTarget();       // after it has moved
  bool CheckOutPlayerArea() const;  // too far from its master

  void onCreated() override;

 private:
  void stand();
  void readyAttack();
  void shoot();
  bool follow();
  bool findEnemy();
  void leaveFight();
  void play(void (PetAnimatorControl::*animation)()) const;

  Ref<PetControl> petCtrl;
  PetTarget target;
  State curState = State_None;
  float curTime = 0;  // until the next shot
};
