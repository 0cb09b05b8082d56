// Serves the tools for roads: the one instance of any class that derives from it, if the scene holds one.
#pragma once

#include "engine/scene/SceneSingleton.h"

class BehaviorSingleton : public SceneSingleton<BehaviorSingleton> {
 public:
  static const Class description;
};
