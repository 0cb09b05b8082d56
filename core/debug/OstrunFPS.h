// Shows the number of frames per second.
#pragma once

#include "engine/math/Math.h"
#include "engine/scene/Component.h"

class OstrunFPS : public Component {
 public:
  static const Class description;

  Rect labRec{10, 10, 100, 32};
  Rgba fontColor{1, 0, 0, 1};
  int fontSize = 28;

  float fpsNum = 0;  // measured over half a second

  void onCreated() override;
  void onFrame() override;
  void onOverlay() override;

 private:
  int count = 0;   // frames since the last result
  float time = 0;  // seconds since the last result
};
