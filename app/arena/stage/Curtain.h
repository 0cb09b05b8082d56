// The two halves of the curtain, which part when a game begins and meet when it is over.
//
//   co_await curtain->open();
#pragma once

#include "engine/animation/Motion.h"
#include "engine/scene/Component.h"

class Curtain : public Component {
 public:
  static const Class description;

  Ref<Object> left, right;  // closed, as the layout has them

  Motion open();
  Motion close();

 private:
  Motion part(float way, float seconds, Ease ease);
};
