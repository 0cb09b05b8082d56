// A skill as it is on one level, for panels that show it there.
#pragma once

#include "ui/gear/skills/SkillConfig.h"

struct AdditionCount;

class SkillV2 {
 public:
  explicit SkillV2(std::shared_ptr<const SkillConfig> config) : config(std::move(config)) {}

  std::shared_ptr<const SkillConfig> config;

  float cdTime = 10, duration = 2, distance = 50, hurtValue = 0;
  int count = 0;

  // Here levels count from 0. Beyond the highest one all values are 0.
  void initByLevel(int level);
  float getCDTimeByLevel(int level) const { return config->cdTimeStr.exact(level + 1); }
  float getDurationByLevel(int level) const { return config->durationStr.exact(level + 1); }

  void add_count(const AdditionCount& sum);  // the bonuses for skills

  std::shared_ptr<Item> Iitem() const { return config->Iitem(); }
};
