#include "game/enemies/boss/BossCameras.h"

#include "engine/animation/ClipPlayer.h"
#include "engine/render/Camera.h"
#include "engine/scene/Class.h"
#include "game/hero/camera/CameraFollow.h"
#include "game/run/roads/GroundManager.h"

const Class BossCameras::description =
    Class::of<BossCameras>("BossCameras")
        .field("cameraAni", &BossCameras::cameraAni)
        .field("mainCameraPos", &BossCameras::mainCameraPos)
        .field("mainCameraRot", &BossCameras::mainCameraRot)
        .field("mainCameraFieldOfView", &BossCameras::mainCameraFieldOfView);

namespace {

Object& mainCamera() {
  return CameraFollow::instance->cam.at(0)->object();
}

}  // namespace

void BossCameras::beginFight() {
  CameraFollow::instance->StopSmoothCameraShake();
  Object& main = mainCamera();
  m_before = {main.localPosition(), main.localRotation(), main.get<Camera>()->fieldOfView};
  look({mainCameraPos, Quat::fromEuler(mainCameraRot), mainCameraFieldOfView});
}

void BossCameras::endFight() {
  look(m_before);
}

void BossCameras::look(const View& view) {
  mainCamera().setLocalPosition(view.place);
  mainCamera().setLocalRotation(view.rotation);
  CameraFollow::instance->SetFieldOfView(view.fieldOfView);
  CameraFollow::instance->SetSmoothCameraShakeOrigianlPos();
  if (GroundManager::instance->curEnemyField) GroundManager::instance->UpdateScreenOffset();
}

void BossCameras::showScene(const std::string& clip) {
  CameraFollow::instance->ExitBossCamera();
  mainCamera().setActive(false);
  cameraAni->object().setActive(true);
  cameraAni->play(clip);
  m_clip = clip;
}

void BossCameras::endScene() {
  mainCamera().setActive(true);
  cameraAni->object().setActive(false);
}

bool BossCameras::isScenePlaying() const {
  return cameraAni->isPlaying();
}

void BossCameras::Pause() {
  if (cameraAni->isPlaying(m_clip)) cameraAni->state(m_clip).setSpeed(0);
}
void BossCameras::Resume() {
  cameraAni->state(m_clip).setSpeed(1);
}
