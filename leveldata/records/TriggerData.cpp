/*
 * Lists the stored fields of the trigger records and names the kinds of offer. Three of the
 * records build on PlacedData; PushPointData stands alone and so lists its own position and
 * rotation. FIELDS takes the members by name, so a renamed member must be renamed here too.
 */
#include "leveldata/records/TriggerData.h"

const Names& names(GamePushType) {
  static const Names table(
      {{"武器", GamePushType::武器}, {"宠物", GamePushType::宠物}, {"翅膀", GamePushType::翅膀}},
      Names::Stored::Numbers);
  return table;
}

const Record StoryControlData::description =
    Record::of<StoryControlData, PlacedData>("StoryControlData")
        .FIELDS(StoryControlData, center, size, storyID);

const Record SwitchRoadModeData::description =
    Record::of<SwitchRoadModeData, PlacedData>("SwitchRoadModeData")
        .FIELDS(SwitchRoadModeData, center, size, roadType);

const Record TrainModeTriggerData::description =
    Record::of<TrainModeTriggerData, PlacedData>("TrainModeTriggerData")
        .FIELDS(TrainModeTriggerData, colliderCenter, colliderSize, startPos, endPos);

const Record PushPointData::description =
    Record::of<PushPointData>("PushPointData")
        .FIELDS(
            PushPointData, localPosition, localRotation, pushType, createDisatnce, startDistance, speakId);
