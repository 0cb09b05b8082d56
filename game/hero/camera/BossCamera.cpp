/*
 * A single camera stands in for all cameras of `CameraFollow`, from `begin` until `end`. `begin`
 * copies the lens and place of the main camera and takes the lead from the hero, `advance` swings
 * the camera around him frame by frame, and the lead goes back when the target angle is reached or
 * `end` comes first.
 */
#include "game/hero/camera/BossCamera.h"

#include "engine/base/Clock.h"
#include "engine/render/Camera.h"
#include "game/hero/camera/CameraFollow.h"
#include "game/hero/control/PlayerControl.h"

namespace {

void giveHeroBack(CameraFollow& follow) {
  PlayerControl::instance->lead.giveBack(Leader::Shot, *follow.bossCamera->getBelow<Camera>());
}

}  // namespace

void BossCamera::begin(CameraFollow& follow) {
  const Camera& main = *follow.cam.at(0);
  Camera& boss = *follow.bossCamera->getBelow<Camera>();
  for (const Ref<Camera>& camera : follow.cam) camera->object().setActive(false);
  follow.bossCamera->setActive(true);
  boss.clearMode = main.clearMode;
  boss.background = main.background;
  boss.fieldOfView = main.fieldOfView;
  boss.far = main.far;
  boss.depth = main.depth;
  // One camera now draws what two drew, so it needs the layers of both.
  boss.mask = main.mask | follow.cam.at(1)->mask;
  follow.bossCamera->setPosition(follow.tr->position());
  follow.bossCamera->setRotation(follow.tr->rotation());

  m_isOn = m_isTurning = true;
  m_angle = 0;
  // The radius keeps its sign, so that at angle 0 the hero's x plus the radius is the camera's old
  // x.
  m_radius = follow.tr->position().x - PlayerControl::instance->object().position().x;
  PlayerControl::instance->lead.take(Leader::Shot, boss);
}

void BossCamera::advance(CameraFollow& follow) {
  if (!m_isTurning) return;
  m_angle += Clock::delta() * follow.bossCameraRotateSpeed;
  if (m_angle >= follow.targetAngle) {
    // The last step may overshoot, so the angle is cut to the exact target before the final
    // placing below.
    m_angle = follow.targetAngle;
    m_isTurning = false;
    giveHeroBack(follow);
  }
  Quat turn = Quat::fromAxis(kUp, m_angle);
  Vec3 place = PlayerControl::instance->object().position() + turn * kRight * m_radius;
  follow.bossCamera->setPosition({place.x, follow.bossCamera->position().y, place.z});
  follow.bossCamera->setRotation(turn * follow.tr->rotation());
}

void BossCamera::end(CameraFollow& follow) {
  if (!m_isOn) return;
  // If the turn was completed, `advance` has already given the lead back, and it must not happen
  // twice.
  if (std::exchange(m_isTurning, false)) giveHeroBack(follow);
  for (const Ref<Camera>& camera : follow.cam) camera->object().setActive(true);
  follow.bossCamera->setActive(false);
  m_isOn = false;
}
