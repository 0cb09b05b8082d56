// The health of a boss, with a banner that announces him.
#pragma once

#include <map>
#include <vector>

#include "engine/base/Global.h"
#include "engine/scene/Component.h"

class GameRunBossUI final : public Component {
 public:
  static const Class description;

  static inline Global<std::vector<std::map<int, int>>>
      s_bossCount;  // of each wave, since the game was started
  static inline Global<int> s_bossIndex;
};
