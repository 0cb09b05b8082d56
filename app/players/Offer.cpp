/*
 * Lists the next purchase for roles, their gear and skills, pets, backpacks and ships, and carries
 * it out. The lists are built by addNextStage, which falls back to addNextLevel, and both end in
 * add, which looks up the price. An Offer keeps the shared thing and price, so its methods ask for
 * the level at the time of the call.
 */
#include "app/players/Offer.h"

#include "core/items/Item.h"
#include "services/prices/PayConfigManager.h"
#include "ui/gear/armour/GoldenSkinManger.h"
#include "ui/gear/backpacks/BackpackManager.h"
#include "ui/gear/pets/PetManger.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/ships/ShipManager.h"
#include "ui/gear/skills/SkillManager.h"
#include "ui/gear/weapons/EquipmentManage.h"
#include "ui/gear/wings/WingManger.h"
#include "ui/shop/pay/PayFlow.h"

namespace {

using Offers = std::vector<Offer>;

void add(Offers& offers, const std::shared_ptr<IPayData>& thing, DealReason reason, int priceId) {
  auto price = PayConfigManager::instance->getPayConfig(priceId);
  // A price missing from the tables stops the listing with the name and the id, so no Offer has a
  // null price.
  if (!price) throw std::out_of_range(fmt::format("{} has no price {}", thing->Iitem()->name, priceId));
  offers.push_back({thing, reason, price});
}

// What he lacks can be unlocked, what he has can be upgraded at the price for its present level,
// and at the highest level nothing is added.
void addNextLevel(Offers& offers, const std::shared_ptr<IPayData>& thing) {
  if (!thing->isGet())
    add(offers, thing, DealReason::Unlock, thing->getPayConfigIDUnlock());
  else if (!GameHelper::isMaxLevel(*thing))
    add(offers, thing, DealReason::Upgrade,
        thing->getPayConfigIDUpgradeByLevel(GameHelper::getLevel(*thing)));
}

// Weapons and pets evolve after the last level of a stage.
template <class Evolving>
void addNextStage(Offers& offers, const std::shared_ptr<Evolving>& thing, int level) {
  // Only the exact level counts. If evolutionStep1Lv is 10, level 9 gets an upgrade, level 10 the
  // evolution in its place and level 11 upgrades again.
  if (level == thing->evolutionStep1Lv)
    add(offers, thing, DealReason::Evolution, thing->getPayConfigIDEvolution());
  else if (level == thing->evolutionStep2Lv)
    add(offers, thing, DealReason::SuperEvolution, thing->getPayConfigIDSuperEvolution());
  else
    addNextLevel(offers, thing);
}

}  // namespace

std::vector<Offer> Offer::gearOf(const std::shared_ptr<RoleAttr>& role) {
  Offers offers;
  addNextLevel(offers, role);
  // For a role that he lacks, the unlocking is the only offer; wings, skin and weapon wait until
  // he has it.
  if (!role->isGet()) return offers;
  addNextLevel(offers, WingManger::instance->getWingAttrsByItemID(role->wingID));
  addNextLevel(offers, GoldenSkinManger::instance->getSkinbyShowIndex(role->showIndex));
  auto weapon = EquipmentManage::instance->getEquipmentByItemID(role->getCurWeaponItemID());
  addNextStage(offers, weapon, GameHelper::getLevel(*weapon));
  return offers;
}

// Further levels of the skills that he has. The others come with his own levels.
std::vector<Offer> Offer::skillsOf(const std::shared_ptr<RoleAttr>& role) {
  Offers offers;
  for (int id : role->skillInfoIds) {
    auto skill = SkillManager::instance->getSkillAttrsBySkillID(id);
    if (skill->isGet()) addNextLevel(offers, skill);
  }
  return offers;
}

std::vector<Offer> Offer::all() {
  Offers offers;
  for (const auto& role : RoleManager::instance->GetRoleAttrs()) {
    std::ranges::move(gearOf(role), std::back_inserter(offers));
    std::ranges::move(skillsOf(role), std::back_inserter(offers));
  }
  // Places count from 1 and the first null ends the loop, so pets behind a gap would not be found.
  // A pet that he lacks counts as level 0.
  for (int place = 1; auto pet = PetManger::instance->getPetAttrsByItemIDByIndex(place); ++place)
    addNextStage(offers, pet, pet->isGet() ? GameHelper::getLevel(*pet) : 0);
  for (const IManager* manager :
       std::initializer_list<const IManager*>{&*BackpackManager::instance, &*ShipManager::instance})
    for (const auto& thing : manager->IData()) addNextLevel(offers, thing);
  return offers;
}

bool Offer::isAffordable() const {
  return GameHelper::isEnoughCoin(*price) && GameHelper::isEnoughDiamond(*price);
}

// A new thing brings its whole value at the lowest level, an owned one only the difference. If
// level 3 is worth 120 and level 4 150, the power is 30. A thing that is no UpgradableRecord
// throws std::bad_cast.
int Offer::power() const {
  const auto& record = dynamic_cast<const UpgradableRecord&>(*thing);
  int level = GameHelper::getLevel(*thing);
  if (!thing->isGet()) return record.getFightingValueDataByLevel(thing->getMinLevel());
  return record.getFightingValueDataByLevel(level + 1) - record.getFightingValueDataByLevel(level);
}

bool Offer::buy() const {
  // The answer is what the callback has set by the time dealPay returns; without a call it stays
  // false.
  bool isBought = false;
  GameHelper::dealPay(thing, reason, PayPosCustom::None, {[&](bool isPaid) { isBought = isPaid; }, false});
  return isBought;
}

std::string Offer::name() const {
  return thing->Iitem()->name;
}

bool Offer::operator<(const Offer& other) const {
  // Coins decide first and diamonds only between equal coins: 0 coins and 50 diamonds come before
  // 1 coin and no diamonds.
  return std::pair(price->priceInCoin, price->priceInDiamond) <
         std::pair(other.price->priceInCoin, other.price->priceInDiamond);
}
