#include "game/hero/camera/CameraParam.h"

void CameraParam::takeDampings(const CameraParam& other) {
  distanceDamping = other.distanceDamping;
  shiftDamping = other.shiftDamping;
  heightDamping = other.heightDamping;
  targetPosDamping = other.targetPosDamping;
  fieldOfViewDamping = other.fieldOfViewDamping;
  farDamping = other.farDamping;
}

const Record CameraParam::description =
    Record::of<CameraParam>("CameraParam")
        .field("distance", &CameraParam::distance)
        .field("height", &CameraParam::height)
        .field("shift", &CameraParam::shift)
        .field("distanceDamping", &CameraParam::distanceDamping)
        .field("shiftDamping", &CameraParam::shiftDamping)
        .field("heightDamping", &CameraParam::heightDamping)
        .field("fileOfView", &CameraParam::fileOfView)
        .field("farClipPlane", &CameraParam::farClipPlane)
        .field("targetPos", &CameraParam::targetPos)
        .field("targetPosDamping", &CameraParam::targetPosDamping)
        .field("fieldOfViewDamping", &CameraParam::fieldOfViewDamping)
        .field("farDamping", &CameraParam::farDamping);
