#include "game/run/roads/RoadIndependentCamera.h"

#include "engine/scene/Class.h"
#include "engine/scene/Template.h"
#include "game/hero/camera/IndependentCameraPlay.h"
#include "game/hero/control/PlayerControl.h"
#include "game/run/control/Master.h"
#include "game/run/loading/SpawnManager.h"
#include "game/skills/SkillManage.h"

const Class RoadIndependentCamera::description =
    Class::of<RoadIndependentCamera>("RoadIndependentCamera")
        .FIELDS(RoadIndependentCamera, ID, triggerType, triggerDis, animBoneName);

namespace {

constexpr float kOneStep = 1;  // so far the hero may have run past the place in one frame

}  // namespace

void RoadIndependentCamera::onFrame() {
  if (triggerType != TriggerType::主角触发 || isTriggered) return;
  if (Master::IsGameRun() && PlayerControl::instance && !SkillManage::isSkill()) CheckDistanceTrigger();
}

void RoadIndependentCamera::CheckDistanceTrigger() {
  Object& hero = *PlayerControl::instance->trans;
  float way = object().position().z - hero.position().z, tooFar = triggerDis - way;
  if (tooFar < 0) return;
  if (way >= 0 && tooFar < kOneStep) hero.translate(-kForward * tooFar);
  TriggerResult(hero.position());
}

void RoadIndependentCamera::TriggerResult(Vec3 position, const GraphVariable<bool>& isPlaying) {
  if (std::exchange(isTriggered, true)) return;
  const Asset<Template>& camera = SpawnManager::instance->independentCameraPrefab;
  if (camera) camera->copyAt(position).get<IndependentCameraPlay>()->Init(animBoneName, isPlaying);
}

RoadIndependentCameraData RoadIndependentCamera::Serialize() const {
  return {object().localPosition(), ID, triggerType, triggerDis, animBoneName};
}

void RoadIndependentCamera::Deserialize(const RoadIndependentCameraData& record) {
  object().setLocalPosition(record.localPosition);
  ID = record.ID;
  triggerType = record.triggerType;
  triggerDis = record.triggerDis;
  animBoneName = record.animBoneName;
}
