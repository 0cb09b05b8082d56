/*
 * Turns a shown item and its role into messages for the figure's model: how it is dressed, which
 * weapon it holds and which animation it plays. The present acts mostly dress the figure first and
 * then start its animation, while the level-up acts send just what an upgrade touches. Acts that
 * need the role do nothing when it is null; those for pets get by with the item alone.
 */
#include "ui/figures/FigureActs.h"

#include "core/items/ItemManager.h"
#include "core/items/TagString.h"
#include "core/log/OstrunLog.h"
#include "ui/flow/DataController.h"
#include "ui/gear/armour/GoldenSkinManger.h"
#include "ui/gear/pets/PetManger.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/roles/RoleAttr.h"
#include "ui/shell/panels/UIManager.h"

namespace {

constexpr int kWeapons = 3;  // of each role

bool hasGoldenArmour(const RoleAttr& role) {
  auto armour = GoldenSkinManger::instance->getSkinbyShowIndex(role.showIndex);
  return GoldenSkinManger::s_isShowGoldSkin() && armour && armour->isGet();
}

// On some pages a role shows the armour as soon as he cannot get any better.
bool looksGolden(const RoleAttr& role) {
  constexpr const char* kPlainPages[] = {"PrepareForMatchPanel", "PKGameMainPanel", "UIMain"};
  // Owned armour shows on every page. Without it, the best level is enough, but only while none of
  // the plain pages is active; a page that has no panel counts as not active.
  if (hasGoldenArmour(role)) return true;
  return GoldenSkinManger::s_isShowGoldSkin() && GameHelper::isMaxLevel(role) &&
         std::ranges::none_of(kPlainPages, [](const char* name) {
           Ref<Object> panel = UIManager::instance->GetPanel(name);
           return panel && panel->isActive();
         });
}

bool hasWings(const RoleAttr& role) {
  return ItemManager::instance->GetItem(role.wingID)->Count() > 0;
}

int carriedWeapon(const RoleAttr& role) {
  // A role's weapon ids follow one another from weaponID. With weaponID 7, item 8 is weapon 2; ids
  // outside the run are clamped, so 12 gives 3 and 0 gives 1.
  return std::clamp(role.getCurWeaponItemID() - role.weaponID + 1, 1, kWeapons);
}

int weaponAfter(const RoleAttr& role, bool isNext) {
  // The last weapon has no successor: 2 becomes 3, and 3 stays 3.
  return std::min(carriedWeapon(role) + (isNext ? 1 : 0), kWeapons);
}

int petDress(int itemID) {
  auto pet = PetManger::instance->getPetAttrsByItemID(itemID);
  // Dresses run from 0 up to 2, so step 4 still gives 2. A pet that is unknown or not yet owned
  // gets 0.
  return pet && pet->isGet() ? std::min(pet->getPetEvolutionStep(), 2) : 0;
}

void dressIn(const ShownFigure& figure, bool isGolden, bool isWinged) {
  figure.model->send("ShowGoldDress", isGolden);
  // The model counts from 0, showIndex from 1.
  figure.model->send("SetPlayerId", figure.role->showIndex - 1);
  figure.model->send("ShowWing", isWinged);
}

}  // namespace

void FigureActs::dress(const ShownFigure& figure) {
  if (figure.role) dressIn(figure, hasGoldenArmour(*figure.role), hasWings(*figure.role));
}

// --- he shows himself

void FigureActs::presentRole(const ShownFigure& figure) {
  if (!figure.role) return;
  dressIn(figure, looksGolden(*figure.role), hasWings(*figure.role));
  figure.model->send("playSelectRoleAni", carriedWeapon(*figure.role));
}

void FigureActs::presentWing(const ShownFigure& figure) {
  if (!figure.role) return;
  // Wings are shown here whether the player has them or not, since they are what is being
  // presented.
  dressIn(figure, hasGoldenArmour(*figure.role), true);
  figure.model->send("playWakeUp", carriedWeapon(*figure.role));
  figure.model->send("PutOnWeapon", carriedWeapon(*figure.role));
}

