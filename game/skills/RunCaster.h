// Somebody who casts skills in a fight: the cameras that follow it film them, and the edges of its screen blur.
#pragma once

#include "game/skills/SkillCaster.h"

class RunCaster : public SkillCaster {
 public:
  static const Class description;

  Ref<Camera> camera() const override;
  void setCameraEnabled(bool isEnabled) override;
  Ref<ShakeEffect> shakeEffect() const override;
  Ref<CameraColorEffect> colorEffect() const override;
  void takeCamera(Camera& ofSkill) const override;

  bool isInRun() const override { return true; }
  void onWork(const SkillBase& skill) override;
  void onEnd(SkillBase& skill) override;
};
