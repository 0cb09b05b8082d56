// Five pets in a row: one moves forward, all others backward, and every few seconds it is another one's turn.
#pragma once

#include "engine/animation/Animator.h"

class petamiation final : public Component {
 public:
  static const Class description;

  void animation();  // finds the animators
  void plays();
  void speeds();
  void random();
  void time1();

  Ref<Object> pet1, pet2, pet3, pet4, pet5;  // set by the layout
  double times = 0;                          // of the last turn
  int rans = 1;                              // whose turn is next, from 1 on

  void onEnabled() override;
  void onFrame() override { time1(); }

 private:
  void forward(int pet);

  Ref<Animator> m_pets[5];
};
