// What the level mode sells: stamina.
#pragma once

struct ModelLevelConfig {
  static constexpr int physicAdd = 10;  // the points of one purchase

  // Ids of prices.
  static constexpr int physicPayConfigId = 42;
  static constexpr int endLessPayConfigId = 43;  // for stamina without end
};
