/*
 * Lists the stored members of the pickup and prop records.
 */
#include "leveldata/records/PickupData.h"

// Lists the inherited pose among its own fields, after name and containerId. spawnID says nothing
// alone: it must be read together with spawnType.
const Record PickupSpawnGroupData::description =
    Record::of<PickupSpawnGroupData>("PickupSpawnGroupData")
        .FIELDS(PickupSpawnGroupData, name, containerId, localPosition, localRotation, localScale,
                spawnGroupType, position, spawnType, spawnID, fruitRate, isAllFruit, minFruitIndex,
                maxFruitIndex, isTriggerCreate, splinePointsPos);

// Takes the pose from PlacedData as the base, so only the added fields appear here.
const Record PropSpawnInfoData::description =
    Record::of<PropSpawnInfoData, PlacedData>("PropSpawnInfoData")
        .FIELDS(PropSpawnInfoData, spawnID, duration, colliderRadius, showRate, isShow);

const Record BuffPropInfoData::description =
    Record::of<BuffPropInfoData>("BuffPropInfoData")
        .FIELDS(BuffPropInfoData, type, localPosition, localRotation, localScale, spawnID, buffKeepDuration,
                showRate, colliderSize, isShow);
