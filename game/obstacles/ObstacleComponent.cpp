/*
 * Runs one obstacle according to its type: a mover carries it, steps or a chain of animations
 * play, or it just stands. `Deserialize` takes over the record and `Init` resets the state for a
 * new use. From then on `onFrame` either acts or, while `m_enabled` is false, waits for the
 * condition that starts the obstacle; movement itself happens in `onLateFrame`. The enemy field
 * can start it too, by time, by a beaten wave or by a single enemy, and all these ways end in
 * `Enabled`.
 */
#include "game/obstacles/ObstacleComponent.h"

#include "core/toolkit/CommonTools.h"
#include "engine/audio/Sound.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/Class.h"
#include "game/enemies/figures/EnemyBase.h"
#include "game/hero/camera/CameraParameterRecorder.h"
#include "game/hero/control/PlayerControl.h"
#include "game/obstacles/movers/SplineObstacleNodes.h"
#include "game/run/control/Master.h"
#include "game/run/loading/SpawnManager.h"

const Class ObstacleComponent::description =
    Class::of<ObstacleComponent>("ObstacleComponent")
        .FIELDS(ObstacleComponent, type, triggerResult, triggerData, obstacleTrans, resurrectionPoint,
                moveObstacleAttribute, waveObstacleAttribute, splineObstacleAttribute, anim, animStop,
                moreDataList, multiAnimList, audioType, audioClip, audioAnimClip, playAudioTime, particleType,
                particle, data)
        .OPERATIONS(ObstacleComponent, PlaySound, onGetTargetPos, showTotemsAniModel, hideTotemsAniModel,
                    RecycleObstacleAtTime, CheckMultAnim, AddMultiAnimListObj, AddMultiAnimListAnim);

namespace {

constexpr float kUnsetDistance = 1, kUsualDistance = 35;  // of `activeAnimDis`

}  // namespace

void ObstacleComponent::onCreated() {
  // The place from the template, to which `ResetPart` returns a static obstacle.
  if (obstacleTrans) m_localPos = obstacleTrans->localPosition();
  m_animation.Find();
  m_effects.Create();
}

// Null for types that do not move, so callers have to check it or ask `HasWay` first.
ObstacleMover* ObstacleComponent::mover() {
  switch (type) {
    case ObstacleType::两点移动:
      return &moveObstacleAttribute;
    case ObstacleType::原地漂浮:
      return &waveObstacleAttribute;
    case ObstacleType::曲线移动:
      return &splineObstacleAttribute;
    case ObstacleType::折线移动:
      return &brokenLineAttribute;
    default:
      return nullptr;
  }
}

// Floating on the spot has a mover but no way: it starts in `Init` and does not wait for the hero.
bool ObstacleComponent::HasWay() const {
  return mover() && type != ObstacleType::原地漂浮;
}

// --- at a new place

void ObstacleComponent::Deserialize(const ObstacleComponentFieldInfo& info, bool isPlaying) {
  info.place(object());
  if (HasWay()) mover()->Deserialize(info, object());
  // The return comes before `data` is replaced, so in play this type keeps the template's values
  // and skips all the steps below.
  if (type == ObstacleType::折线移动 && isPlaying) {
    data.isActiveEnabled = info.isActiveEnabled;  // all else is as in the template
    return;
  }
  data = info;
  // A distance of 1 means that none was given, and in play it becomes 35. Outside play the record
  // keeps its 1.
  if (isPlaying && data.activeAnimDis == kUnsetDistance) data.activeAnimDis = kUsualDistance;
  if (resurrectionPoint) resurrectionPoint->setLocalPosition(data.resurrectPos);
  if (!isPlaying && type == ObstacleType::曲线移动) SplineObstacleNodes::show(object(), info);
  m_touch.Deserialize();
  m_steps.Deserialize();
  m_chain.Deserialize();
  // Only the values: with a zone of its own, the recorder would also rename and move the obstacle.
  if (data.cameraParamType != CameraParamType::无 && data.cameraParameterRecorderData)
    object().getOrAdd<CameraParameterRecorder>().data = *data.cameraParameterRecorderData;
}

