// Keeps its object where another one is, on the axes that are chosen.
#pragma once

#include "engine/math/Math.h"
#include "engine/scene/Component.h"

class OstrunFollow : public Component {
 public:
  static const Class description;

  Ref<Object> target;
  bool isGlobal = true;  // else by local pose
  bool isRot = true;     // turns with it, too
  bool isPosX = true, isPosY = true, isPosZ = true;

  void SetFollow();  // at once, after a change of target

  void onFirstFrame() override;
  void onFrame() override;

 private:
  Vec3 selfVec{0};  // the other axes stay as they were at the start
};
