/*
 * Shows the hero's anger as a percentage and begins his finisher when it is full. Both
 * `OnClickEnergy` and `OnIptvEnergy` go through `release`, which empties the anger only if the
 * game accepts the attack.
 */
#include "ui/pk/fight/PKGameRunEnergyUI.h"

#include "engine/scene/Class.h"
#include "engine/ui/Text.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/shell/tips/Refusal.h"

const Class PKGameRunEnergyUI::description =
    Class::of<PKGameRunEnergyUI, GameRunEnergyUI>("PKGameRunEnergyUI")
        .field("m_textEnergy", &PKGameRunEnergyUI::m_textEnergy);

void PKGameRunEnergyUI::SetEnegyPoint(float value) {
  if (int(value) == energy()) return;
  set(int(value), 0);
  // Multiplying first keeps whole numbers exact enough: 45 of 150 gives 30, while dividing first
  // would give 0.
  m_textEnergy->setText(fmt::format("{}%", energy() * 100 / m_energyMax));
}

void PKGameRunEnergyUI::OnClickEnergy() {
  isFull() ? void(release()) : GameHelper::refuse(m_stringEnergyNotEnough);
}

bool PKGameRunEnergyUI::release() {
  if (!WQUIInterface::instance->mInf->roleReleasePKFinishAttack()) return false;
  SetEnegyPoint(0);
  return true;
}
