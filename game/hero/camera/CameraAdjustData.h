// How the cameras of a level look at the hero: a row of "data/CameraAdjust".
#pragma once

#include "engine/base/Record.h"

class CameraFollow;

struct CameraAdjustData {
  int id = 0;
  std::vector<float> targetPos, rotation;  // of the node to look from, and of the main camera
  float distance = 10, height = 5, shift = 0;
  float heightDamping = 2, shiftDamping = 3, distanceDamping = 10;
  float fieldOfView = 0, farClipPlane = 0;  // 0: as the scene says
  std::vector<float> cam2LPos, cam2Rot, cam1LPos;

  void Deserialize(CameraFollow& follow) const;
  void Serialize(const CameraFollow& follow);

  static const Record description;
};
