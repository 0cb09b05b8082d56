#include "game/obstacles/component/ObstacleSettings.h"

#include "engine/animation/ClipPlayer.h"
#include "engine/base/EnumNames.h"
#include "engine/scene/Template.h"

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

const Record TriggerResultData::description =
    Record::of<TriggerResultData>("TriggerResultData")
        .field("newTemplate", &TriggerResultData::newTemplate)
        .field("triggerAnimClip", &TriggerResultData::triggerAnimClip)
        .field("upSpeed", &TriggerResultData::upSpeed)
        .field("flySpeed", &TriggerResultData::flySpeed)
        .field("gravity", &TriggerResultData::gravity)
        .field("delay", &TriggerResultData::delay)
        .field("bounceStart", &TriggerResultData::bounceStart)
        .field("bounceTarget", &TriggerResultData::bounceTarget)
        .field("openMechanism1", &TriggerResultData::openMechanism1)
        .field("openMechanism2", &TriggerResultData::openMechanism2)
        .field("openMechanism3", &TriggerResultData::openMechanism3)
        .field("openMechanism4", &TriggerResultData::openMechanism4)
        .field("mechanismCount", &TriggerResultData::mechanismCount)
        .field("isBounceCameraMode", &TriggerResultData::isBounceCameraMode)
        .field("bounceCameraEffectData", &TriggerResultData::bounceCameraEffectData)
        .field("pickupTrigger", &TriggerResultData::pickupTrigger);

const Record ObstacleStep::description =
    Record::of<ObstacleStep, ObstacleMoreData>("ObstacleStep").field("target", &ObstacleStep::target);

const Record ObstacleChainLink::description =
    Record::of<ObstacleChainLink, ObstacleMultiAnimData>("ObstacleChainLink")
        .field("animTarget", &ObstacleChainLink::animTarget)
        .field("anim", &ObstacleChainLink::anim);
