#include "game/hero/camera/CameraAdjustData.h"

void CameraAdjustData::Deserialize(CameraFollow& /*follow*/) const {}
void CameraAdjustData::Serialize(const CameraFollow& /*follow*/) {}

const Record CameraAdjustData::description =
    Record::of<CameraAdjustData>("CameraAdjustData")
        .field("id", &CameraAdjustData::id)
        .field("targetPos", &CameraAdjustData::targetPos)
        .field("rotation", &CameraAdjustData::rotation)
        .field("distance", &CameraAdjustData::distance)
        .field("height", &CameraAdjustData::height)
        .field("shift", &CameraAdjustData::shift)
        .field("heightDamping", &CameraAdjustData::heightDamping)
        .field("shiftDamping", &CameraAdjustData::shiftDamping)
        .field("distanceDamping", &CameraAdjustData::distanceDamping)
        .field("fieldOfView", &CameraAdjustData::fieldOfView)
        .field("farClipPlane", &CameraAdjustData::farClipPlane)
        .field("cam2LPos", &CameraAdjustData::cam2LPos)
        .field("cam2Rot", &CameraAdjustData::cam2Rot)
        .field("cam1LPos", &CameraAdjustData::cam1LPos);
