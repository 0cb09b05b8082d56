/*
 * Finds roles by item, place or weapon, remembers the chosen one, and answers what is owned and
 * what a role adds to a run. The lookups go through the rows that the base class holds, and
 * ownership is asked of each role, so both follow the table. The chosen role is stored as an item,
 * whereas a run has its role as a number from 0 on.
 */
#include "ui/gear/roles/RoleManager.h"

#include "core/data/GameDataManager.h"
#include "core/items/ItemManager.h"
#include "core/log/OstrunLog.h"
#include "core/toolkit/Lots.h"
#include "engine/scene/Template.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/gear/bonuses/AdditionManager.h"
#include "ui/shell/panels/UIManager.h"

namespace {

constexpr int kSharkRider = ItemID::Role2;

}  // namespace

RoleManager::RoleManager() : RecordManager("roleAttrs", {"role_currents_id", Store::Plain, ItemID::Role1}) {
  records.complaint = "加载人物配置文件出错";
}

// Role1 + 1 and 1 lead to the same role. A miss is logged as an error and answered with none, so
// callers must check.
std::shared_ptr<RoleAttr> RoleManager::getRoleAttr(int id) const {
  int itemID = id < ItemID::Role1 ? id + ItemID::Role1 : id;
  auto role = records.find(itemID);
  if (!role) OstrunLog::Error("没有找到ID为 ： " + toText(itemID) + " 的人物属性");
  return role;
}
std::shared_ptr<RoleAttr> RoleManager::getRoleAttrsByItemIDByIndex(int showIndex) const {
  return records.findBy(&RoleAttr::showIndex, showIndex);
}
std::shared_ptr<Item> RoleManager::getRolebyShowIndex(int showIndex) const {
  auto role = getRoleAttrsByItemIDByIndex(showIndex);
  return role ? role->Iitem() : nullptr;
}
std::shared_ptr<RoleAttr> RoleManager::getRoleAttrsByWeaponID(int weaponID) const {
  return records.findBy(&RoleAttr::weaponID, weaponID);
}
std::shared_ptr<RoleAttr> RoleManager::getRoleAttrsByWeaponModelID(int weaponModelID) const {
  return records.findBy(&RoleAttr::weaponModelID, weaponModelID);
}

// Reads the role from the data of the run, so it can differ from current() when the choice changes
// meanwhile.
std::shared_ptr<RoleAttr> RoleManager::fighting() const {
  return orFirst(GameDataManager::getVali(G_DataType::Role_Id) + ItemID::Role1);
}

// Relies on the table having at least one row.
std::shared_ptr<RoleAttr> RoleManager::orFirst(int itemID) const {
  auto role = records.find(itemID);
  return role ? role : records.rows().at(0);
}

bool RoleManager::isAllRoleGot() const {
  return std::ranges::all_of(records.rows(), [](const auto& role) { return role->isGet(); });
}
bool RoleManager::isAllStarPackage() const {
  // A role stands in the way only if he is a star, not the first role and not owned.
  return std::ranges::all_of(records.rows(), [](const auto& role) {
    return role->itemID == ItemID::Role1 || role->allStar != 1 || role->isGet();
  });
}
// Counts the first role too if his row marks him as a star, unlike isAllStarPackage.
int RoleManager::getAllStarCount() const {
  return int(std::ranges::count(records.rows(), 1, [](const auto& role) { return role->allStar; }));
}

// Draws by lot among the roles that are not owned; when all are owned, among those not being
// played. The present role is the answer only if he is the sole one left.
int RoleManager::getUnlockRoleID() const {
  std::vector<int> notOwned, others;
  for (const auto& role : records.rows()) {
    if (!role->isGet())
      notOwned.push_back(role->itemID);
    else if (role->itemID != curRoleID())
      others.push_back(role->itemID);
  }
  if (!notOwned.empty()) return Lots::oneOf(notOwned);
  return others.empty() ? curRoleID() : Lots::oneOf(others);
}

void RoleManager::UnlockAllRole() const {
  for (const auto& role : records.rows()) {
    if (!role->isGet()) ItemManager::instance->AddItem(role->itemID, 1);
    // Also lifts roles that were owned before but are below their lowest level; higher levels
    // stay.
    if (role->Iitem()->Level() < role->minLevel)
      ItemManager::instance->UpgradeItemTo(role->itemID, role->minLevel);
  }
}

// The rows hold skins without Skin_Start, so Skin_Start + 3 is sought as 3. The place in the
// owner's list goes to index, which stays untouched when nobody has the skin.
int RoleManager::findSkinOwner(int skinId, int& index) const {
  for (const auto& role : records.rows()) {
    auto skin = std::ranges::find(role->skinIds, skinId - ItemID::Skin_Start);
    if (skin == role->skinIds.end()) continue;
    index = int(skin - role->skinIds.begin());
    return role->itemID;
  }
  return -1;
}
// False for an unknown role, but true for one whose list of skins is empty.
bool RoleManager::isAllSkinGot(int roleId) const {
  auto role = getRoleAttr(roleId);
  return role && std::ranges::all_of(role->skinIds, [](int skin) {
           return ItemManager::instance->GetItem(ItemID::Skin_Start + skin)->Count() > 0;
         });
}

Ref<Object> RoleManager::getRoleGiftModel() {
  return Resources::load<Template>("Players/Player_gift")->copy();
}

// With a bonus of 2, counts 0 and 1 are allowed and 2 is not.
bool RoleManager::PlayerResurrectAdd(int resurrectCount) const {
  return UIManager::instance && resurrectCount < AdditionManager::instance->CalcResurrection();
}
float RoleManager::PlayerRideSharkTimeAdd() {
  if (!ItemManager::instance) return 0;
  int selected = WQUIInterface::instance ? WQUIInterface::instance->GetSelectedRoleId() : 0;
  // Asking for the bonus also changes the stored choice: the role selected in the interface
  // becomes the current one before he is compared. A number without a role leaves the choice
  // alone.
  if (getRoleAttrsByItemID(selected)) setCurRoleItemID(selected);
  return curRoleID() == kSharkRider ? 0.3f : 0;
}
// A role on level 3 gives 15.
int RoleManager::getRedPaperAbility() const {
  return ItemManager::instance->GetItem(curRoleID())->Level() * 5;
}
