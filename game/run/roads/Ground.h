// Stands on each road object. Roads on a train are linked with those before and behind them.
#pragma once

#include "engine/scene/Component.h"

class Ground final : public Component {
 public:
  static const Class description;

  Ref<Object> start, end;  // where the middle line begins and ends
  int sceneID = 1;
  int obstacleID = 0, buildID = 0;  // the schemes that it shows, counted from 1
  std::string key;                  // of the dialogues on it
  Ref<Ground> preGround, nextGround;

  void PlaceAt(const Object& anchor);  // its start comes to where that is
  void HideGround();                   // puts away what stands on it, and then the road itself

  void onFrame() override;
};
