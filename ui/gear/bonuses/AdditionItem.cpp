/*
 * Lists the fields of a bonus row for its record and splits its description.
 */
#include "ui/gear/bonuses/AdditionItem.h"

#include "engine/base/Utf8.h"

// A new column needs its member in this list as well as in the struct.
const Record AdditionItem::description =
    Record::of<AdditionItem>("AdditionItem")
        .FIELDS(AdditionItem, id, propTime, propCDTime, skillCDTime, skillDurationTimeSpecial,
                skillDurationTime, scoreAdd, coinAdd, dropAdd, freeItemID, bossAdd, rewardAdd, letteryAdd,
                privilegeAdd, resurrectionAdd, weightAdd, hitAdd, dropProbalityAdd, critAdd, autoShootAdd,
                luckyAdd, fighting, attack, attackDistance, attackSpeed, fishCostCoin, bulletSpeeds,
                bulletNumbers, bulletAngles, bulletType, bulletEffect, bulletInterval, bulletCrazy, desc);

// "coins:20" gives "coins" and "20".
std::vector<std::string> AdditionItem::descList() const {
  return split(desc, ':');
}
