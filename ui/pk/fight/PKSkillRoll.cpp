/*
 * Passes a click on to the hero once the cooldown is over; the click itself starts no cooldown, as
 * that comes through SetRollCDTime.
 */
#include "ui/pk/fight/PKSkillRoll.h"

#include "core/log/OstrunLog.h"
#include "engine/scene/Class.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/shell/tips/Refusal.h"

const Class PKSkillRoll::description = Class::of<PKSkillRoll, CoolingButton>("PKSkillRoll");

void PKSkillRoll::OnClickSkill() {
  if (!isCool()) return OstrunLog::Log("技能正在恢复中！");
  if (!WQUIInterface::instance->mInf->roleReleasePKRoll()) GameHelper::refuse("暂时不可用!");
}

void PKSkillRoll::SetRollCDTime(float current, float maximum) {
  // fullTime returns this value, so it is stored before coolDown, and also while the button is
  // hidden.
  CDTime = maximum;
  if (object().isActive()) coolDown(current);
}
