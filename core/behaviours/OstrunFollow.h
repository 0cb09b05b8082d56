// Keeps its object at the place of another object, on the chosen axes only.
#pragma once

#include "engine/math/Math.h"
#include "engine/scene/Component.h"

class OstrunFollow : public Component {
 public:
  static const Class description;

  Ref<Object> target;
  bool isGlobal = true;  // if false, local positions and rotations are used
  bool isRot = true;     // also takes over the rotation
  bool isPosX = true, isPosY = true, isPosZ = true;

  void SetFollow();  // follows a new target at once

  void onFirstFrame() override;
  void onFrame() override;

 private:
  Vec3 selfVec{0};  // on the axes that are not chosen, the position from the start
};
