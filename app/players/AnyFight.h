// All kinds of fights: the twelve levels, the arena, the bosses, duels and the fishing contest. Who fights, with which gear and how
// well, is another one each time, and so is what he does in them.
//
//   for (int kind = 0; kind < AnyFight::kinds(); ++kind) {
//     std::string name = AnyFight::enter(kind);
//     for (; AnyFight::isOn(); look()) AnyFight::act();
//     AnyFight::leave();
//   }
#pragma once

#include <string>

namespace AnyFight {

int kinds();
std::string enter(int kind);  // from the menu, until the virtual player may fight
bool isOn();                  // until its result
void act();                   // one thing that a virtual player does not do, or nothing
void leave();

}  // namespace AnyFight
