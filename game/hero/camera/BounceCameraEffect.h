// Moves the cameras aside while the hero flies through the air: nearer while he rises, away while he falls, and back when he
// has landed.
#pragma once

#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"
#include "leveldata/records/ObstacleData.h"

class BounceCameraEffect final : public Component {
 public:
  static const Class description;
  static inline Singleton<BounceCameraEffect> instance;

  Ref<Object> target;  // below another object

  void SetEffectData(const BounceCameraEffectData& data);  // for the bounce that begins

  void onCreated() override;
  void onLateFrame() override;

 private:
  void moveTo(float offset, float& speed, float accelerate);

  BounceCameraEffectData m_data;  // its speeds are used up
  Vec3 m_originalPos{0};
  float m_curOffset = 0, m_curDelay = 0;
  int m_curState = -1;
};
