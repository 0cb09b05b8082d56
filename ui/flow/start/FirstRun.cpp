/*
 * Brings a new player's items up to fixed amounts instead of adding those amounts, so a grant that
 * was cut off can simply run again. Role1 is checked first and granted last, so any new gift has
 * to stand between the two.
 */
#include "ui/flow/start/FirstRun.h"

#include "core/items/ItemManager.h"
#include "engine/base/Console.h"
#include "engine/base/Utf8.h"
#include "ui/gear/skills/SkillManager.h"
#include "ui/gear/weapons/EquipmentManage.h"

namespace {

constexpr int kCoins = 1000, kDiamonds = 20;
constexpr int kWeaponsOfRole = 3;
const std::vector<int> kFreeSkills{0, 9, 10, 6, 3, 12, 13};

int owned(int itemId) {
  auto item = ItemManager::instance->GetItem(itemId);
  return item->hasCount() ? item->Count() : 0;
}

void raise(int itemId, int count) {
  // With 300 coins owned and 1000 wanted, 700 are added; with 1200 owned nothing happens and
  // nothing is taken away.
  if (int missing = count - owned(itemId); missing > 0) ItemManager::instance->AddItem(itemId, missing);
}

// The last one is always skill 0, whatever stands there.
std::vector<int> getFreeSkills(const std::string& list) {
  std::vector<int> skills;
  std::vector<std::string> parts = split(list, '_');
  // "9_10_4" gives 9, 10 and then 0. A part that is no number is logged and left out.
  for (std::size_t i = 0; i + 1 < parts.size(); ++i) {
    if (auto skill = parseInt(parts[i]))
      skills.push_back(*skill);
    else
      Console::error("\"{}\" is no skill for new players", parts[i]);
  }
  skills.push_back(0);
  return skills;
}

void grantSkill(int id) {
  if (auto skill = SkillManager::instance->getSkillAttrsBySkillID(id))
    raise(skill->itemID, 1);
  else
    Console::error("there is no skill {} for new players", id);
}

}  // namespace

// The first role comes last: it marks that all the rest was granted.
void FirstRun::grant(const std::string& freeSkills) {
  if (owned(ItemID::Role1) > 0) return;
  raise(ItemID::Coin, kCoins);
  raise(ItemID::Diamond, kDiamonds);
  EquipmentManage& weapons = *EquipmentManage::instance;
  // Takes the weapons at 0, 3, 6 and so on, which is the first of each group of three.
  for (int i = 0; i < weapons.getEquipmentCount(); i += kWeaponsOfRole)
    if (auto weapon = weapons.getEquipmentByIndex(i)) raise(weapon->itemID, 1);
  for (int id : freeSkills.empty() ? kFreeSkills : getFreeSkills(freeSkills)) grantSkill(id);
  raise(ItemID::Role1, 1);
}
