/*
 * Finds the record behind an item by asking one seller after another until one knows it. Most
 * sellers are managers that share one template; skills, outfits, the VIP level and stamina have
 * functions of their own because they are looked up differently. The result is null when no seller
 * knows the item.
 */
#include "ui/shop/pay/Catalogue.h"

#include "ui/gear/armour/GoldenSkinManger.h"
#include "ui/gear/backpacks/BackpackManager.h"
#include "ui/gear/companions/CompanionManager.h"
#include "ui/gear/hats/HatManager.h"
#include "ui/gear/outfits/CollocationManager.h"
#include "ui/gear/pets/PetManger.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/riders/RiderManager.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/ships/ShipManager.h"
#include "ui/gear/skills/SkillManager.h"
#include "ui/gear/weapons/EquipmentManage.h"
#include "ui/gear/wings/WingManger.h"
#include "ui/levelmode/stamina/EndlessPhysical.h"
#include "ui/shop/packages/PackageManager.h"
#include "ui/shop/vip/VIPManager.h"

namespace {

// Each instance of this is a plain function, which lets it stand in the table beside the lambdas;
// those must not capture anything for the same reason.
template <class Manager>
std::shared_ptr<IPayData> findIn(int itemID) {
  return GameHelper::getDataByItemID(*Manager::instance, itemID);
}

// A new kind of thing gets its line here.
constexpr std::shared_ptr<IPayData> (*kSellers[])(int itemID) = {
    findIn<RoleManager>,
    findIn<EquipmentManage>,
    findIn<WingManger>,
    findIn<GoldenSkinManger>,
    findIn<PetManger>,
    findIn<RiderManager>,
    findIn<BackpackManager>,
    findIn<HatManager>,
    findIn<CompanionManager>,
    findIn<ShipManager>,
    findIn<PackageManager>,
    [](int itemID) -> std::shared_ptr<IPayData> { return SkillManager::instance->getSkillByItemID(itemID); },
    [](int itemID) -> std::shared_ptr<IPayData> {
      return CollocationManager::instance->getCollocationByItemID(itemID);
    },
    [](int itemID) -> std::shared_ptr<IPayData> {
      if (itemID != ItemID::VIP) return nullptr;
      const VIPManager& vip = *VIPManager::instance;
      // While there is a next level, that is what is for sale. At the top the lookup still returns
      // what the manager has for -1.
      return vip.hasNextLevel() ? vip.getBuyMessage() : vip.getMessage(-1);
    },
    [](int itemID) -> std::shared_ptr<IPayData> {
      // Makes a new object at each call, so two lookups do not share one.
      return itemID == ItemID::Physical ? std::make_shared<EndlessPhysical>() : nullptr;
    },
};

}  // namespace

std::shared_ptr<IPayData> Catalogue::find(int itemID) {
  // The first seller that answers wins, so the order would matter for an item known to two of
  // them.
  for (auto seller : kSellers)
    if (auto thing = seller(itemID)) return thing;
  return nullptr;
}
