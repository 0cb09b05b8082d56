// The fishing contest: what a shot costs, which fish is caught, and when shots are free. The HUD shows it.
//
//   rules.begin();                                  // with the ship of this run
//   if (rules.payShot()) shoot(rules.cannon.values());
//   if (rules.drawCatch(*fish)) takeAway(fish);
#pragma once

#include "ui/gear/ships/ShipCannon.h"

struct FishConfig;

class FishingRules {
 public:
  void begin();
  void onUpgraded(int item);  // the ship or anything else whose bonuses count

  ShipCannon cannon;
  bool raiseCannon();  // false when the ship has no more levels
  void lowerCannon();
  void lowerCannonToCoins();  // to the highest level that they pay

  bool isCrazy = false, isGolden = false;  // the two frenzies
  bool isFree() const { return isCrazy || isGolden; }
  bool canPay() const;  // a shot of the lowest level
  bool payShot();       // false when the coins do not suffice

  bool drawCatch(const FishConfig& fish) const;  // by a ball that has reached it
  // Whether the player is told that his ship can be made stronger. The more a catch has brought, the likelier it is.
  bool drawHint(int coins) const;
};
