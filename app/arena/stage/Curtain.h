// Moves the two halves of the curtain apart when a game begins, and together when it is over.
//
//   co_await curtain->open();
#pragma once

#include "engine/animation/Motion.h"
#include "engine/scene/Component.h"

class Curtain : public Component {
 public:
  static const Class description;

  Ref<Object> left, right;  // the layout has them closed

  Motion open();
  Motion close();

 private:
  Motion part(float way, float seconds, Ease ease);
};
