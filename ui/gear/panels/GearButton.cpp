/*
 * Turns the thing of a panel into a buy button. init asks NextStep what the button's reason means
 * for this thing now, and passes price, caption and number to the ButtonPayConfig on the same
 * object. A press does not reuse that step: it goes to GearPanel::buy, which works it out again
 * from the same thing and reason.
 */
#include "ui/gear/panels/GearButton.h"

#include "engine/base/EnumNames.h"
#include "engine/scene/Class.h"
#include "ui/gear/panels/GearPanel.h"
#include "ui/gear/records/Progression.h"
#include "ui/shop/pay/NextStep.h"

const Class GearButton::description =
    Class::of<GearButton>("GearButton")
        .FIELDS(GearButton, reason, m_buttonID, badge, m_stringUnlock, m_stringUpgrade, m_stringQuickUpgrade,
                m_stringEvolution, m_stringSuperEvolution, m_stringMax);

const Names& names(GearBadge) {
  static const Names table = namesOf<GearBadge, 0, int(GearBadge::Level)>();
  return table;
}

void GearButton::init(std::shared_ptr<IPayData> thing) {
  // The step reads the thing before the next line moves the pointer away; from then on only
  // m_thing may be used.
  NextStep step(*thing, reason);
  m_thing = std::move(thing);
  // The caption follows step.reason and not the button's own reason, so an Intelligent button
  // names the step that it would really buy.
  object().get<ButtonPayConfig>()->init(
      *m_thing, step.payID, [isLast = step.isLast()] { return !isLast; }, captionOf(step.reason),
      m_thing->isGet() ? m_stringMax : "", step.button, number());
}

int GearButton::number() const {
  int level = GameHelper::getLevel(*m_thing);
  if (badge == GearBadge::Level) return level;
  // An owned thing on level 7 of 10 gives 3 here. One that is not owned gives 0, while the Level
  // badge above returns its level in either case.
  bool isCounting = badge == GearBadge::LevelsLeft || reason == DealReason::Upgrade;
  return isCounting && m_thing->isGet() ? m_thing->getMaxLevel() - level : 0;
}

const std::string& GearButton::captionOf(DealReason bought) const {
  switch (bought) {
    case DealReason::Unlock:
      return m_stringUnlock;
    case DealReason::Upgrade:
      return m_stringUpgrade;
    case DealReason::Evolution:
      return m_stringEvolution;
    case DealReason::SuperEvolution:
      return m_stringSuperEvolution;
    default:
      return m_stringQuickUpgrade;
  }
}

void GearButton::onClick(const Pointer&) {
  if (!m_thing) return;  // an update had taken it away before the panel was opened
  auto panel = object().getAbove<GearPanel>();
  if (m_buttonID != ButtonID::None) panel->logPress(m_buttonID, *m_thing, reason);
  panel->buy(m_thing, reason);
}