void ObstacleComponent::Init() {
  // This must come before `Enabled` below, which shows the figure again if the obstacle starts at
  // once. The other way round, it would stay hidden.
  if (obstacleTrans) obstacleTrans->setActive(!data.isActiveEnabled);
  ApplyRender();
  if (Ref<Object> effect = object().find("Effect")) effect->setActive(false);
  ResetPart();
  isCanbeTap = isTriggered = isPointActive = false;
  m_activeEnemy = nullptr;
  m_touch.Init();
  if (mover()) {
    mover()->Init(object(), obstacleTrans);
    mover()->Reset();
  }
  bool isChain = data.animType == ObstacleAnimType::时间触发连环动画;
  // Static and floating obstacles start at once. Those with a way, with several functions or with
  // a timed chain stay off until `Wait` or the field starts them.
  Enabled(!HasWay() && type != ObstacleType::多功能 && !isChain);
  if (type == ObstacleType::多功能) m_steps.Init();
  if (isChain) m_chain.Init();
  m_animation.Init();
  m_animation.hideTotemsAniModel();
  m_effects.Init();
}

void ObstacleComponent::ResetPart() {
  if (!obstacleTrans) return;
  // A static obstacle returns to its place in the template and keeps its turn. For the other types
  // the figure goes back to the origin of the obstacle, without a turn.
  obstacleTrans->setLocalPosition(type == ObstacleType::静态障碍 ? m_localPos : Vec3(0));
  if (type != ObstacleType::静态障碍) obstacleTrans->setLocalRotation(Quat::none());
}

void ObstacleComponent::ApplyRender() {
  // The last setting is remembered, so the search through all shapes runs only when it changes.
  if (std::exchange(m_lastIsRender, data.isRender) == data.isRender) return;
  for (const Ref<MeshRenderer>& shape : object().getAllBelow<MeshRenderer>())
    shape->setEnabled(data.isRender);
}

void ObstacleComponent::Enabled(bool enabled) {
  m_enabled = enabled;
  // Switching off does not hide the figure; only `Init` does that.
  if (enabled && data.isActiveEnabled && obstacleTrans) obstacleTrans->setActive(true);
}

// --- in each frame

void ObstacleComponent::onFrame() {
  if (!Master::IsGameRun() || !PlayerControl::instance) return;
  m_enabled ? Act() : Wait();
}

void ObstacleComponent::Act() {
  if (type == ObstacleType::多功能) m_steps.Update();
  m_touch.Update();
  if (data.animType == ObstacleAnimType::时间触发连环动画) m_chain.Update();
}

void ObstacleComponent::Wait() {
  if (HasWay()) return WaitOnItsWay();
  if (type == ObstacleType::多功能 && m_steps.IsTime()) {
    Enabled(true);
    m_steps.Begin();
  } else if (type == ObstacleType::静态障碍 && data.animType == ObstacleAnimType::时间触发连环动画 &&
             m_chain.IsTime()) {
    Enabled(true);
    m_chain.Begin();
  }
}

// Only the two-point way depends on where the hero looks.
void ObstacleComponent::WaitOnItsWay() {
  const PlayerControl& hero = *PlayerControl::instance;
  const ObstacleActivation& activation = mover()->activation;
  bool isRide = isPointActive && activation.activeType == ActiveType::原点激活;
  bool isCurve = type == ObstacleType::曲线移动, isBroken = type == ObstacleType::折线移动;
  Vec3 ahead = isBroken || (isRide && isCurve) ? hero.trans->forward() : hero.GetForwardDirect();
  // A hero on the starting point is dealt with first. If he may not ride, he is let pass and the
  // distance is not looked at in this frame. Broken lines have no such ride and start by distance
  // alone.
  if (isRide && !isBroken && m_touch.IsAtOrigin(ahead)) {
    if (!m_touch.MayRide()) return m_touch.LetPass();
    Enabled(true);
    m_touch.BeginRide();
  } else if (activation.IsHeroNear(obstacleTrans->position(), ahead)) {
    Enabled(true);
  }
}

