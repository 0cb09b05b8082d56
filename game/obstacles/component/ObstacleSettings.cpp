/*
 * Describes the settings of obstacles to the engine, with name tables for the enums and field
 * lists for the records.
 */
#include "game/obstacles/component/ObstacleSettings.h"

#include "engine/animation/ClipPlayer.h"
#include "engine/base/EnumNames.h"
#include "engine/scene/Template.h"

// The argument only picks the overload. The table is built on the first call and shared from then
// on.
const Names& names(ObstacleType) {
  static const Names table = namesOf<ObstacleType, 0, 6>();
  return table;
}

const Names& names(TriggerResult) {
  static const Names table = namesOf<TriggerResult, 0, 14>();
  return table;
}

const Names& names(ObstacleAudioType) {
  static const Names table = namesOf<ObstacleAudioType, 0, 4>();
  return table;
}

// A field missing from this list is not known to the record by name.
const Record TriggerResultData::description =
    Record::of<TriggerResultData>("TriggerResultData")
        .FIELDS(TriggerResultData, newTemplate, triggerAnimClip, upSpeed, flySpeed, gravity, delay,
                bounceStart, bounceTarget, openMechanism1, openMechanism2, openMechanism3, openMechanism4,
                mechanismCount, isBounceCameraMode, bounceCameraEffectData, pickupTrigger);

// Adds the template's own target to what `ObstacleMoreData` describes.
const Record ObstacleStep::description =
    Record::of<ObstacleStep, ObstacleMoreData>("ObstacleStep").field("target", &ObstacleStep::target);

// Likewise, the target and its player join the fields of `ObstacleMultiAnimData`.
const Record ObstacleChainLink::description =
    Record::of<ObstacleChainLink, ObstacleMultiAnimData>("ObstacleChainLink")
        .FIELDS(ObstacleChainLink, animTarget, anim);
