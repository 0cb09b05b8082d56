// How the cameras see the hero: from where, how wide, how far, and how quickly each of these changes.
#pragma once

#include "engine/base/Record.h"

struct CameraParam {
  float distance = 0, height = 5, shift = 10;  // from the target: forward, up and to the right
  float distanceDamping = 10, shiftDamping = 3, heightDamping = 2;
  float fileOfView = 0, farClipPlane = 0;  // degrees, metres
  Vec3 targetPos{0};
  float targetPosDamping = 0, fieldOfViewDamping = 0, farDamping = 0;

  void takeDampings(const CameraParam& other);

  static const Record description;
};