bool ObstacleComponent::IsHeroComing(float within) const {
  const PlayerControl& hero = *PlayerControl::instance;
  // The reach grows with his speed: at 10 units a second and `within` at 2, he is coming when less
  // than 20 units away.
  return distance(hero.trans->position(), object().position()) < hero.CurrentSpeed() * within;
}

void ObstacleComponent::onLateFrame() {
  if (!Master::IsGameRun() || !PlayerControl::instance) return;
  bool hasPauses = data.animType == ObstacleAnimType::距离触发加随机动画;
  // With random pauses, `UpdateIdle` decides whether the obstacle moves in this frame; otherwise
  // it moves unless it has been knocked away.
  if (m_enabled && (hasPauses ? m_animation.UpdateIdle() : !IsKnockedAway())) Move();
  m_animation.Update();
  m_effects.Update();
}

void ObstacleComponent::Move() {
  if (!mover()) return;
  mover()->Update();
  // After `Update`, so the hero is carried from the obstacle's new place. Once `CarryHero` answers
  // false, it is not asked again until the point becomes active anew.
  if (isPointActive) isPointActive = mover()->CarryHero();
  if (!mover()->isMoveEnd) return;
  EndAutoMove();
  if (type == ObstacleType::两点移动) isOnTargetPos = true;
}

// --- its field

void ObstacleComponent::UpdateFieldTime(int /*fieldId*/, int waveIndex, float time) {
  // Only an obstacle that still waits, and belongs to this very wave, can be started by it.
  bool isWaiting = !m_enabled && mover() && waveIndex == enemyContainerID;
  if (isWaiting && mover()->activation.IsTime(time)) Enabled(true);
}

void ObstacleComponent::EnemyWaveFinished(int /*fieldId*/, int waveIndex) {
  bool isWaiting = !m_enabled && mover() && waveIndex == enemyContainerID;
  if (isWaiting && mover()->activation.IsWaveFinished()) Enabled(true);
}

int ObstacleComponent::GetActiveEnemyID() const {
  // -1 when no enemy is needed, because the obstacle has started or has no mover.
  return m_enabled || !mover() ? -1 : mover()->activation.GetActiveEnemyID();
}

void ObstacleComponent::SetActiveEnemy(EnemyBase& enemy) {
  m_activeEnemy = enemy;
}

void ObstacleComponent::UpdateEnemyTrigger() {
  if (m_enabled || !m_activeEnemy || !mover() || !mover()->activation.IsEnemyReady(*m_activeEnemy)) return;
  // The enemy is forgotten before the start, so it cannot trigger the obstacle a second time.
  m_activeEnemy = nullptr;
  Enabled(true);
}

void ObstacleComponent::BrokenLineFieldTime(int fieldId, int waveIndex, float time) {
  // The reverse of `UpdateFieldTime`: this goes to a mover that has already started, not to one
  // that waits.
  if (m_enabled && mover()) mover()->UpdateFieldTime(fieldId, waveIndex, time);
}

void ObstacleComponent::BrokenLineEnemyWaveFinished(int fieldId, int waveIndex) {
  if (m_enabled && mover()) mover()->EnemyWaveFinished(fieldId, waveIndex);
}

// --- its end

// Without this the hero could never move again when the road is put back while he rides.
void ObstacleComponent::onDisabled() {
  EndAutoMove();
  m_clearFare.fire(*this);
}

void ObstacleComponent::onBecameVisible() {
  if (mover()) mover()->OnBecameVisible();
}

Routine ObstacleComponent::Recycle(float time) {
  co_await seconds(time);
  // The object is handed back for another use, which is why `Init` has to clear what this one has
  // left behind.
  SpawnManager::instance->PutbackSpawnObject(object());
}

void ObstacleComponent::PlayEffect(Object& particle) {
  particle.setActive(true);
  CommonTools::PlayEffect(particle);
}
