/*
 * Each late frame of a run moves the camera rig in one of several ways: an obstacle shot comes
 * first, then the boss camera, then a duel or the usual following of the hero. Following eases the
 * present offset and lens towards `param`, while `m_firstParam` keeps the settings to which
 * `RestoreCameraParam` goes back. `Init` must run before the first restore, because it fills both.
 * Flights, shakes, flashes and blur are passed on to helpers, which work on the cameras of this
 * object.
 */
#include "game/hero/camera/CameraFollow.h"

#include "engine/base/Clock.h"
#include "engine/render/Atmosphere.h"
#include "engine/render/Camera.h"
#include "engine/scene/Class.h"
#include "engine/scene/Project.h"
#include "game/hero/action/PlayerAction.h"
#include "game/hero/camera/CameraBlur.h"
#include "game/hero/camera/CameraColorEffect.h"
#include "game/hero/camera/CameraFlight.h"
#include "game/hero/camera/ShakeEffect.h"
#include "game/hero/camera/SmoothShakeEffect.h"
#include "game/hero/control/PlayerControl.h"
#include "game/run/control/LevelModelManager.h"
#include "game/run/control/Master.h"
#include "game/run/paths/SplineObstacleInterpolator.h"
#include "game/run/paths/SplineUtil.h"
#include "game/skills/SkillManage.h"
#include "ui/flow/start/QualityManager.h"
#include "ui/hud/run/GameRunUI.h"

const Class CameraFollow::description =
    Class::of<CameraFollow>("CameraFollow")
        .FIELDS(
            CameraFollow, target, cam, bossCamera, param, cameraDamping, enterFieldDamping, critSmoothShakeId,
            backgroundColors, fogData, targetAngle, bossCameraRotateSpeed, audienceCamera, PKEndCameraColor,
            PKEndCameraEffectTime, PKEndCameraEffectLoop, colorEffect, cameraBlur)
        .operation("CloseCameraBlur", &CameraFollow::CloseCameraBlur);

namespace {

constexpr float kArrived = 0.1f;  // so near to the limits of a new field counts as inside

}  // namespace

void CameraFollow::onCreated() {
  instance = this;
  tr = object();
  shakeEffect = object().get<ShakeEffect>();
  if (!colorEffect) colorEffect = object().get<CameraColorEffect>();
  m_smoothShake = object().get<SmoothShakeEffect>();
  m_curve = object().get<SplineObstacleInterpolator>();
  if (cam.size() > 1) m_firstDepth = cam[1]->depth;
}

void CameraFollow::Init() {
  const Camera& main = *cam.at(0);
  m_firstFieldOfView = main.fieldOfView;
  param.fileOfView = main.fieldOfView;
  param.farClipPlane = main.far;
  param.targetPos = target->localPosition();
  // With a damping of 0 the lens does not ease at all until other settings bring their own
  // dampings.
  param.targetPosDamping = param.fieldOfViewDamping = param.farDamping = 0;
  m_firstParam = param;

  // The offset starts at its goal, so the first frames show no easing.
  m_offset = {param.shift, param.height, param.distance};
  UpdatePosition();
  if (PlayerControl::instance)
    m_lookAhead = dot(tr->forward(), target->position() - PlayerControl::instance->object().position());
}

// --- settings of a road

void CameraFollow::SetBackGroundColor(int id) {
  // Ids count from 1, and an id out of range keeps the present background.
  if (id >= 1 && id <= int(backgroundColors.size())) cam.at(0)->background = backgroundColors[id - 1];
}

void CameraFollow::SetFogData(int id) {
  Fog& fog = Atmosphere::fog;
  // Unlike the background, an id out of range changes something: it switches the fog off, as low
  // quality does.
  fog.isOn = id >= 1 && id <= int(fogData.size()) && !*QualityManager::isLow;
  if (!fog.isOn) return;
  const FogRenderSettingData& data = fogData[id - 1];
  fog = {true, data.fogColor, data.fogMode, data.fogDensity, data.fogStartDistance, data.fogEndDistance};
}

void CameraFollow::SetCameraLimited(float left, float right) {
  m_isLimitedError = left >= right;
  leftLimited = left;
  // `std::clamp` needs a lower limit that is not above the upper one. Limits of 10 and 4 become 10
  // and 10, and the camera is held at 10.
  rightLimited = std::max(left, right);
  float z = tr->position().z;
  // A camera outside the new limits is eased in by `stepIntoField`, where plain clamping would
  // make it jump.
  m_isChangingLimits = z < leftLimited || z > rightLimited;
}

