// A place on the road from which a camera of its own plays a shot, once, while the hero stands. It starts when he comes near, or
// when an enemy asks for it.
#pragma once

#include "engine/graph/GraphValue.h"
#include "engine/scene/Component.h"
#include "leveldata/records/CameraData.h"

class RoadIndependentCamera final : public Component {
 public:
  static const Class description;

  int ID = 0;  // enemies name it
  TriggerType triggerType = TriggerType::主角触发;
  float triggerDis = 0;      // along z
  std::string animBoneName;  // the clip that the camera plays
  bool isTriggered = false;  // since it was last switched on

  // The flag is up while the shot lasts.
  void TriggerResult(Vec3 position, const GraphVariable<bool>& isPlaying = {});

  RoadIndependentCameraData Serialize() const;
  void Deserialize(const RoadIndependentCameraData& record);

  void onEnabled() override { isTriggered = false; }
  void onFrame() override;

 private:
  void CheckDistanceTrigger();
};
