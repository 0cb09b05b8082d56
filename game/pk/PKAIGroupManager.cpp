/*
 * Describes the columns of the opponents' table and finds the row for a group. The first row with
 * that group counts, and the result points into `pkAiConfigs` itself, so it must not be kept
 * across a change of that list.
 */
#include "game/pk/PKAIGroupManager.h"

#include "engine/scene/Class.h"

const Record PKAISkillRandom::description =
    Record::of<PKAISkillRandom>("PKAISkillRandom").FIELDS(PKAISkillRandom, rate, minLevel, maxLevel);

const Record PKAIConfig::description =
    Record::of<PKAIConfig>("PKAIConfig")
        .FIELDS(PKAIConfig, pkGroup, defendRate, moveRate, attackRate, skillRate, PKFinishAttackRate,
                reactionDelay, skillRadom1, skillRadom2, skillRadom3);

const Class PKAIGroupManager::description =
    Class::of<PKAIGroupManager>("PKAIGroupManager").field("pkAiConfigs", &PKAIGroupManager::pkAiConfigs);

const PKAIConfig* PKAIGroupManager::GetPKAIConfig(int group) const {
  auto row = std::ranges::find(pkAiConfigs, group, &PKAIConfig::pkGroup);
  return row == pkAiConfigs.end() ? nullptr : &*row;
}
