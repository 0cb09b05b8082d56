// What the level mode sells: stamina.
#pragma once

struct ModelLevelConfig {
  static constexpr int physicPayConfigId = 42,
                       endLessPayConfigId = 43;  // ids of prices: for some points, and without end
  static constexpr int physicAdd = 10;           // so many points
};
