/*
 * Turns a figure into the messages that older models understand. Pets have their own short
 * sequence; roles, weapons and backpacks are packed as numbers into one string, and other kinds
 * are only logged.
 */
#include "ui/figures/OldFigures.h"

#include "core/items/ItemID.h"
#include "core/items/TagString.h"
#include "core/log/OstrunLog.h"
#include "engine/base/Random.h"
#include "ui/figures/FigureKind.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/weapons/EquipmentManage.h"

namespace {

// Particles of the last movement are stopped first, so that they don't run on into the new one.
void presentPet(Object& pet, int view, bool isTouch) {
  pet.send("stopAllParticle");
  if (isTouch)
    pet.send("playTouch");
  else
    pet.send("playIdleAni", view == UIModelHelper::OldRole ? Random::range(1, 4) : 1);
  if (view == UIModelHelper::OldPet) pet.send("UpdateSkin", 1);
}

}  // namespace

// Each number is -1 where it doesn't matter.
void OldFigures::present(const ShownFigure& figure, int view, int wearer, bool isTouch) {
  const auto& [item, model, owner, isWorn, isNextWeapon] = figure;
  if (item->tag == TagString::Pet) return presentPet(*model, view, isTouch);
  int number = item->itemId - int(FigureKind::of(*item).maker);
  // Numbers count from the first item of their kind. A backpack `Backpack_Start` + 4 on the role
  // `Role1` + 1 sends "1_-1_4_3", or "-1_4" when touched; the role `Role1` + 2 alone sends
  // "2_-1_-1_1".
  int role = wearer - ItemID::Role1, weapon = -1, backpack = -1, kind = 1;
  if (item->tag == TagString::Role) {
    role = number;
  } else if (item->tag == TagString::Weapon) {
    weapon = item->itemId - int(ItemIDCustom::Equip_Start);
    kind = 2;
  } else if (item->tag == TagString::Backpack) {
    backpack = number;
    kind = 3;
  } else {
    return OstrunLog::Log("UIModelHelper:" + item->tag + " 无动画!");
  }
  if (isTouch)
    model->send("playTouch", fmt::format("{}_{}", weapon, backpack));
  else
    model->send("playSelectRoleAni", fmt::format("{}_{}_{}_{}", role, weapon, backpack, kind));
  if (auto record = weapon >= 0 ? EquipmentManage::instance->getEquipmentByItemID(item->itemId) : nullptr)
    model->send("initWeaponByLevel", GameHelper::getRebornCount(*record));
  model->send("hideWaterParticle");
}
