#include "game/pk/PKAIGroupManager.h"

#include "engine/scene/Class.h"

const Record PKAISkillRandom::description =
    Record::of<PKAISkillRandom>("PKAISkillRandom")
        .field("rate", &PKAISkillRandom::rate)
        .field("minLevel", &PKAISkillRandom::minLevel)
        .field("maxLevel", &PKAISkillRandom::maxLevel);

const Record PKAIConfig::description =
    Record::of<PKAIConfig>("PKAIConfig")
        .field("pkGroup", &PKAIConfig::pkGroup)
        .field("defendRate", &PKAIConfig::defendRate)
        .field("moveRate", &PKAIConfig::moveRate)
        .field("attackRate", &PKAIConfig::attackRate)
        .field("skillRate", &PKAIConfig::skillRate)
        .field("PKFinishAttackRate", &PKAIConfig::PKFinishAttackRate)
        .field("reactionDelay", &PKAIConfig::reactionDelay)
        .field("skillRadom1", &PKAIConfig::skillRadom1)
        .field("skillRadom2", &PKAIConfig::skillRadom2)
        .field("skillRadom3", &PKAIConfig::skillRadom3);

const Class PKAIGroupManager::description =
    Class::of<PKAIGroupManager>("PKAIGroupManager").field("pkAiConfigs", &PKAIGroupManager::pkAiConfigs);

const PKAIConfig* PKAIGroupManager::GetPKAIConfig(int group) const {
  auto row = std::ranges::find(pkAiConfigs, group, &PKAIConfig::pkGroup);
  return row == pkAiConfigs.end() ? nullptr : &*row;
}
