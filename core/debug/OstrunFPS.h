// Shows how many frames a second there are.
#pragma once

#include "engine/math/Math.h"
#include "engine/scene/Component.h"

class OstrunFPS : public Component {
 public:
  static const Class description;

  Rect labRec{10, 10, 100, 32};
  Rgba fontColor{1, 0, 0, 1};
  int fontSize = 28;

  float fpsNum = 0;  // over the last half second

  void onCreated() override;
  void onFrame() override;
  void onOverlay() override;

 private:
  int count = 0;   // frames of the present half second,
  float time = 0;  // and how much of it has passed
};
