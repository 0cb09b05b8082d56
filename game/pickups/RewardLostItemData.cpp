#include "game/pickups/RewardLostItemData.h"

const Record RewardPickUpData::description =
    Record::of<RewardPickUpData>("RewardPickUpData")
        .field("pickUpID", &RewardPickUpData::pickUpID)
        .field("rate", &RewardPickUpData::rate)
        .field("minCount", &RewardPickUpData::minCount)
        .field("maxCount", &RewardPickUpData::maxCount);

const Record RewardLostItemData::description =
    Record::of<RewardLostItemData>("RewardLostItemData").field("pickUpData", &RewardLostItemData::pickUpData);
