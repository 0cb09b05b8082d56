/*
 * Registers the fields of both records under their names; `RewardLostItemData` holds a list of the
 * other.
 */
#include "game/pickups/RewardLostItemData.h"

const Record RewardPickUpData::description =
    Record::of<RewardPickUpData>("RewardPickUpData")
        .FIELDS(RewardPickUpData, pickUpID, rate, minCount, maxCount);

const Record RewardLostItemData::description =
    Record::of<RewardLostItemData>("RewardLostItemData").field("pickUpData", &RewardLostItemData::pickUpData);
