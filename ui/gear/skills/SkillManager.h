// The skills of roles and pets.
#pragma once

#include "core/tables/ConfigTable.h"
#include "engine/base/Lazy.h"
#include "ui/gear/skills/SkillConfig.h"

class SkillManager {
 public:
  static inline Lazy<SkillManager> instance;
  SkillManager() { m_skills.complaint = "加载技能配置文件出错"; }
  void Initialize() {  // reads the table
    m_skills.load();
    m_skills.findPackagedRows();
  }

  std::shared_ptr<SkillConfig> getSkillAttrsBySkillID(int skillID) const { return m_skills.find(skillID); }
  std::shared_ptr<SkillConfig> getSkillByItemID(int itemId) const {
    return m_skills.findBy(&SkillConfig::itemID, itemId);
  }
  bool isItemIDExistSKillManger(int itemId) const { return getSkillByItemID(itemId) != nullptr; }
  std::shared_ptr<SkillConfig> anyOfType(int type) const;   // of another kind when there is none; for testers
  std::shared_ptr<Item> getItembyItemID(int itemId) const;  // none when no skill has that item

 private:
  ConfigTable<SkillConfig> m_skills{"skillConfig", &SkillConfig::skillID};
};
