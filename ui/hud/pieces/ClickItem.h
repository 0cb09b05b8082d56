// A thing that the player can tap for a short time, and whose colour tells how long he still can.
#pragma once

#include "engine/base/Routine.h"
#include "engine/math/Math.h"
#include "engine/scene/Component.h"

class ClickItem final : public Component {
 public:
  static const Class description;

  double startTime = 0;  // of the real clock
  float lifeTime = 0;    // seconds
  Vec3 position{0};
  float clickDistance = 0;
  bool isShow = true;  // its time is not over
  int id = 0;

  void SetPosition(Vec3 position);
  void SetSprite(const std::string& spriteName);
  void Updata();  // in each frame
  void Hide();
  Routine ClickDestroy();  // was tapped
};
