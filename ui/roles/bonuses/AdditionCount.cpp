/*
 * Adds up the bonuses of items into one total. Most pairs of fields go through a table of member
 * pointers, and the remaining fields are merged by hand because each kind follows its own rule.
 * Nothing is reset here, so adding the same item twice counts it twice.
 */
#include "ui/roles/bonuses/AdditionCount.h"

namespace {

using Item = AdditionItem;
using Count = AdditionCount;

// Each row ties a bonus of the item to its sum in the total. A new field of this kind needs a row
// here, or add() passes over it.
constexpr struct {
  Bonus Item::*bonus;
  BonusSum Count::*sum;
} kSums[] = {
    {&Item::propTime, &Count::propTime},
    {&Item::propCDTime, &Count::propCDTime},
    {&Item::skillCDTime, &Count::skillCDTime},
    {&Item::skillDurationTime, &Count::skillDurationTime},
    {&Item::scoreAdd, &Count::scoreAdd},
    {&Item::coinAdd, &Count::coinAdd},
    {&Item::dropAdd, &Count::dropAdd},
    {&Item::dropProbalityAdd, &Count::dropProbalityAdd},
    {&Item::bossAdd, &Count::bossAdd},
    {&Item::rewardAdd, &Count::rewardAdd},
    {&Item::letteryAdd, &Count::letteryAdd},
    {&Item::privilegeAdd, &Count::privilegeAdd},
    {&Item::resurrectionAdd, &Count::resurrectionAdd},
    {&Item::hitAdd, &Count::hitAdd},
    {&Item::critAdd, &Count::critAdd},
    {&Item::attack, &Count::attack},
    {&Item::attackDistance, &Count::attackDistance},
    {&Item::attackSpeed, &Count::attackSpeed},
};

}  // namespace

void AdditionCount::add(const AdditionItem& item) {
  for (const auto& [bonus, sum] : kSums) (this->*sum).add(item.*bonus);
  // Special durations are kept one by one instead of being summed.
  if (!item.skillDurationTimeSpecial.empty()) listSkillSpecial.push_back(item.skillDurationTimeSpecial);
  // One item with automatic fire is enough; later items cannot switch it off.
  autoShoot |= item.autoShootAdd;
  luckyAdd += item.luckyAdd;
  fishCostCoinValue += item.fishCostCoin;
  bulletSpeeds += item.bulletSpeeds;
  bulletNumbers += item.bulletNumbers;
  bulletAngles += item.bulletAngles;
  bulletInterval += item.bulletInterval;
  bulletCrazy += item.bulletCrazy;
  // -1 means that the item has no say. Otherwise the last item wins, so order matters: types 2,
  // -1, 5 end as 5, while 2, -1 end as 2.
  if (item.bulletType != -1) bulletType = item.bulletType;
  if (item.bulletEffect != -1) bulletEffect = item.bulletEffect;
}