// --- following

void CameraFollow::onLateFrame() {
  if (!Master::IsGameRun() || isPKStopLogic || SkillManage::isType(TypeSkill::电光一闪)) return;
  if (LevelModelManager::instance && LevelModelManager::instance->isLevelFinish) return;
  if (m_isObstacleCamera) {
    m_isObstacleCamera = m_shot.advance(*tr, Clock::delta());
    if (m_isObstacleCamera) return;
    // This has to come before `isTrainCG` is cleared, because `playerStop` reads it to choose how
    // the view is cleared.
    playerStop(false);
    if (std::exchange(LevelModelManager::instance->isTrainCG, false))
      LevelModelManager::instance->ShowLevelStory();
    return;
  }
  if (m_bossCamera.isOn()) return m_bossCamera.advance(*this);
  UpdateCameraMove();
  // The screen edges depend on the camera's place, so they are measured after the move.
  UpdateScreenSide();
}

Vec3 CameraFollow::offset() const {
  return target->right() * m_offset.x + target->up() * m_offset.y + target->forward() * m_offset.z;
}

void CameraFollow::UpdatePosition() {
  tr->setPosition(target->position() + offset());
}

void CameraFollow::UpdateCameraMove() {
  easeLens();
  if (opponent) return filmDuel();
  const PlayerControl& hero = *PlayerControl::instance;
  Vec3 heroPlace = hero.object().position();
  // The height comes from `target` and not from the hero, so his own height does not enter here.
  Vec3 beside = Vec3(heroPlace.x, target->position().y, heroPlace.z) + offset();
  float ahead = dot(tr->forward(), target->position() - heroPlace);
  // The lead of the camera over the hero follows the real lead of `target` with a delay: from 4
  // towards 6, with a share of 0.1 in this frame, it becomes 4.2.
  Vec3 place = beside + tr->forward() * blend(m_lookAhead, ahead, cameraDamping * Clock::delta());
  // While the hero is in this state, the camera stays at its height.
  if (hero.playerAction->IsForceHurtState()) place.y = tr->position().y;

  if (m_isChangingLimits) {
    place.z = stepIntoField();
  } else {
    place.z = m_isLimitedError ? leftLimited : std::clamp(place.z, leftLimited, rightLimited);
    // The lead is taken from the clamped place. If a limit holds the camera at 50 while `beside`
    // is at 48, 2 is stored, and the easing goes on from there once the limit no longer holds.
    m_lookAhead = place.z - beside.z;
  }
  tr->setPosition(place);
}

void CameraFollow::filmDuel() {
  // The camera aims between the fighters: with the hero at 10 and the opponent at 20, it drifts
  // towards 15. Only z changes, and the limits still apply.
  float middle = (PlayerControl::instance->trans->position().z + opponent->position().z) / 2;
  Vec3 place = tr->position();
  float z = blend(place.z, middle, cameraDamping * Clock::delta());
  tr->setPosition({place.x, place.y, std::clamp(z, leftLimited, rightLimited)});
}

void CameraFollow::easeLens() {
  float time = Clock::delta();
  m_offset.x = blend(m_offset.x, param.shift, param.shiftDamping * time);
  m_offset.y = blend(m_offset.y, param.height, param.heightDamping * time);
  m_offset.z = blend(m_offset.z, param.distance, param.distanceDamping * time);
  for (const Ref<Camera>& camera : cam) {
    camera->fieldOfView = blend(camera->fieldOfView, param.fileOfView, param.fieldOfViewDamping * time);
    camera->far = blend(camera->far, param.farClipPlane, param.farDamping * time);
  }
}

float CameraFollow::stepIntoField() {
  float z = tr->position().z;
  float goal = std::clamp(z, leftLimited, rightLimited);
  z = blend(z, goal, enterFieldDamping * Clock::delta());
  // Easing alone gets ever slower near its goal, so it ends at a small distance. From 9.95 with a
  // goal of 10, the ordinary clamp covers the rest in the next frame.
  m_isChangingLimits = std::abs(z - goal) >= kArrived;
  return z;
}

