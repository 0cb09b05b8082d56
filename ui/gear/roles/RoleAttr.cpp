/*
 * Binds the columns of a role's row and turns the ids in them into skills, wings and weapons by
 * asking their managers. The weapon that he carries is stored apart for each role, and choosing a
 * later one also completes the earlier ones. Finished deals arrive in dealSuccess, which either
 * gives all his skills or lets the base record act and then gives what his level opens.
 */
#include "ui/gear/roles/RoleAttr.h"

#include "core/items/ItemManager.h"
#include "core/saved/Saved.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/skills/SkillManager.h"
#include "ui/gear/weapons/EquipmentManage.h"
#include "ui/gear/wings/WingManger.h"

const Record RoleAttr::description =
    Record::of<RoleAttr, FighterRecord>("RoleAttr")
        .field("unlockSkillPayConfigId", &RoleAttr::unlockSkillPayConfigId)
        .field("skinInfosStr", &RoleAttr::skinIds)
        .FIELDS(RoleAttr, prefabName, allStar)
        .field("skillInfoIdsStr", &RoleAttr::skillInfoIds)
        .field("pkSkillInfoIdsStr", &RoleAttr::pkSkillInfoIds)
        .FIELDS(RoleAttr, cameraSkillID, wingID, weaponID, weaponModelID, smallLogo, bloods, critValue,
                critMultipleValue, pushPetID);

namespace {

// The key contains the role's item, so roles don't share a weapon. Until one is stored, the answer
// is his first.
Saved<int> carriedWeapon(const RoleAttr& role) {
  return {"role_currents_" + toText(role.itemID), Store::Plain, role.weaponID};
}

// Ids that the skill manager doesn't know are left out. When none remain, isGetAllSkill is true.
std::vector<std::shared_ptr<SkillConfig>> skillsOf(const RoleAttr& role) {
  std::vector<std::shared_ptr<SkillConfig>> skills;
  for (int id : role.skillInfoIds)
    if (auto skill = SkillManager::instance->getSkillAttrsBySkillID(id)) skills.push_back(skill);
  return skills;
}

// Stops at a weapon that is on its highest level already, so choosing again doesn't add further
// copies of it.
void bringToHighestLevel(int weaponID) {
  auto weapon = EquipmentManage::instance->getEquipmentByItemID(weaponID);
  if (!weapon || GameHelper::isMaxLevel(*weapon)) return;
  ItemManager::instance->AddItem(weaponID, 1);
  ItemManager::instance->UpgradeItemTo(weaponID, weapon->maxLevel);
}

}  // namespace

void RoleAttr::Init() const {
  FighterRecord::Init();
  check(skinIds.problem(), "解析装扮信息出错");
  check(skillInfoIds.problem(), "解析技能信息出错");
  check(pkSkillInfoIds.problem(), "解析技能信息出错");
}

bool RoleAttr::isGetWing() const {
  auto wing = WingManger::instance->getWingAttrsByItemID(wingID);
  return wing && wing->isGet();
}

bool RoleAttr::isGetAllSkill() const {
  return std::ranges::all_of(skillsOf(*this), [](const auto& skill) { return skill->isGet(); });
}

int RoleAttr::getCurWeaponItemID() const {
  return carriedWeapon(*this);
}

// An unknown weapon counts as the first stage.
int RoleAttr::getCurWeaponStep() const {
  auto weapon = EquipmentManage::instance->getEquipmentByItemID(getCurWeaponItemID());
  return weapon ? weapon->getWeaponStepLv() : 1;
}

void RoleAttr::setCurWeaponItemID(int itemID) const {
  carriedWeapon(*this) = itemID;
  // With a first weapon of 100, carrying 102 completes 101 and then 100, while 100 completes none.
  // Without this limit a far larger number would send the loop through every item between.
  if (itemID > weaponID + 2) return;  // it is none of his
  for (int earlier = itemID - 1; earlier >= weaponID; --earlier) bringToHighestLevel(earlier);
}

std::shared_ptr<EquipmentConfig> RoleAttr::getWeaponByItemID() const {
  return EquipmentManage::instance->getEquipmentByItemID(weaponID);
}

void RoleAttr::dealSuccess(DealReason reason, int toLevel) {
  // Here this reason means all his skills, not the role, so the base record doesn't hear of it.
  if (reason == DealReason::UnlockAll) return giveSkills();
  UpgradableRecord::dealSuccess(reason, toLevel);
  if (reason == DealReason::Unlock || isUpgrade(reason)) addFreeItem(toLevel);
  if (reason == DealReason::QuickUpgrade) tell("恭喜您一键升级成功 " + name());
  // Comes after the base record has dealt with the reason, so that the skills are chosen by the
  // level he has then.
  giveOpenSkills();
}

void RoleAttr::giveSkills() const {
  std::string text = "恭喜您";
  for (const auto& skill : skillsOf(*this)) {
    if (skill->isGet()) continue;
    ItemManager::instance->AddItem(skill->itemID, 1);
    text += "获得 " + skill->skillName + "\n";
  }
  tell(text);
}

void RoleAttr::giveOpenSkills() const {
  // A skill with an unlock level of 3 is given from level 3 on, also when an upgrade skipped that
  // level, because all his skills are gone through each time.
  int level = GameHelper::getLevel(*this);
  for (const auto& skill : skillsOf(*this))
    if (level >= skill->roleUnLockLevel && !skill->isGet()) ItemManager::instance->AddItem(skill->itemID, 1);
}
