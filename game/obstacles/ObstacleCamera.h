// A flight of the camera through several places, during which the hero stands. It begins when he enters its box, or when its wave
// of enemies is beaten.
#pragma once

#include "engine/scene/Component.h"
#include "leveldata/records/CameraData.h"

class ObstacleCamera final : public Component {
 public:
  static const Class description;

  int fildID = 0;            // its enemy field in the scheme, counted from 1; 0 for none
  int enemyContainerID = 0;  // its wave of that field

  void Deserialize(const ObstacleCameraData& record);
  ObstacleCameraData Serialize() const;
  void ShowObstacleCamera();  // once, until it is switched on again

  void onEnabled() override { m_isEnable = true; }
  void onContactEnter(Collider& other) override;
  void onContactStay(Collider& other) override { onContactEnter(other); }  // when his skill has ended

 private:
  ObstacleCameraData m_data;
  bool m_isEnable = false;
};
