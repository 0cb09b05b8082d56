/*
 * Ties a rider's model to its particles, its sound and its size. `Init` or `init` comes first:
 * both note the parent's scale and have `getAnimatorCtrl` find the model, after which `AutoFit`
 * looks up the parts by name. From then on the clips' calls switch the particles and enlarge the
 * parent for a skill.
 */
#include "game/riders/DriverModelController.h"

#include "core/log/OstrunLog.h"
#include "engine/animation/Animator.h"
#include "engine/scene/Class.h"
#include "game/hero/control/PlayerControl.h"
#include "game/hero/model/AnimatorControl.h"
#include "ui/audio/MusicManager.h"

const Class DriverModelController::description =
    Class::of<DriverModelController>("DriverModelController")
        .FIELDS(DriverModelController, modelObject, driverBoneName, normalParticleName, skillParticleName,
                skillAudio)
        .OPERATIONS(DriverModelController, Init, setPetId, onSkillStartAniStart, onSkillStartAniOver,
                    onSkillEnd, onSkillEndAniStart, onSkillEndAniOver, playSkillParticle, playNormalParticle,
                    stopAllParticle, playPetRollAroundPlayer, startDriver, UpdateSkin, updatePetDress,
                    playIdleAni, PlaySelectAnima, PlayUpgradeAnima);

namespace {

constexpr float kSkillScale = 1.5f;

// Searches depth first, beginning with `top` itself, so of two parts with the same name the one in
// the earlier branch wins. A null `top` gives null.
Ref<Object> firstNamed(const Ref<Object>& top, const std::string& name) {
  if (!top || top->name() == name) return top;
  for (const Ref<Object>& child : top->children())
    if (Ref<Object> found = firstNamed(child, name)) return found;
  return nullptr;
}

}  // namespace

void DriverModelController::onCreated() {
  originalPos = object().localPosition();
}

void DriverModelController::Init(int id) {
  driverId = id;
  takeParentScale();
  getAnimatorCtrl();
}

void DriverModelController::init(const Ref<PlayerControl>& given) {
  playerCtrl = given ? given : Ref<PlayerControl>(PlayerControl::instance);
  takeParentScale();
  getAnimatorCtrl();
}

void DriverModelController::takeParentScale() {
  // Zero means not yet noted. The scale is taken once, so a second skill again grows from 1 to 1.5
  // and not from 1.5 to 2.25.
  if (driverOriginalVec == Vec3(0) && object().parent()) driverOriginalVec = object().parent()->localScale();
}

void DriverModelController::getAnimatorCtrl() {
  // Later calls change nothing once there is a control. Without any model it stays null, and a
  // later call can try again.
  if (aniControl) return;
  if (!modelObject && object().childCount() > 0) modelObject = object().child(0);
  if (!modelObject) return;
  aniControl = modelObject->add<AnimatorControl>();
  AutoFit();
}

// Needs `modelObject` and `aniControl`, which `getAnimatorCtrl` sets just before.
void DriverModelController::AutoFit() {
  Ref<Object> model = object().childCount() > 0 ? Ref<Object>(object().child(0)) : nullptr;
  normalParticle = firstNamed(model, normalParticleName);
  skillParticle = firstNamed(model, skillParticleName);
  playerDriverBoneTrans = firstNamed(model, driverBoneName);
  if (modelObject->getBelow<Animator>()) aniControl->Init();
}

void DriverModelController::onSkillStartAniStart() {
  // If the clip comes before either init, the noted scale would still be zero and the model would
  // shrink to nothing.
  takeParentScale();
  if (object().parent()) object().parent()->setLocalScale(driverOriginalVec * kSkillScale);
  playSkillParticle();
  if (skillAudio && MusicManager::instance) MusicManager::Play(skillAudio);
}

void DriverModelController::onSkillEndAniStart() {
  OstrunLog::Log("onDriverSkillEndAniStart");
}
void DriverModelController::onSkillEndAniOver() {
  OstrunLog::Log("onDriverSkillEndAniOver");
}

void DriverModelController::showParticles(bool isNormal, bool isSkill) const {
  if (normalParticle) normalParticle->setActive(isNormal);
  if (skillParticle) skillParticle->setActive(isSkill);
}
