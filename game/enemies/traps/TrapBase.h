// A trap that stands on a road and hurts the hero when he touches it. The objects that he can touch have the tag "Trap".
// `TrapControl` places it.
#pragma once

#include "engine/scene/Component.h"
#include "leveldata/records/TrapControlData.h"

class Renderer;
enum class HurtType;

class TrapBase : public Component {
 public:
  static const Class description;

  HurtType hurtType{};

  void InitData(const TrapControlData& placement);
  void TriggerEnterEvent();

  void onFrame() override;

 protected:
  virtual void Init() = 0;      // puts it back to the beginning of its motion
  virtual void OnUpdate() = 0;  // in each frame of a run
  const TrapControlData& data() const { return m_data; }
  bool CheckTrapVisibleInCamera();

 private:
  TrapControlData m_data;
  Refs<Renderer> m_renderers;
};
