/*
 * Caches one SkillV2 for each skill id.
 */
#include "ui/gear/skills/SkillConfigManager.h"

#include <map>

#include "ui/gear/skills/SkillManager.h"

namespace {

Global<std::map<int, std::shared_ptr<SkillV2>>> skills;

}  // namespace

std::shared_ptr<SkillV2> SkillConfigManager::getSkill(int skillId) {
  auto config = SkillManager::instance->getSkillAttrsBySkillID(skillId);
  if (!config) return nullptr;
  // A new id gets an empty entry, filled below; a config replaced in the table has its skill built
  // anew.
  auto& skill = (*skills)[skillId];
  if (!skill || skill->config != config) skill = std::make_shared<SkillV2>(config);
  return skill;
}
