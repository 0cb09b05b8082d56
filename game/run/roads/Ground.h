// One road object.
#pragma once

#include "engine/scene/Component.h"

class Ground final : public Component {
 public:
  static const Class description;

  Ref<Object> start, end;  // the poses of its first and last waypoint
  int sceneID = 1;
  int obstacleID = 0, buildID = 0;    // the schemes that it shows, counted from 1
  std::string key;                    // of the dialogues on it
  Ref<Ground> preGround, nextGround;  // its neighbours on the train

  void HideGround();  // puts away all that stands on it, and itself
};
