/*
 * Changes the cameras' settings when the hero touches the zone or someone calls TriggerResult.
 * That call either hands the zone's own settings to CameraFollow, perhaps stopping the hero or
 * asking for a later return, or sends the cameras back to the settings of the level. Serialize and
 * Deserialize carry the zone between its object in the scene and a stored record.
 */
#include "game/hero/camera/CameraParameterRecorder.h"

#include "engine/physics/Collider.h"
#include "engine/scene/Class.h"
#include "engine/scene/Project.h"
#include "game/hero/camera/CameraFollow.h"
#include "game/obstacles/ObstacleComponent.h"
#include "game/run/control/Master.h"

const Class CameraParameterRecorder::description =
    Class::of<CameraParameterRecorder>("CameraParameterRecorder")
        .field("data", &CameraParameterRecorder::data);

CameraParameterRecorder::CameraParameterRecorder() {
  data.height = 2;
  data.shiftAngle = 8.84f;
  data.distanceDamping = data.heightDamping = data.shiftDamping = 10;
  data.targetPosDamping = data.fieldOfViewDamping = data.farDamping = 10;
  data.fileOfView = 32;
  data.farClipPlane = 1000;
}

// A road may leave out how wide and how far the cameras see. With 0 there would be no picture.
CameraParam CameraParameterRecorder::param() const {
  CameraParam param;
  copyShared(param, data);
  // The record calls this value shiftAngle, so copying the shared fields does not bring it over.
  param.shift = data.shiftAngle;
  const CameraParam& present = CameraFollow::instance->param;
  if (param.fileOfView <= 0) param.fileOfView = present.fileOfView;
  if (param.farClipPlane <= 0) param.farClipPlane = present.farClipPlane;
  return param;
}

void CameraParameterRecorder::onContactEnter(Collider& other) {
  bool isHero = other.object().hasTag("Player") && other.object().name() == "Player";
  if (isHero && m_mayFire && !object().get<ObstacleComponent>()) TriggerResult();
}

void CameraParameterRecorder::TriggerResult() {
  // Only onContactEnter looks at this flag, so a direct call works again and again. It is cleared
  // before the checks below: a contact after the level is complete uses the zone up, too, until it
  // is enabled again.
  if (data.isOnce) m_mayFire = false;
  Ref<CameraFollow> follow = CameraFollow::instance;
  if (Master::GameState() == GameState::LevelComplete || !follow) return;
  // A zone that restores goes no further, so its playerStop and isAutoRestore are not read.
  if (data.restorePreParam) return RestoreCameraParam();

  follow->replaceCameraParam(param());
  follow->playerStop(data.playerStop);
  // Without a time, or in a pause, this sets the hero free at once.
  if (data.isAutoRestore) follow->AutoRestoreCamera(data.autoRestoreTime);
}

void CameraParameterRecorder::RestoreCameraParam() {
  CameraFollow::instance->RestoreCameraParam(param(), data.restoreDemping);
}

CameraParameterRecorderData CameraParameterRecorder::Serialize() const {
  // Starting from a copy of data keeps the camera settings; name, place and collider are then read
  // from the object as it is now. Without a sphere the collider values of data stay.
  CameraParameterRecorderData stored = data;
  stored.name = object().name();
  stored.localPosition = object().localPosition();
  stored.localRotation = object().localRotation();
  stored.localScale = object().localScale();
  if (auto zone = object().get<SphereCollider>()) {
    stored.colliderCenter = zone->centre();
    stored.colliderRadius = zone->radius();
  }
  return stored;
}

void CameraParameterRecorder::Deserialize(const CameraParameterRecorderData& stored) {
  data = stored;
  object().setLayer(Project::layer("Obstacle"));
  object().setName(stored.name);
  object().setLocalPosition(stored.localPosition);
  object().setLocalRotation(stored.localRotation);
  object().setLocalScale(stored.localScale);
  // An existing sphere is used again, so a second call on the same object does not add another
  // one.
  auto& zone = object().getOrAdd<SphereCollider>();
  zone.setTrigger(true);
  zone.setCentre(stored.colliderCenter);
  zone.setRadius(stored.colliderRadius);
}
