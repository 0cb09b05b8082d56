#include "ui/gear/bonuses/AdditionItem.h"

#include "engine/base/Utf8.h"

const Record AdditionItem::description =
    Record::of<AdditionItem>("AdditionItem")
        .field("id", &AdditionItem::id)
        .field("propTime", &AdditionItem::propTime)
        .field("propCDTime", &AdditionItem::propCDTime)
        .field("skillCDTime", &AdditionItem::skillCDTime)
        .field("skillDurationTimeSpecial", &AdditionItem::skillDurationTimeSpecial)
        .field("skillDurationTime", &AdditionItem::skillDurationTime)
        .field("scoreAdd", &AdditionItem::scoreAdd)
        .field("coinAdd", &AdditionItem::coinAdd)
        .field("dropAdd", &AdditionItem::dropAdd)
        .field("freeItemID", &AdditionItem::freeItemID)
        .field("bossAdd", &AdditionItem::bossAdd)
        .field("rewardAdd", &AdditionItem::rewardAdd)
        .field("letteryAdd", &AdditionItem::letteryAdd)
        .field("privilegeAdd", &AdditionItem::privilegeAdd)
        .field("resurrectionAdd", &AdditionItem::resurrectionAdd)
        .field("weightAdd", &AdditionItem::weightAdd)
        .field("hitAdd", &AdditionItem::hitAdd)
        .field("dropProbalityAdd", &AdditionItem::dropProbalityAdd)
        .field("critAdd", &AdditionItem::critAdd)
        .field("autoShootAdd", &AdditionItem::autoShootAdd)
        .field("luckyAdd", &AdditionItem::luckyAdd)
        .field("fighting", &AdditionItem::fighting)
        .field("attack", &AdditionItem::attack)
        .field("attackDistance", &AdditionItem::attackDistance)
        .field("attackSpeed", &AdditionItem::attackSpeed)
        .field("fishCostCoin", &AdditionItem::fishCostCoin)
        .field("bulletSpeeds", &AdditionItem::bulletSpeeds)
        .field("bulletNumbers", &AdditionItem::bulletNumbers)
        .field("bulletAngles", &AdditionItem::bulletAngles)
        .field("bulletType", &AdditionItem::bulletType)
        .field("bulletEffect", &AdditionItem::bulletEffect)
        .field("bulletInterval", &AdditionItem::bulletInterval)
        .field("bulletCrazy", &AdditionItem::bulletCrazy)
        .field("desc", &AdditionItem::desc);

std::vector<std::string> AdditionItem::descList() const {
  return split(desc, ':');
}
