/*
 * Picks the icon and the marks of one skill from what the player and the role have.
 */
#include "ui/gear/skills/SkillButtonMsg.h"

#include "engine/scene/Class.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/roles/RoleAttr.h"
#include "ui/gear/skills/SkillConfig.h"
#include "ui/shell/sprites/ImageUtil.h"

const Class SkillButtonMsg::description =
    Class::of<SkillButtonMsg>("SkillButtonMsg").FIELDS(SkillButtonMsg, m_icon, m_redPoint, m_add);

void SkillButtonMsg::InitSkillInfor(const RoleAttr& role, const SkillConfig& skill) {
  // Owning the skill is enough, and so is an owned role at the unlock level: with 5 required,
  // level 5 counts. Both marks may be absent.
  bool hasIt = skill.isGet() || (role.isGet() && GameHelper::getLevel(role) >= skill.roleUnLockLevel);
  GameHelper::SetSpriteCustom(*m_icon, hasIt ? skill.highSkillName : skill.normalSkillName);
  if (m_redPoint) m_redPoint->setActive(!hasIt);
  if (m_add) m_add->setActive(!hasIt);
}