void CameraFollow::UpdateScreenSide() {
  const Camera& main = *cam.at(0);
  // The depth of the hero on the screen is used for the way back as well, so the edges are those
  // of the view at his distance, not at the near or far plane.
  Vec3 hero = main.toScreen(PlayerControl::instance->object().position());
  Vec2 size = main.pixels();
  leftScreenSide = main.fromScreen({0, hero.y, hero.z}).z;
  rightScreenSide = main.fromScreen({size.x, hero.y, hero.z}).z;
  upScreenSide = main.fromScreen({size.x, size.y, hero.z}).y;
}

// --- cameras

void CameraFollow::SetFieldOfView(float degrees) {
  param.fileOfView = degrees;
  // The cameras change at once, and `param` changes with them, or else `easeLens` could draw them
  // back to the old angle.
  for (const Ref<Camera>& camera : cam) camera->fieldOfView = degrees;
}

void CameraFollow::SetCameraEnable(bool enabled) {
  for (const Ref<Camera>& camera : cam) camera->setEnabled(enabled);
  if (audienceCamera) audienceCamera->setEnabled(enabled);
}

void CameraFollow::ResetDepth() {
  if (cam.size() > 1) cam[1]->depth = m_firstDepth;
}

Ref<Camera> CameraFollow::GetMainCamera() const {
  return m_bossCamera.isOn() ? bossCamera->getBelow<Camera>() : cam.at(0);
}

bool CameraFollow::playerStop() const {
  // This is also true while `BossCamera` turns, because it takes the lead for the same reason.
  return PlayerControl::instance && PlayerControl::instance->lead.isTakenBy(Leader::Shot);
}

void CameraFollow::playerStop(bool stop) {
  if (!PlayerControl::instance) return;
  HeroLead& lead = PlayerControl::instance->lead;
  stop ? lead.take(Leader::Shot, *this) : lead.giveBack(Leader::Shot, *this);
  bool isOpening = LevelModelManager::instance && LevelModelManager::instance->isTrainCG;
  GameRunUI::clearView(stop, !isOpening);
}

// --- settings that change on the way

void CameraFollow::replaceCameraParam(const CameraParam& wanted) {
  m_firstParam.takeDampings(wanted);  // it goes back as it came
  param = wanted;
}

void CameraFollow::RestoreCameraParam(const CameraParam& latest, bool withDampings) {
  CameraParam wanted = m_firstParam;
  // Without this, the return runs at the dampings that the last replaced settings left in
  // `m_firstParam`.
  if (withDampings) wanted.takeDampings(latest);
  replaceCameraParam(wanted);
  // Restoring also ends a stop of the hero, so whoever stopped him along with the new settings
  // need not do it separately.
  playerStop(false);
}

void CameraFollow::AutoRestoreCamera(float seconds) {
  m_restoring.start(*this, &CameraFollow::restoreLater, seconds);
}

Routine CameraFollow::restoreLater(float seconds) {
  auto goesOn = [] { return Master::IsGameRun() || Master::GameState() == GameState::LevelComplete; };
  // When the game leaves these states the wait ends early, and the settings are restored at once.
  for (float time = 0; time < seconds && goesOn(); time += Clock::delta()) co_await nextFrame();
  RestoreCameraParam();
}

// --- flights, shots and the boss

void CameraFollow::SetupSplineInterpolator(const CameraSplineData& data, Vec3 end) {
  Vec3 start = cam.at(0)->object().position();
  Quat view = Quat::looking(normalized(end - start));
  std::vector<Vec3> path{start};
  // On a way from (0, 0, 0) to (0, 0, 10), the point {1, 2, 0.5} lies at (1, 2, 5).
  for (Vec3 point : data.points)
    path.push_back(start + (end - start) * point.z + view * kRight * point.x + view * kUp * point.y);
  path.push_back(end);

  // For a closed curve the length includes the way back to the start, so the last point is reached
  // before the duration is over and the rest is left for closing.
  float length = SplineUtil::PathLength(path, data.close);
  m_curve->Reset();
  for (std::size_t i = 0; i < path.size(); ++i) {
    std::vector<Vec3> passed(path.begin(), path.begin() + i + 1);
    // Time is shared out by distance, which keeps the speed even: after 3 of 10 units in a flight
    // of 2 seconds, the point is due at 0.6. If the whole path has no length, the points are
    // spread evenly by index, which avoids dividing by 0.
    float share =
        i == 0 || length <= 0 ? float(i) / path.size() : SplineUtil::PathLength(passed, false) / length;
    m_curve->AddPoint(path[i], Quat::none(), data.duration * share, {0, 1});
  }
  if (data.close) m_curve->SetAutoCloseMode(data.duration);
  m_curve->StartInterpolation(false, ObstacleWrapMode::ONCE);
}

