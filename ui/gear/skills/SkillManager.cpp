/*
 * Finds skills by their item or type.
 */
#include "ui/gear/skills/SkillManager.h"

std::shared_ptr<Item> SkillManager::getItembyItemID(int itemId) const {
  auto skill = m_skills.findBy(&SkillConfig::itemID, itemId);
  return skill ? skill->Iitem() : nullptr;
}

std::shared_ptr<SkillConfig> SkillManager::anyOfType(int type) const {
  auto found = m_skills.findBy(&SkillConfig::skillType, type);
  // Falls back to the first row, so the result is null only for an empty table.
  return found || m_skills.rows().empty() ? found : m_skills.rows().front();
}
