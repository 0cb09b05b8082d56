// The one instance of whatever derives from it, in a scene that holds such a thing.
#pragma once

#include "engine/scene/SceneSingleton.h"

class BehaviorSingleton : public SceneSingleton<BehaviorSingleton> {
 public:
  static const Class description;
};
