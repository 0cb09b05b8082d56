// Shakes a panel, as when the hero's wings become stronger.
#pragma once

#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"

class UIShakeManger final : public Component {
 public:
  static const Class description;
  static inline Singleton<UIShakeManger> s_instance;

  void ShakePanel() {}
};