void FigureActs::presentPet(const ShownFigure& figure) {
  figure.model->send("playSelectAni", petDress(figure.item->itemId));
}

void FigureActs::presentWeapon(const ShownFigure& figure) {
  if (!figure.role) return;
  dress(figure);
  int weapon = weaponAfter(*figure.role, figure.isNextWeapon);
  OstrunLog::Log("m_isHightWeapon", figure.isNextWeapon, weapon);
  figure.model->send("playSelectRoleAni", weapon);
}

void FigureActs::presentArmour(const ShownFigure& figure) {
  if (!figure.role) return;
  // Golden in any case, even before the armour is owned.
  dressIn(figure, true, hasWings(*figure.role));
  figure.model->send("playGoldDressRoleAni", carriedWeapon(*figure.role));
}

void FigureActs::presentEquipment(const ShownFigure& figure) {
  if (figure.isWorn) return presentWorn(figure);
  OstrunLog::Log("Equipment");
  // Weapon ids come in threes that end on a multiple of three: 9 is a last one, 8 is not.
  bool isLast = figure.item->itemId % kWeapons == 0;
  figure.model->send("PlayWeaponAnimator", DataController::DistinguishPayUI() || isLast);
}

// He stands there with what he has. Wings would hide a backpack.
void FigureActs::presentWorn(const ShownFigure& figure) {
  if (!figure.role) return;
  // The names bind by position and must keep the order of the fields in ShownFigure.
  const auto& [item, model, role, isWorn, isNextWeapon] = figure;
  dressIn(figure, hasGoldenArmour(*role), item->tag != TagString::Backpack && hasWings(*role));
  bool isWeapon = item->tag == TagString::Equipment;
  // A weapon is shown by its own number, so item 6 with weaponID 4 gives 3. This is not clamped
  // and relies on the item being one of this role's weapons; for other items he holds the one he
  // carries.
  model->send("PutOnWeapon", isWeapon ? item->itemId - role->weaponID + 1 : carriedWeapon(*role));
}

// --- after an upgrade

void FigureActs::levelUpRole(const ShownFigure& figure) {
  // The upgrade may just have brought him to the best level, so the look is worked out again.
  if (figure.role) figure.model->send("ShowGoldDress", looksGolden(*figure.role));
}
void FigureActs::levelUpWing(const ShownFigure& figure) {
  if (figure.role) figure.model->send("playWingLevelUp", carriedWeapon(*figure.role));
}
void FigureActs::wakeWings(const ShownFigure& figure) {
  if (figure.role) figure.model->send("playWakeUp", carriedWeapon(*figure.role));
}
void FigureActs::levelUpPet(const ShownFigure& figure) {
  figure.model->send("playLevelUp");
  figure.model->send("ChangeSkin", petDress(figure.item->itemId));
}
void FigureActs::levelUpWeapon(const ShownFigure& figure) {
  OstrunLog::Log("Weapon");
  if (!figure.role) return;
  // Either condition moves on to the following weapon, and weaponAfter stops at the third.
  bool isNext = figure.isNextWeapon || DataController::DistinguishPayUI();
  figure.model->send("playSwingWeapon", weaponAfter(*figure.role, isNext));
}
void FigureActs::levelUpArmour(const ShownFigure& figure) {
  if (!figure.role) return;
  figure.model->send("ShowGoldDress", hasGoldenArmour(*figure.role));
  figure.model->send("playGoldDressRoleAni", carriedWeapon(*figure.role));
}
void FigureActs::levelUpEquipment(const ShownFigure& figure) {
  if (!figure.role) return;
  int weapon = figure.item->itemId, carried = figure.role->getCurWeaponItemID();
  OstrunLog::Log("itemId", weapon, carried);
  // An upgrade of a weapon he does not carry leaves the figure still.
  if (weapon == carried) figure.model->send("PlayWeaponAnimator", true);
}
