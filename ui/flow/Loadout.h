// What the player takes into a run: the role with its weapon, wings and golden armour, and the pet. The run's attack, defence
// and health are the sum of them.
//
//   Loadout::ofPlayer().save();                     // before every run
//   Loadout::ofFighter(ItemID::Pet2).save();        // in a run, with a pet that is tried out
#pragma once

#include <memory>

struct FighterRecord;
struct RoleAttr;

struct Loadout {
  static Loadout ofPlayer();
  // Of the role in the present run, also when the player has chosen another one since. What the hero fights with on trial is as
  // strong as the next stage of its kind; -1: nothing.
  static Loadout ofFighter(int trialItem);
  void save() const;       // for the scene of the run
  void savePet() const;    // alone, for a run that goes on
  static bool hadWings();  // the hero that was saved last
  void add(const FighterRecord& part, int level);

  int role = 0;  // his number from 0 on
  int attack = 0, defence = 0, health = 0;

  int weapon = 0;  // the item
  int weaponStep = 1;
  bool hasWing = false, showsGoldenArmour = false;

  struct Pet {
    int number = -1;  // from 0 on; -1: none
    int attack = 0, skillPower = 0, skin = 0;
    float attackSpeed = 0;
  } pet;

 private:
  static Loadout of(const RoleAttr& role, int trialItem);
  void takeWeapon(const RoleAttr& role, bool isTrial);
  void takeWing(const RoleAttr& role, bool isTrial);
  void takeGoldenArmour(const RoleAttr& role);
  void takePet(int trialItem);
};
