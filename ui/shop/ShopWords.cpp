// Lets play scripts buy whatever the player can own, and open the shop's questions:
//
//   buy thing 101             unlocks a role, weapon, pet, ... or raises it by a level
//   show vip "青铜VIP"
#include "engine/play/PlayWords.h"
#include "ui/gear/armour/GoldenSkinManger.h"
#include "ui/gear/backpacks/BackpackManager.h"
#include "ui/gear/pets/PetManger.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/ships/ShipManager.h"
#include "ui/gear/weapons/EquipmentManage.h"
#include "ui/gear/wings/WingManger.h"
#include "ui/shop/packages/PackageManager.h"
#include "ui/shop/pay/PayFlow.h"
#include "ui/shop/pay/Progression.h"
#include "ui/shop/vip/VIPPurchaseUI.h"

namespace {

std::shared_ptr<IPayData> readThing(PlayLine& line) {
  int item = line.integer();
  for (const IManager* manager : std::initializer_list<const IManager*>{
           &*RoleManager::instance, &*EquipmentManage::instance, &*WingManger::instance,
           &*GoldenSkinManger::instance, &*PetManger::instance, &*BackpackManager::instance,
           &*ShipManager::instance, &*PackageManager::instance})
    if (auto thing = GameHelper::getDataByItemID(*manager, item)) return thing;
  throw std::runtime_error(fmt::format("nobody sells {}", item));
}

const PlayCommand buyThing("buy thing", [](PlayLine& line) {
  GameHelper::dealPay(readThing(line), DealReason::Intelligent, PayPosCustom::None, {});
});
const PlayCommand vip("show vip", [](PlayLine& line) { VIPPurchaseUI::Show(line.word()); });

}  // namespace
