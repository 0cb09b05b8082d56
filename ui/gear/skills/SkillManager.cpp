#include "ui/gear/skills/SkillManager.h"

std::shared_ptr<Item> SkillManager::getItembyItemID(int itemId) const {
  auto skill = m_skills.findBy(&SkillConfig::itemID, itemId);
  return skill ? skill->Iitem() : nullptr;
}
