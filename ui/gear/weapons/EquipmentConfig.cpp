/*
 * Reads a weapon's values by level and carries out what a paid deal brings. dealSuccess parts the
 * ways: evolutions go to evolve, which hands out a later weapon of the role's line, and the rest
 * goes on to UpgradableRecord. takeInHand serves both evolution and unlocking, so the same rule
 * decides what the role carries.
 */
#include "ui/gear/weapons/EquipmentConfig.h"

#include "core/items/ItemManager.h"
#include "core/log/OstrunLog.h"
#include "ui/flow/DataController.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/weapons/EquipmentManage.h"
#include "ui/gear/weapons/FightAddManger.h"

const Record EquipmentConfig::description =
    Record::of<EquipmentConfig>("EquipmentConfig")
        .field("equipmentID", &EquipmentConfig::itemID)
        .FIELDS(EquipmentConfig, unlockPayConfigId, quickUpgradePayConfigId, quickEvolutionPayConfigId,
                gradeSprite)
        .field("strUpgradeCount", &EquipmentConfig::upgradeCounts)
        .field("smallLogo", &EquipmentConfig::smallLogo)
        .field("upgradePayConfigID", &EquipmentConfig::upgradePayConfigIDs)
        .field("propertyInfo", &EquipmentConfig::propertyInfo)
        .field("strBulletType", &EquipmentConfig::bulletTypes)
        .field("strBulletNumber", &EquipmentConfig::bulletNumbers)
        .FIELDS(EquipmentConfig, index, maxEvolution, attackMax, fightMax, attackValues, maxLevel, minLevel,
                evolutionStep1Lv, evolutionStep2Lv, weaponNames, evolutionStep1PayConfigId,
                evolutionStep2PayConfigId);

namespace {

// What is new takes the place of the weapon before it, unless a payment was answered after he had got an even better one.
void takeInHand(const RoleAttr& role, int weapon) {
  int carried = role.getCurWeaponItemID();
  // For a line from 850 to 852: whoever carries 852 when 851 arrives keeps it, whoever carries 850
  // changes to 851. A higher number from outside the line does not count as further.
  bool isFurther = carried > weapon && carried <= role.weaponID + 2;
  if (!isFurther) role.setCurWeaponItemID(weapon);
}

}  // namespace

void EquipmentConfig::Init() const {
  check(upgradeCounts.problem(), "解析装备第二等级失败");
  check(bulletTypes.problem(), "解析子弹类型失败");
  check(bulletNumbers.problem(), "解析子弹数量失败");
}

int EquipmentConfig::getFightingValueDataByLevel(int level) const {
  return DataController::CalculatePowerAddition(0, getAttackDataByLevel(level), 0);
}

int EquipmentConfig::bulletType() const {
  return bulletTypes.exact(GameHelper::getLevel(*this));
}
int EquipmentConfig::bulletNumber() const {
  return bulletNumbers.exact(GameHelper::getLevel(*this));
}

int EquipmentConfig::getPropertyInfo(int level, int slot) const {
  bool isBeyond = maxLevel > 0 && level >= maxLevel;
  std::size_t list = isBeyond ? level / maxLevel : 0;
  // With maxLevel 5, level 7 and slot 1 this is place 2 + 5 = 7 in the second list, its eighth
  // number, for each slot has maxLevel numbers in a row. With maxLevel 0 the first list serves and
  // nothing is divided.
  int place = (isBeyond ? level % maxLevel : level) + slot * maxLevel;
  std::vector<std::string> lists = split(propertyInfo, '#');
  int bonus = list < lists.size() ? LevelValues<int>(lists[list], ',', -1).exact(place + 1) : -1;
  // A missing list, a missing number and a -1 in the table all end here, and the caller gets the
  // -1 too.
  if (bonus == -1) OstrunLog::Error("装备表出错");
  return bonus;
}

void EquipmentConfig::dealSuccess(DealReason reason, int toLevel) {
  if (reason == DealReason::Evolution) return evolve(1);
  if (reason == DealReason::SuperEvolution) return evolve(2);
  auto role = RoleManager::instance->getRoleAttrsByItemIDByIndex(index);
  // Without a role nothing is taken in hand, but the deal still goes on below.
  if (reason == DealReason::Unlock && role) takeInHand(*role, itemID);
  UpgradableRecord::dealSuccess(reason, toLevel);
}

void EquipmentConfig::evolve(int stages) const {
  auto role = RoleManager::instance->getRoleAttrsByItemIDByIndex(index);
  if (!role) return;
  // Counts from the first weapon of the line, not from this one: with weaponID 850, one stage
  // gives 851 and two give 852.
  int evolved = role->weaponID + stages;
  takeInHand(*role, evolved);
  ItemManager::instance->AddItem(evolved, 1);
  ItemManager::instance->UpgradeItem(itemID, 0);  // whoever shows or carries this one goes on with the other
  auto weapon = EquipmentManage::instance->getEquipmentByItemID(evolved);
  // The new weapon's value is taken on its lowest level, and passed on just while a FightAddManger
  // exists.
  if (weapon && FightAddManger::instance)
    FightAddManger::instance->UpFightValue(weapon->getFightingValueDataByLevel(weapon->minLevel));
}
