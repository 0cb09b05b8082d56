/*
 * Fills the card of one weapon and sells the step to it. The weapon's item ID against the carried
 * one decides what the card offers: the same ID keeps the upgrade button, a higher one the
 * evolution button, a lower one neither. `init` must run before a click can pay, since it stores
 * the weapon that `OnClickEvolution` passes on together with `reason`.
 */
#include "ui/menu/supply/WeaponStep.h"

#include "core/items/Item.h"
#include "engine/base/Numbers.h"
#include "engine/scene/Class.h"
#include "engine/ui/Text.h"
#include "ui/figures/UIModelHelper.h"
#include "ui/gear/panels/GearButton.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/weapons/EquipmentConfig.h"
#include "ui/menu/supply/CustomPassUI.h"
#include "ui/shop/buttons/ButtonPayConfig.h"
#include "ui/shop/pay/PayFlow.h"

const Class WeaponStep::description =
    Class::of<WeaponStep>("WeaponStep")
        .FIELDS(WeaponStep, reason, m_name, m_level, m_attack, m_fight, m_carried, m_model, m_buttonUpgrade,
                m_buttonEvolution)
        .operation("OnClickEvolution", &WeaponStep::OnClickEvolution);

void WeaponStep::init(const std::shared_ptr<EquipmentConfig>& weapon, int carried, bool isModel) {
  m_weapon = weapon;
  // IDs serve as the order of strength. With 12 carried, 11 is left behind, 12 can be upgraded and
  // 13 is better.
  bool isCarried = weapon->itemID == carried, isBetter = weapon->itemID > carried;
  // A better weapon is shown with the values of its lowest level, the others with those of the
  // level they have.
  int level = isBetter ? weapon->getMinLevel() : GameHelper::getLevel(*weapon);
  m_name->setText(weapon->Iitem()->name);
  m_level->setText(toText(level) + "/" + toText(weapon->getMaxLevel()));
  m_attack->setText("攻击 " + toText(weapon->getAttackDataByLevel(level)));
  if (m_fight) m_fight->setText("战斗力 " + toText(weapon->getFightingValueDataByLevel(level)));
  m_carried->setActive(isCarried);
  m_buttonUpgrade->init(weapon);
  // Hiding comes after `init`, so that it has the last word on whether the button is seen.
  if (!isCarried) m_buttonUpgrade->object().setActive(false);
  // Not every card has this button, nor the line for `m_fight` above, so both are tested before
  // use.
  if (m_buttonEvolution) {
    m_buttonEvolution->init(
        *weapon, GameHelper::termsOf(*weapon, reason).payID, [] { return true; },
        reason == DealReason::Evolution ? "一键进化" : "超级进化", "", TypeButtonPay::Reborn, level);
    if (!isBetter) m_buttonEvolution->object().setActive(false);
  }
  if (isModel) m_model->init(weapon->Iitem(), false, false);
}

void WeaponStep::OnClickEvolution() {
  if (m_weapon) CustomPassUI::instance->pay(m_weapon, reason);
}
