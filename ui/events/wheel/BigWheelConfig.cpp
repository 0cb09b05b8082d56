#include "ui/events/wheel/BigWheelConfig.h"

#include "core/items/ItemManager.h"
#include "core/saved/Saved.h"
#include "engine/base/Numbers.h"

const Record BigWheelConfig::description =
    Record::of<BigWheelConfig>("BigWheelConfig")
        .field("id", &BigWheelConfig::id)
        .field("use_payconfigs", &BigWheelConfig::use_payconfigs)
        .field("competition_version", &BigWheelConfig::competition_version)
        .field("results", &BigWheelConfig::results)
        .field("chancesid", &BigWheelConfig::chancesid)
        .field("fromserver", &BigWheelConfig::fromserver)
        .field("ifsingle", &BigWheelConfig::ifsingle)
        .field("rewarditem_id", &BigWheelConfig::rewarditem_id, &BigWheelConfig::setRewarditem_id);

const Record BigWheelChanceConfig::description =
    Record::of<BigWheelChanceConfig>("BigWheelChanceConfig")
        .field("id", &BigWheelChanceConfig::id)
        .field("chances", &BigWheelChanceConfig::chances);

const Record BigWheelDengColorsConfig::description =
    Record::of<BigWheelDengColorsConfig, LampColour>("BigWheelDengColorsConfig");

const Record BigWheelBroadCastConfig::description =
    Record::of<BigWheelBroadCastConfig, BroadCastRow>("BigWheelBroadCastConfig")
        .field("competition_version", &BigWheelBroadCastConfig::competition_version);

const Record CompetitionConfig::description =
    Record::of<CompetitionConfig>("CompetitionConfig")
        .field("competition_id", &CompetitionConfig::competition_id)
        .field("freeitem_ids", &CompetitionConfig::freeitem_ids)
        .field("freeitem_needNums", &CompetitionConfig::freeitem_needNums)
        .field("buystar_payid", &CompetitionConfig::buystar_payid);

namespace {

Saved<int> prizeOf(int configuration) {
  return {"BigWheel.rewarditemid_" + toText(configuration), Store::Scrambled, ItemID::Diamond};
}

}  // namespace

int BigWheelConfig::rewarditem_id() const {
  return prizeOf(id);
}

void BigWheelConfig::setRewarditem_id(int itemId) {
  prizeOf(id) = itemId;
}

bool BigWheelConfig::isWonForGood() const {
  return isSingle() && ItemManager::instance->GetItem(rewarditem_id())->Count() > 0;
}
