// How well opponents fight: a row for each group of ranks.
#pragma once

#include "engine/base/Record.h"
#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"

// One of the skills of his role, in their order.
struct PKAISkillRandom {
  float rate = 0;                  // a chance below this takes it, unless it takes one before it
  int minLevel = 0, maxLevel = 0;  // the skill has a level below the second one
  static const Record description;
};

struct PKAIConfig {
  int pkGroup = 0;        // of ranks
  float defendRate = 0;   // how often he guards or rolls
  float moveRate = 0.5f;  // how often he comes nearer
  float attackRate = 0.5f, skillRate = 0.2f, PKFinishAttackRate = 0.1f;
  float reactionDelay = 0.3f;  // seconds
  PKAISkillRandom skillRadom1, skillRadom2, skillRadom3;
  static const Record description;
};

class PKAIGroupManager final : public Component {
 public:
  static const Class description;
  static inline Singleton<PKAIGroupManager> instance;

  std::vector<PKAIConfig> pkAiConfigs;
  const PKAIConfig* GetPKAIConfig(int group) const;  // none when there is no row for it

  void onCreated() override { instance = this; }
};
