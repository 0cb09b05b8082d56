// Places where something starts: a dialogue, the train, an offer.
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

// Stored, but used by nothing yet.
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

// Where something is offered to the hero.
struct PushPointData {
  Vec3 localPosition{0};
  Quat localRotation;
  GamePushType pushType = GamePushType::武器;
  float createDisatnce = 0;  // hero distance at which the offer appears
  float startDistance = 0;   // and at which it starts
  int speakId = 0;           // dialogue

  static const Record description;
};
