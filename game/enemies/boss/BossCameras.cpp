/*
 * Moves the main cameras to the view of the fight and back, and swaps them for the camera with
 * clips while a scene plays. beginFight() saves the old view in m_before, which endFight() puts
 * back, so they belong together in this order. showScene() and endScene() form such a pair within
 * the fight, and m_clip remembers which clip Pause() and Resume() act on.
 */
#include "game/enemies/boss/BossCameras.h"

#include "engine/animation/ClipPlayer.h"
#include "engine/render/Camera.h"
#include "engine/scene/Class.h"
#include "game/hero/camera/CameraFollow.h"
#include "game/run/roads/GroundManager.h"
#include "ui/hud/run/GameRunUI.h"

const Class BossCameras::description =
    Class::of<BossCameras>("BossCameras")
        .FIELDS(BossCameras, cameraAni, mainCameraPos, mainCameraRot, mainCameraFieldOfView);

void BossCameras::beginFight() {
  // Without this, a shake in progress could end up in the saved place and come back after the
  // fight.
  CameraFollow::instance->StopSmoothCameraShake();
  const Camera& main = *CameraFollow::instance->cam.at(0);
  m_before = {main.object().localPosition(), main.object().localRotation(), main.fieldOfView};
  look({mainCameraPos, Quat::fromEuler(mainCameraRot), mainCameraFieldOfView});
}

void BossCameras::endFight() {
  look(m_before);
}

// The second camera draws over the main one, so both stand at the same place.
void BossCameras::look(const View& view) {
  for (const Ref<Camera>& camera : CameraFollow::instance->cam) {
    camera->object().setLocalPosition(view.place);
    camera->object().setLocalRotation(view.rotation);
  }
  CameraFollow::instance->SetFieldOfView(view.fieldOfView);
  CameraFollow::instance->SetSmoothCameraShakeOrigianlPos();
  if (GroundManager::instance->curEnemyField) GroundManager::instance->UpdateScreenOffset();
}

void BossCameras::show(bool show) {
  for (const Ref<Camera>& camera : CameraFollow::instance->cam) camera->object().setActive(show);
}

void BossCameras::showScene(const std::string& clip) {
  CameraFollow::instance->ExitBossCamera();
  show(false);
  cameraAni->object().setActive(true);
  cameraAni->play(clip);
  cameraAni->sample();  // the picture of this frame is its first one
  m_clip = clip;
  GameRunUI::clearView(true);
}

void BossCameras::endScene() {
  cameraAni->object().setActive(false);
  show(true);
  GameRunUI::clearView(false);
}

bool BossCameras::isScenePlaying() const {
  return cameraAni->isPlaying();
}

void BossCameras::Pause() {
  // Between scenes there is nothing to hold, so the speed stays as it is.
  if (cameraAni->isPlaying(m_clip)) cameraAni->state(m_clip).setSpeed(0);
}
void BossCameras::Resume() {
  cameraAni->state(m_clip).setSpeed(1);
}
