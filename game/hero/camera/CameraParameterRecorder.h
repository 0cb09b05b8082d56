// A zone on the road that changes how the cameras follow the hero. One that stands on an obstacle waits for the obstacle
// to start it.
#pragma once

#include "engine/scene/Component.h"
#include "game/hero/camera/CameraParam.h"
#include "leveldata/records/CameraData.h"

class CameraParameterRecorder final : public Component {
 public:
  static const Class description;
  CameraParameterRecorder();

  CameraParameterRecorderData data;

  void TriggerResult();
  void RestoreCameraParam();
  CameraParameterRecorderData Serialize() const;
  void Deserialize(const CameraParameterRecorderData& stored);

  void onEnabled() override { m_mayFire = true; }
  void onContactEnter(Collider& other) override;

 private:
  CameraParam param() const;
  bool m_mayFire = true;
};
