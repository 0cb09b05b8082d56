#include "leveldata/records/TriggerData.h"

const Names& names(GamePushType) {
  static const Names table(
      {{"武器", GamePushType::武器}, {"宠物", GamePushType::宠物}, {"翅膀", GamePushType::翅膀}},
      Names::Stored::Numbers);
  return table;
}

const Record StoryControlData::description =
    Record::of<StoryControlData, PlacedData>("StoryControlData")
        .field("center", &StoryControlData::center)
        .field("size", &StoryControlData::size)
        .field("storyID", &StoryControlData::storyID);

const Record SwitchRoadModeData::description =
    Record::of<SwitchRoadModeData, PlacedData>("SwitchRoadModeData")
        .field("center", &SwitchRoadModeData::center)
        .field("size", &SwitchRoadModeData::size)
        .field("roadType", &SwitchRoadModeData::roadType);

const Record TrainModeTriggerData::description =
    Record::of<TrainModeTriggerData, PlacedData>("TrainModeTriggerData")
        .field("colliderCenter", &TrainModeTriggerData::colliderCenter)
        .field("colliderSize", &TrainModeTriggerData::colliderSize)
        .field("startPos", &TrainModeTriggerData::startPos)
        .field("endPos", &TrainModeTriggerData::endPos);

const Record PushPointData::description =
    Record::of<PushPointData>("PushPointData")
        .field("localPosition", &PushPointData::localPosition)
        .field("localRotation", &PushPointData::localRotation)
        .field("pushType", &PushPointData::pushType)
        .field("createDisatnce", &PushPointData::createDisatnce)
        .field("startDistance", &PushPointData::startDistance)
        .field("speakId", &PushPointData::speakId);
