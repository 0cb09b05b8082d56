/*
 * Turns the row of a pet into the texts and target levels that panels ask for, and applies what
 * was bought. dealSuccess passes an unlock on to the base record or raises the pet's level, and
 * then has the skill follow to the level the pet has reached.
 */
#include "ui/gear/pets/PetAnimalConfigs.h"

#include "core/items/ItemManager.h"
#include "ui/gear/pets/PetManger.h"
#include "ui/gear/skills/SkillManager.h"

// The price list is registered by field() because its column has another name than the member; the
// others share theirs.
const Record PetAnimalConfigs::description =
    Record::of<PetAnimalConfigs>("PetAnimalConfigs")
        .FIELDS(PetAnimalConfigs, itemID, unlockPayConfigId, minLevel, maxLevel, desc, attackValues,
                attackSpeed, skillPower, fightingValue, gradeSpriteName, petIcon)
        .field("quickUpgradePayConfigId", &PetAnimalConfigs::quickUpgradePayConfigIdList)
        .FIELDS(
            PetAnimalConfigs, showIndex, skillID, upgradePayConfigIDs, evolutionStep1Lv, evolutionStep2Lv,
            evolutionStep1PayConfigId, evolutionStep2PayConfigId, attackSpeedMax, attackMax, skillPowerMax);

namespace {

// None for a pet that never attacks.
int attacksPerHundredSeconds(float seconds) {
  // Half a second between attacks gives 100 / 0.5 = 200, two seconds give 50. The test also keeps
  // a zero out of the division.
  return seconds > 0 ? rounded(100 / seconds) : -1;
}

}  // namespace

void PetAnimalConfigs::Init() const {
  check(quickUpgradePayConfigIdList.problem(), "解析技能信息出错");
}

float PetAnimalConfigs::getAttackSpeedShowByLevel(int level) const {
  return float(attacksPerHundredSeconds(getAttackSpeedDataByLevel(level)));
}
int PetAnimalConfigs::AttackSpeedMax() const {
  return attacksPerHundredSeconds(attackSpeedMax);
}

int PetAnimalConfigs::getTolevel() const {
  // The stage picks the limit: a quick upgrade goes up to the end of the present stage, not beyond
  // it.
  switch (stage()) {
    case 1:
      return getEvolutionMaxLevel();
    case 2:
      return getSuperEvolutionMaxLevel();
    default:
      return maxLevel;
  }
}

std::string PetAnimalConfigs::getPropertyInfor(int level, int idx) const {
  switch (idx) {
    case 0:
      return toText(getAttackDataByLevel(level));
    case 1:
      return toText(getAttackSpeedShowByLevel(level)) + "%";
    case 2:
      return toText(getSkillPowerDataByLevel(level));
    case 3:
      return toText(getFightingValueDataByLevel(level));
    default:
      return "0";
  }
}

void PetAnimalConfigs::dealSuccess(DealReason reason, int toLevel) {
  auto skill = SkillManager::instance->getSkillAttrsBySkillID(skillID);
  switch (reason) {
    case DealReason::Unlock:
      PetManger::instance->setCurPetID(itemID);
      UpgradableRecord::dealSuccess(reason, toLevel);
      tell("出战成功!");
      // The skill is handed out before the call at the end sets its level.
      if (skill) ItemManager::instance->AddItem(skill->itemID, 1);
      break;
    case DealReason::QuickUpgrade:
      // The caller's level is replaced here. It must be worked out before upgradeTo, since it
      // depends on the stage the pet is in now.
      toLevel = getTolevel();
      [[fallthrough]];
    case DealReason::Upgrade:
    case DealReason::Evolution:
    case DealReason::SuperEvolution:
      upgradeTo(toLevel);
      break;
    default:
      return;
  }
  // Reads the level after the upgrade, so pet and skill end up equal. Unknown reasons have
  // returned above and leave the skill alone.
  if (skill) ItemManager::instance->UpgradeItemTo(skill->itemID, Iitem()->Level());
}
