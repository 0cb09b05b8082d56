/*
 * Copies the six dampings of one set of settings into another and leaves the view itself, such as
 * distance, height and lens, as it was; the record below lists the fields by name.
 */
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
        .FIELDS(CameraParam, distance, height, shift, distanceDamping, shiftDamping, heightDamping,
                fileOfView, farClipPlane, targetPos, targetPosDamping, fieldOfViewDamping, farDamping);
