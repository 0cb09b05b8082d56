// How a figure on a panel shows itself, and what it does when the player has made it better. `FigureKind` says which of these
// each kind of item does.
#pragma once

#include "core/items/Item.h"
#include "engine/scene/Object.h"

struct RoleAttr;

struct ShownFigure {
  std::shared_ptr<Item> item;
  Ref<Object> model;
  std::shared_ptr<RoleAttr> role;  // who stands there, or whose thing it is; none for pets
  bool isWorn = false;             // he carries the thing; otherwise it stands there alone
  bool isNextWeapon = false;       // he has the weapon that comes next
};

namespace FigureActs {

void dress(const ShownFigure& figure);  // with what the player has for that role

void presentRole(const ShownFigure& figure);
void presentWing(const ShownFigure& figure);
void presentPet(const ShownFigure& figure);
void presentWeapon(const ShownFigure& figure);  // a role with his weapon
void presentArmour(const ShownFigure& figure);
void presentEquipment(const ShownFigure& figure);  // the weapon
void presentWorn(const ShownFigure& figure);       // he only stands there with it

void levelUpRole(const ShownFigure& figure);
void levelUpWing(const ShownFigure& figure);
void wakeWings(const ShownFigure& figure);
void levelUpPet(const ShownFigure& figure);
void levelUpWeapon(const ShownFigure& figure);
void levelUpArmour(const ShownFigure& figure);
void levelUpEquipment(const ShownFigure& figure);

}  // namespace FigureActs
