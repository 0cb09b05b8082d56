/*
 * Fills one card of the panel of weapons from a weapon's record and the role it belongs to.
 * InitMsg() sets texts, sliders, marks and both buttons, but not the figure in m_mode: WeaponUI
 * loads that itself, and only when models are to be renewed.
 */
#include "ui/gear/weapons/WeaponMsg.h"

#include "core/items/Item.h"
#include "engine/base/Numbers.h"
#include "engine/scene/Class.h"
#include "engine/ui/Pointers.h"
#include "engine/ui/Text.h"
#include "ui/figures/UIModelHelper.h"
#include "ui/gear/panels/GearButton.h"
#include "ui/gear/panels/SliderProperty.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/weapons/EquipmentConfig.h"
#include "ui/shop/packages/PackageConfigUI.h"
#include "ui/shop/pay/NextStep.h"
#include "ui/shop/vip/VIPManager.h"

const Class WeaponMsg::description =
    Class::of<WeaponMsg>("WeaponMsg")
        .FIELDS(WeaponMsg, m_mode, m_alreadyCarry, m_objectVIP, m_weaponName, m_lv, m_attack, m_fight,
                m_buttonlUpgrade, m_buttonEvolution)
        .operation("OnClickBigBuyCheckEvolution", &WeaponMsg::OnClickBigBuyCheckEvolution);

void WeaponMsg::InitMsg(const std::shared_ptr<EquipmentConfig>& config, int showIndex) {
  m_qument = config;
  const EquipmentConfig& weapon = *config;
  // The sliders set the present level against the one that the next upgrade would reach.
  int level = GameHelper::getLevel(weapon), next = NextStep(weapon, DealReason::Upgrade).level;
  auto role = RoleManager::instance->getRolesbyShowIndex(showIndex);
  // Owning the weapon is not enough: the mark needs the role to carry this very one. WeaponUI
  // reads the mark later to find the card to focus.
  m_alreadyCarry->setActive(weapon.isGet() && role->getCurWeaponItemID() == weapon.itemID);
  m_objectVIP->setActive(VIPManager::instance->willBring(weapon));
  m_weaponName->setText(weapon.Iitem()->name);
  m_lv->setText(toText(level) + "/" + toText(weapon.maxLevel));
  m_attack->Init(true, "攻击", float(weapon.getAttackDataByLevel(level)),
                 float(weapon.getAttackDataByLevel(next)), float(weapon.attackMax));
  m_fight->Init(true, "战斗力", float(weapon.getFightingValueDataByLevel(level)),
                float(weapon.getFightingValueDataByLevel(next)), float(weapon.fightMax));
  m_buttonlUpgrade->init(config);
  m_buttonEvolution->init(config);
}

void WeaponMsg::OnClickBigBuyCheckEvolution() {
  // Passes the press on as a click on the evolution button, so both go the same way.
  if (PackageConfigUI::s_isBigButton()) Pointers::click(m_buttonEvolution->object());
}
