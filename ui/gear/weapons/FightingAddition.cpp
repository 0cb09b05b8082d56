/*
 * Turns health, attack and defence into one number, each weighted by its own factor.
 */
#include "ui/gear/weapons/FightingAddition.h"

#include "engine/base/Numbers.h"

const Record FightingAddition::description =
    Record::of<FightingAddition>("FightingAddition")
        .FIELDS(FightingAddition, bloodAddition, attackAddition, defenseAddition);

// With factors of 0.5, three stats of 3 give 1 + 1 + 1 = 3, not 4.
int FightingAddition::power(int blood, int attack, int defense) const {
  return truncated(bloodAddition * float(blood)) + truncated(attackAddition * float(attack)) +
         truncated(defenseAddition * float(defense));
}