Vec3 CameraFollow::GetCameraCurvePos(float time) const {
  return m_curve->GetHermiteAtTime(time);
}

void CameraFollow::ShowObstacleCamera(
    const std::vector<Vec3>& rotate, const std::vector<Vec3>& movePos, const std::vector<float>& time,
    const std::vector<float>& delay, bool isReturnStart) {
  // A shot that is already running goes on, and the new one is dropped.
  if (m_isObstacleCamera || (LevelModelManager::instance && LevelModelManager::instance->isLevelFinish))
    return;
  playerStop(true);
  m_isObstacleCamera = true;
  m_shot.begin(*tr, ObstacleShot::keysOf(rotate, movePos, time, delay), isReturnStart);
}

void CameraFollow::InitBosssCamera() {
  m_bossCamera.begin(*this);
}
void CameraFollow::ExitBossCamera() {
  m_bossCamera.end(*this);
}

// --- shakes

void CameraFollow::ShowSmoothCameraShake(int shakeId) {
  if (m_smoothShake) m_smoothShake->ShowEffect(shakeId);
}
void CameraFollow::StopSmoothCameraShake() {
  if (m_smoothShake) m_smoothShake->StopEffect();
}
void CameraFollow::SetSmoothCameraShakeOrigianlPos() {
  if (m_smoothShake) m_smoothShake->SetOriginalPos();
}

// --- colours

void CameraFollow::ShowCameraColor(float duration, float dela1, float dela2, const Rgba& color, int layer) {
  if (colorEffect) colorEffect->ShowCameraColor(duration, dela1, dela2, color, layer);
}

void CameraFollow::OpenCameraBlur(const Rgba& color, float lerpTime) {
  if (!cameraBlur) return;
  cameraBlur->setEnabled(true);
  // `Reset` comes before `Init`, because with a fade of 0 seconds `Init` sets the full colour at
  // once, and `Reset` would wipe it out.
  cameraBlur->Reset();
  cameraBlur->Init(color, lerpTime);
}

void CameraFollow::CloseCameraBlur() {
  if (cameraBlur) cameraBlur->setEnabled(false);
}

void CameraFollow::ShowWhiteEffect(float seconds) {
  OpenCameraBlur({1, 1, 1, 1}, seconds);
  // The call goes by name, so it has to match the operation registered in `description`.
  callLater("CloseCameraBlur", seconds);
}

void CameraFollow::ShowPKEndCameraEffect(const Callback<>& finished) {
  // The flag is up before the routine starts, so a caller can wait on it right away.
  isPKEndCameraEffectPlaying = true;
  flashAtEnd(finished);
}

// The second camera has the screen for itself, and draws the fighters.
Routine CameraFollow::flashAtEnd(Callback<> finished) {
  // This switches off the second camera too, so it is enabled again only afterwards.
  SetCameraEnable(false);
  Ref<Camera> fighters = cam.at(1);
  fighters->setEnabled(true);
  int layers = std::exchange(fighters->mask, int(Project::layerMask("Player Enemy Skill")));
  fighters->clearMode = ClearMode::Colour;
  int count = int(PKEndCameraColor.size()) * PKEndCameraEffectLoop;
  for (float time = 0; time < PKEndCameraEffectTime; time += Clock::delta()) {
    // Without colours or loops the count is 0, and the remainder below must not be taken.
    if (count > 0) {
      // With 3 colours, 2 loops and 1.2 seconds there are 6 turns: at 0.5 seconds it is turn 2,
      // the third colour, and at 0.7 turn 3, the first colour again.
      int turn = int(time / PKEndCameraEffectTime * float(count));
      fighters->background = PKEndCameraColor[turn % PKEndCameraColor.size()];
    }
    co_await nextFrame();
  }
  fighters->clearMode = ClearMode::Depth;
  fighters->mask = layers;
  SetCameraEnable(true);
  // The flag falls before the callback, which therefore finds the effect finished.
  isPKEndCameraEffectPlaying = false;
  finished();
}

void CameraFollow::HideAudienceCamera() {
  // The object is switched and not the camera, so a hidden audience stays hidden when
  // `SetCameraEnable` or the end of a flash enables the camera.
  if (audienceCamera) audienceCamera->object().setActive(false);
}
void CameraFollow::ShowAudienceCamera() {
  if (audienceCamera) audienceCamera->object().setActive(true);
}
