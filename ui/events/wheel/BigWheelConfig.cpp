/*
 * Tells the table reader which columns belong to which members of the wheel's rows. The prize of a
 * wheel is the exception: it lives in a saved value under the wheel's id, and the row only reads
 * and writes it there.
 */
#include "ui/events/wheel/BigWheelConfig.h"

#include "core/items/ItemManager.h"
#include "core/saved/Saved.h"
#include "engine/base/Numbers.h"

// `rewarditem_id` goes through a getter and a setter instead of a member. The setter builds its
// key from `id`, so `id` must be filled in before it runs.
const Record BigWheelConfig::description =
    Record::of<BigWheelConfig>("BigWheelConfig")
        .FIELDS(
            BigWheelConfig, id, use_payconfigs, competition_version, results, chancesid, fromserver, ifsingle)
        .field("rewarditem_id", &BigWheelConfig::rewarditem_id, &BigWheelConfig::setRewarditem_id);

const Record BigWheelChanceConfig::description =
    Record::of<BigWheelChanceConfig>("BigWheelChanceConfig").FIELDS(BigWheelChanceConfig, id, chances);

const Record BigWheelDengColorsConfig::description =
    Record::of<BigWheelDengColorsConfig, LampColour>("BigWheelDengColorsConfig");

const Record BigWheelBroadCastConfig::description =
    Record::of<BigWheelBroadCastConfig, BroadCastRow>("BigWheelBroadCastConfig")
        .field("competition_version", &BigWheelBroadCastConfig::competition_version);

const Record CompetitionConfig::description =
    Record::of<CompetitionConfig>("CompetitionConfig")
        .FIELDS(CompetitionConfig, competition_id, freeitem_ids, freeitem_needNums, buystar_payid);

namespace {

// Until a prize is set, the wheel offers diamonds. Copies of a row with the same id share this
// value.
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

// A prize that can be won repeatedly never blocks the wheel, however many the player owns.
bool BigWheelConfig::isWonForGood() const {
  return isSingle() && ItemManager::instance->GetItem(rewarditem_id())->Count() > 0;
}
