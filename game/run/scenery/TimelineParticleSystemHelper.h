// Lets an effect run as fast as one of the scene's clocks.
#pragma once

#include "engine/scene/Component.h"

class NamedClock;
class ParticleSystem;

class TimelineParticleSystemHelper final : public Component {
 public:
  static const Class description;

  std::string GlobalClockKeyName;
  Ref<ParticleSystem> psystem;

  void onFrame() override;

 private:
  Ref<NamedClock> m_clock;
};
