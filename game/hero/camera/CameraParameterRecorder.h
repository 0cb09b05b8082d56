// A zone on the road that changes how the camera follows the hero.
#pragma once

#include "engine/scene/Component.h"
#include "leveldata/records/CameraData.h"

class CameraParameterRecorder final : public Component {
 public:
  static const Class description;

  CameraRecorderType type = CameraRecorderType::仅适用当前障碍方案;

  void TriggerResult() {}
  void RestoreCameraParam() {}
  CameraParameterRecorderData Serialize() const { return {}; }
  void Deserialize(const CameraParameterRecorderData& /*data*/) {}
};
