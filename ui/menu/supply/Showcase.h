// What a role has of each kind, for panels that show one thing of several kinds.
//
//   auto wings = Showcase::thingOf(PayPosCustom::翅膀界面, role->showIndex);
#pragma once

#include "core/items/IPayData.h"
#include "ui/shop/pay/PayPosCustom.h"

struct RoleAttr;

namespace Showcase {

// The kind goes by the screen that sells it; all others stand for the role himself. A pet has a `showIndex` of its own.
std::shared_ptr<IPayData> thingOf(PayPosCustom kind, int showIndex);

// A page for each of a kind that there is.
std::vector<int> pagesOf(PayPosCustom kind);

// The item whose figure shows the thing: for a weapon, the role who carries it.
std::shared_ptr<Item> figureOf(const IPayData& thing);

// The small picture of the thing.
std::string iconOf(const IPayData& thing);

// What the button says that sells one.
const char* unlockCaption(PayPosCustom kind);

// One of the kinds by chance, or golden armour where that is sold.
PayPosCustom draw(std::vector<PayPosCustom> kinds);

int currentRole();                      // the `showIndex` of the role who fights
int petToOffer();                       // the `showIndex` of one that he lacks, or else of any
std::shared_ptr<IPayData> petToShow();  // the one that goes along, or else any

// What comes after a role's last level; none while he has some to go, or the armour already.
std::shared_ptr<IPayData> armourOffer(const RoleAttr& role);

}  // namespace Showcase
