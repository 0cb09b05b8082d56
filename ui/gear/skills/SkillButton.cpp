/*
 * Fills one entry of the skill list; which marks it gets is decided by the caller.
 */
#include "ui/gear/skills/SkillButton.h"

#include "engine/base/Numbers.h"
#include "engine/scene/Class.h"
#include "engine/ui/Text.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/skills/SkillConfig.h"

const Class SkillButton::description =
    Class::of<SkillButton>("SkillButton").FIELDS(SkillButton, m_skillLv, m_arrowObj, m_redPointObj);

void SkillButton::init(const SkillConfig& skill, bool hasArrow, bool hasRedPoint) {
  // Level 3 of 10 reads "3/10". The text is a snapshot, so init has to run again after an upgrade.
  m_skillLv->setText(toText(GameHelper::getLevel(skill)) + "/" + toText(skill.maxLevel));
  m_arrowObj->setActive(hasArrow);
  m_redPointObj->setActive(hasRedPoint);
}
