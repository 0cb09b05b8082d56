/*
 * Merges one row of bonuses into a running sum. Bonuses that can be an amount or a percentage go
 * through a table of member pairs in one loop. The plain fields are merged one by one: numbers are
 * added, the switch for automatic shooting stays on once a row sets it, and the bullet's type and
 * effect are replaced.
 */
#include "ui/gear/bonuses/AdditionCount.h"

namespace {

using Count = AdditionCount;

// Pairs a field of the row with the sum that takes it. A new bonus of this kind needs a line here,
// or it is left out without any error.
constexpr struct {
  Bonus AdditionItem::*bonus;
  BonusSum Count::*sum;
} kSums[] = {
    {&AdditionItem::propTime, &Count::propTime},
    {&AdditionItem::propCDTime, &Count::propCDTime},
    {&AdditionItem::skillCDTime, &Count::skillCDTime},
    {&AdditionItem::skillDurationTime, &Count::skillDurationTime},
    {&AdditionItem::scoreAdd, &Count::scoreAdd},
    {&AdditionItem::coinAdd, &Count::coinAdd},
    {&AdditionItem::dropAdd, &Count::dropAdd},
    {&AdditionItem::dropProbalityAdd, &Count::dropProbalityAdd},
    {&AdditionItem::bossAdd, &Count::bossAdd},
    {&AdditionItem::rewardAdd, &Count::rewardAdd},
    {&AdditionItem::letteryAdd, &Count::letteryAdd},
    {&AdditionItem::privilegeAdd, &Count::privilegeAdd},
    {&AdditionItem::resurrectionAdd, &Count::resurrectionAdd},
    {&AdditionItem::hitAdd, &Count::hitAdd},
    {&AdditionItem::critAdd, &Count::critAdd},
    {&AdditionItem::attack, &Count::attack},
    {&AdditionItem::attackDistance, &Count::attackDistance},
    {&AdditionItem::attackSpeed, &Count::attackSpeed},
};

}  // namespace

void AdditionCount::add(const AdditionItem& item) {
  for (const auto& [bonus, sum] : kSums) (this->*sum).add(item.*bonus);
  if (!item.skillDurationTimeSpecial.empty()) listSkillSpecial.push_back(item.skillDurationTimeSpecial);
  autoShoot |= item.autoShootAdd;
  luckyAdd += item.luckyAdd;
  fishCostCoinValue += item.fishCostCoin;
  bulletSpeeds += item.bulletSpeeds;
  bulletNumbers += item.bulletNumbers;
  bulletAngles += item.bulletAngles;
  bulletInterval += item.bulletInterval;
  bulletCrazy += item.bulletCrazy;
  // -1 means that the row has no say, so it must not erase an earlier value: 3, -1, 5 ends as 5,
  // but 3, -1 stays 3. The order in which rows are added therefore matters.
  if (item.bulletType != -1) bulletType = item.bulletType;
  if (item.bulletEffect != -1) bulletEffect = item.bulletEffect;
}
