// The pets of a package show themselves, one after the other, each with its sound.
#pragma once

#include "engine/animation/Animator.h"
#include "engine/base/Routine.h"

class UIPackagePetAnimation final : public Component {
 public:
  static const Class description;

  void AddAnimator();
  void RandomPlay();
  void begin();  // unless one is on already, which would hang in the air
  // For the objects around the pets.
  void PlayPet1Action() { playAction(1); }
  void PlayPet2Action() { playAction(2); }
  void PlayPet3Action() { playAction(3); }
  void PlayPet4Action() { playAction(4); }
  void PlayPet5Action() { playAction(5); }
  void SetPetStaticAction();
  void SetPetSelectAction();

  std::vector<Ref<Animator>> m_petAnimator;
  std::vector<int> m_listInt;  // those that were on lately
  int ind = -1;                // the one that is on now

  void onCreated() override;
  void onEnabled() override;

 private:
  Ref<Animator> petAt(int number) const;
  void playAction(int number);
  Routine CheckAnimatorFinish();
  bool isShowingItself() const;

  RoutineSlot m_waiting;
};
