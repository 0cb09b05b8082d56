#include "leveldata/records/PickupData.h"

const Record PickupSpawnGroupData::description =
    Record::of<PickupSpawnGroupData>("PickupSpawnGroupData")
        .field("name", &PickupSpawnGroupData::name)
        .field("containerId", &PickupSpawnGroupData::containerId)
        .field("localPosition", &PickupSpawnGroupData::localPosition)
        .field("localRotation", &PickupSpawnGroupData::localRotation)
        .field("localScale", &PickupSpawnGroupData::localScale)
        .field("spawnGroupType", &PickupSpawnGroupData::spawnGroupType)
        .field("position", &PickupSpawnGroupData::position)
        .field("spawnType", &PickupSpawnGroupData::spawnType)
        .field("spawnID", &PickupSpawnGroupData::spawnID)
        .field("fruitRate", &PickupSpawnGroupData::fruitRate)
        .field("isAllFruit", &PickupSpawnGroupData::isAllFruit)
        .field("minFruitIndex", &PickupSpawnGroupData::minFruitIndex)
        .field("maxFruitIndex", &PickupSpawnGroupData::maxFruitIndex)
        .field("isTriggerCreate", &PickupSpawnGroupData::isTriggerCreate)
        .field("splinePointsPos", &PickupSpawnGroupData::splinePointsPos);

const Record PropSpawnInfoData::description =
    Record::of<PropSpawnInfoData, PlacedData>("PropSpawnInfoData")
        .field("spawnID", &PropSpawnInfoData::spawnID)
        .field("duration", &PropSpawnInfoData::duration)
        .field("colliderRadius", &PropSpawnInfoData::colliderRadius)
        .field("showRate", &PropSpawnInfoData::showRate)
        .field("isShow", &PropSpawnInfoData::isShow);

const Record BuffPropInfoData::description =
    Record::of<BuffPropInfoData>("BuffPropInfoData")
        .field("type", &BuffPropInfoData::type)
        .field("localPosition", &BuffPropInfoData::localPosition)
        .field("localRotation", &BuffPropInfoData::localRotation)
        .field("localScale", &BuffPropInfoData::localScale)
        .field("spawnID", &BuffPropInfoData::spawnID)
        .field("buffKeepDuration", &BuffPropInfoData::buffKeepDuration)
        .field("showRate", &BuffPropInfoData::showRate)
        .field("colliderSize", &BuffPropInfoData::colliderSize)
        .field("isShow", &BuffPropInfoData::isShow);
