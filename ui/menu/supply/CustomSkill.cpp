/*
 * Draws one skill slot and reports presses on it. A press changes nothing here: it passes
 * m_showIndex to CustomPassUI, which calls show on the slots that have a skill, so the mark leaves
 * the slot chosen before.
 */
#include "ui/menu/supply/CustomSkill.h"

#include "engine/scene/Class.h"
#include "ui/gear/skills/SkillConfig.h"
#include "ui/menu/supply/CustomPassUI.h"
#include "ui/shell/sprites/ImageUtil.h"

const Class CustomSkill::description =
    Class::of<CustomSkill>("CustomSkill")
        .FIELDS(CustomSkill, m_showIndex, m_skillIcon, m_skillCDIcon, m_skillSelectIcon)
        .operation("OnClickBtn", &CustomSkill::OnClickBtn);

void CustomSkill::show(const SkillConfig& skill, bool isChosen) {
  GameHelper::SetSpriteCustom(*m_skillIcon, skill.highSkillName);
  m_skillCDIcon->setActive(!skill.isGet());
  m_skillSelectIcon->setActive(isChosen);
}

void CustomSkill::OnClickBtn() {
  CustomPassUI::instance->RoleRefreshSkill(m_showIndex);
}
