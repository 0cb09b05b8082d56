// Places where a dialogue, the ride on the train or an offer starts.
#pragma once

#include "leveldata/records/PlacedData.h"

enum class GamePushType { 武器, 宠物, 翅膀 };  // weapon, pet, wings
const Names& names(GamePushType);

// Starts a dialogue.
struct StoryControlData : PlacedData {
  Vec3 center{0}, size{0};
  int storyID = 0;

  static const Record description;
};

// Stored but not used yet.
struct SwitchRoadModeData : PlacedData {
  Vec3 center{0}, size{0};
  int roadType = 0;

  static const Record description;
};

// Starts the ride on the train, from one point to another.
struct TrainModeTriggerData : PlacedData {
  Vec3 colliderCenter{0}, colliderSize{0}, startPos{0}, endPos{0};

  static const Record description;
};

// A place where the player is offered a weapon, a pet or wings.
struct PushPointData {
  Vec3 localPosition{0};
  Quat localRotation;
  GamePushType pushType = GamePushType::武器;
  float createDisatnce = 0;  // the offered thing appears when the hero is so near
  float startDistance = 0;   // the offer starts when the hero is so near
  int speakId = 0;           // number of the dialogue

  static const Record description;
};
