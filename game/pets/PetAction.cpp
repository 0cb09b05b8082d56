/*
 * Runs the pet's states, while `PetControl` does the moving. `OnUpdate` sets speed and facing, the
 * control moves the pet, and `UpdateArrivedTarget` then checks whether a run is over. A fight
 * leads from standing through State_ReadyAttack, in which it approaches, to State_Attack, which
 * shoots in the next update and leaves again. These steps share `target`.
 */
#include "game/pets/PetAction.h"

#include "core/events/GameEventDispatcher.h"
#include "engine/base/Clock.h"
#include "engine/scene/Class.h"
#include "game/pets/PetAnimatorControl.h"
#include "game/pets/PetAnimatorEvent.h"
#include "game/pets/PetControl.h"
#include "game/pets/PetModelController.h"
#include "game/tutorial/TutorialManager.h"

const Class PetAction::description =
    Class::of<PetAction>("PetAction").FIELDS(PetAction, attack, attackInterval, attackDis);

void PetAction::onCreated() {
  petCtrl = object().get<PetControl>();
}

// Going through State_None makes `SetState` act even if the pet stood already, so wait and
// animation start afresh. A pet on its way back into the field keeps its state.
void PetAction::Init() {
  petCtrl->master->arm(*this);
  if (petCtrl->isChangeLimited) return;
  curState = State_None;
  SetState(State_Stand);
}

void PetAction::SetState(State newState) {
  // Repeating a state must not restart its animation or, in State_Stand, the wait for the next
  // shot.
  if (newState == curState) return;
  curState = newState;
  switch (newState) {
    case State_None:
      return;
    case State_Stand:
      petCtrl->currentSpeed = 0;
      curTime = attackInterval;
      return play(&PetAnimatorControl::playStand);
    case State_Run:
      follow();
      return play(&PetAnimatorControl::playRun);
    case State_ReadyAttack:
      return play(&PetAnimatorControl::playStand);
    case State_Attack:
      petCtrl->currentSpeed = 0;
      return;
    case State_Skill:
      petCtrl->currentSpeed = 0;  // or it would run on to the end of the field
      return GameEventDispatcher::dispatcherEvent(*petCtrl, PetAnimatorEvent(PetAnimatorEventType::Skill));
  }
}

void PetAction::OnUpdate() {
  if (curState == State_Stand) return stand();
  if (curState == State_Run) return void(follow());
  if (curState == State_ReadyAttack) return readyAttack();
  if (curState == State_Attack) return shoot();
}

// --- beside its master

void PetAction::stand() {
  if (CheckOutPlayerArea()) return SetState(State_Run);
  bool hasEnemy = findEnemy();
  // At the end of the field it stays although its place lies further on; otherwise it would switch
  // between running and standing.
  if (!hasEnemy && follow() && !petCtrl->CheckPetInSide()) return SetState(State_Run);
  if (TutorialManager::instance->isTutorial) return;
  // The wait runs down without an enemy, too, so one who comes later is attacked at once.
  if (curTime > 0)
    curTime -= Clock::delta();
  else if (hasEnemy)
    SetState(State_ReadyAttack);
}

// Answers whether it still has a way to go.
bool PetAction::follow() {
  // With a master's speed of 6 and a `moveSpeed` of 10 it runs at 16 until it is there, then at 6
  // to keep level with him.
  float way = petCtrl->wayToMaster(), ownSpeed = petCtrl->master->speed();
  bool isThere = std::abs(way) <= PetControl::kArrived;
  petCtrl->currentSpeed = isThere ? ownSpeed : ownSpeed + petCtrl->moveSpeed;
  if (!isThere) petCtrl->TurnTo(way);
  return !isThere;
}

void PetAction::UpdateArrivedTarget() {
  if (curState != State_Run) return;
  // This comes first because its place may lie beyond the end of the field, where it would never
  // arrive.
  if (petCtrl->CheckPetInSide()) return SetState(State_Stand);
  if (!petCtrl->CheckRunToTarget()) return;
  const PetMaster& master = *petCtrl->master;
  petCtrl->currentSpeed = master.speed();
  if (master.speed() == 0) SetState(State_Stand);
  petCtrl->TurnTo(master.sign());
}

bool PetAction::CheckOutPlayerArea() const {
  float way = petCtrl->master->position().z - object().position().z;
  return std::abs(way) > petCtrl->moveOffset;
}

// --- against enemies

bool PetAction::findEnemy() {
  // With a `moveOffset` of 2 and an `attackDis` of 1 the search reaches 3: it may stand 2 from its
  // master and shoot 1 further.
  target = petCtrl->master->findTarget(petCtrl->moveOffset + attackDis);
  return bool(target);
}

void PetAction::readyAttack() {
  if (!findEnemy()) return leaveFight();
  float way = target.point->position().z - object().position().z;
  petCtrl->TurnTo(way);
  if (std::abs(way) <= attackDis)
    SetState(State_Attack);
  else
    petCtrl->currentSpeed = petCtrl->moveSpeed;
}

void PetAction::shoot() {
  // The state changes before the shot, so that the attack animation is triggered after that of the
  // new state, and the attack ends even if the target is gone.
  leaveFight();
  if (!target || !target.fighter->object().isActive()) return;
  petCtrl->CreateBullet(target);
  play(&PetAnimatorControl::playAttack);
}

void PetAction::leaveFight() {
  SetState(CheckOutPlayerArea() ? State_Run : State_Stand);
}

void PetAction::play(void (PetAnimatorControl::*animation)()) const {
  const Ref<PetModelController>& model = petCtrl->petModelCtrl;
  if (model && model->aniControl) ((*model->aniControl).*animation)();
}
