/*
 * Chooses offers from the gear that FightingGear collects. Each choice builds a list, strikes out
 * what does not fit, and, after a death or defeat, draws one thing from the rest. The role is the
 * fallback there, so an empty list still gives an offer. After a victory the whole list is
 * returned.
 */
#include "ui/hud/offers/GearOffer.h"

#include "core/data/GameDataManager.h"
#include "core/items/ItemManager.h"
#include "core/toolkit/Lots.h"
#include "engine/base/Utf8.h"
#include "services/server/ServerData.h"
#include "ui/gear/armour/GoldenSkinConfig.h"
#include "ui/gear/pets/PetManger.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/roles/RoleAttr.h"
#include "ui/gear/weapons/EquipmentConfig.h"
#include "ui/gear/wings/WingConfig.h"
#include "ui/hud/offers/FightingGear.h"
#include "ui/shop/packages/PackageManager.h"

namespace {

using Things = std::vector<GearOffer::Thing>;

// Links the tag of an item to its kind; kindOf answers Random for a tag that is not here.
constexpr struct {
  const char* tag;
  PushManager::PushType type;
} kKinds[] = {
    {TagString::Role, PushManager::PushType::Role}, {TagString::Equipment, PushManager::PushType::Equipment},
    {TagString::Wing, PushManager::PushType::Wing}, {TagString::Pet, PushManager::PushType::Pet},
    {TagString::Skin, PushManager::PushType::Skin}, {TagString::Package, PushManager::PushType::Package},
};

// None in most levels, nor when the player owns it.
GearOffer::Thing package() {
  std::string level = toText(GameDataManager::getVali(G_DataType::Game_Level));
  auto levels = split(ServerData::GetStringParam("push_resurrect_levelID", ""), ',');
  // Whole entries are compared: with "3,12" level 12 fits, but levels 1 and 2 do not.
  if (std::ranges::find(levels, level) == levels.end()) return nullptr;
  auto bundle = PackageManager::instance->getPackage(int(TypePackage::人物礼包));
  return bundle && !bundle->isGet() ? bundle : nullptr;
}

void leaveOutTheBest(Things& things) {
  // The null test comes first, so lists may be filled with gear that is missing.
  std::erase_if(things, [](const auto& thing) { return !thing || GameHelper::isMaxLevelTrue(*thing); });
}

GearOffer::Thing oneOf(const Things& things, const GearOffer::Thing& otherwise) {
  return things.empty() ? otherwise : Lots::oneOf(things);
}

}  // namespace

GearOffer::Thing GearOffer::afterDeath() {
  if (Thing bundle = package()) return bundle;
  FightingGear gear;
  // Such a weapon is offered without a draw, before the other gear is looked at.
  if (gear.weapon && !GameHelper::isEvolution(*gear.weapon)) return gear.weapon;
  Things things{gear.armour, gear.pet, gear.wing};
  // First come things he does not own yet. If the pet is not owned, the wing is, and there is no
  // armour, the pet is certain. Only when nothing is left does the draw go among gear that can
  // still become better.
  std::erase_if(things, [](const Thing& thing) { return !thing || thing->isGet(); });
  if (things.empty()) {
    things = {gear.weapon, gear.pet, gear.wing, gear.armour};
    leaveOutTheBest(things);
  }
  return oneOf(things, gear.role);
}

GearOffer::Thing GearOffer::afterDefeat(PushManager::PushType atDeath) {
  FightingGear gear;
  Things things{gear.role, gear.weapon, gear.wing, gear.pet};
  leaveOutTheBest(things);
  // Added after the level filter, so that one does not touch it, but before the next, which
  // strikes it out if a package was offered at death.
  if (Thing bundle = package()) things.push_back(bundle);
  std::erase_if(things, [=](const Thing& thing) { return kindOf(*thing) == atDeath; });
  return oneOf(things, gear.role);
}

// Whoever has no pet is offered all of them.
std::vector<GearOffer::Thing> GearOffer::afterVictory() {
  FightingGear gear;
  Things things{gear.role, gear.weapon, gear.wing, gear.armour};
  if (Thing pet = GameHelper::getDataCurrent(*PetManger::instance))
    things.push_back(pet);
  else
    std::ranges::copy(GameHelper::getListAvailableUnlock(*PetManger::instance), std::back_inserter(things));
  // Comes last, so that it also covers the pets just added.
  leaveOutTheBest(things);
  return things;
}

PushManager::PushType GearOffer::kindOf(const IPayData& thing) {
  for (const auto& kind : kKinds)
    if (thing.Iitem()->tag == kind.tag) return kind.type;
  return PushManager::PushType::Random;
}
