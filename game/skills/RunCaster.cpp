/*
 * Connects skills cast in a run to the shared follow camera and the fight HUD. The camera calls
 * need that follow camera to exist, while the shake and colour effects answer none without it. The
 * blur goes on when a skill's work begins and off when the skill ends.
 */
#include "game/skills/RunCaster.h"

#include "engine/render/Camera.h"
#include "engine/scene/Class.h"
#include "game/hero/camera/CameraColorEffect.h"
#include "game/hero/camera/CameraFollow.h"
#include "game/hero/camera/ShakeEffect.h"
#include "game/skills/SkillBase.h"
#include "ui/hud/run/FightHud.h"
#include "ui/hud/run/GameRunTipsUI.h"

const Class RunCaster::description = Class::of<RunCaster, SkillCaster>("RunCaster");

Ref<Camera> RunCaster::camera() const {
  return CameraFollow::instance->GetMainCamera();
}
void RunCaster::setCameraEnabled(bool isEnabled) {
  CameraFollow::instance->SetCameraEnable(isEnabled);
}
Ref<ShakeEffect> RunCaster::shakeEffect() const {
  return CameraFollow::instance ? CameraFollow::instance->shakeEffect : nullptr;
}
Ref<CameraColorEffect> RunCaster::colorEffect() const {
  return CameraFollow::instance ? CameraFollow::instance->colorEffect : nullptr;
}

// It may have filmed for a picture before.
void RunCaster::takeCamera(Camera& ofSkill) const {
  ofSkill.setTarget(nullptr);
}

namespace {

void blurEdges(const SkillBase& skill, bool isOn) {
  const auto& hud = FightHud::current;
  // Only a skill that asks for the blur touches it, so the end of another one leaves it alone.
  if (skill.m_isPuzzyCamera && hud && hud->m_tipsUI) hud->m_tipsUI->PlayFuzzyCamera(isOn);
}

}  // namespace

void RunCaster::onWork(const SkillBase& skill) {
  blurEdges(skill, true);
}
void RunCaster::onEnd(SkillBase& skill) {
  blurEdges(skill, false);
}
