/*
 * Turns a touch of the hero into the result that the obstacle is set to. GetObstacle remembers the
 * hero and runs the touch handler from kOutcomes, and Update runs the handler of that row for
 * later frames. The two are linked by isTriggered: it blocks further touches and tells the update
 * handlers that there is work. Rides take another way: GetObstacle only arms them, BeginRide puts
 * the hero on, and EndAutoMove or DropHero ends it.
 */
#include "game/obstacles/component/ObstacleTouch.h"

#include "core/events/GameEventDispatcher.h"
#include "engine/animation/ClipPlayer.h"
#include "engine/base/Clock.h"
#include "engine/input/Input.h"
#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"
#include "engine/scene/Template.h"
#include "game/hero/action/PlayerAction.h"
#include "game/hero/camera/CameraParameterRecorder.h"
#include "game/hero/control/CharacterEvents.h"
#include "game/hero/control/PlayerControl.h"
#include "game/hero/model/PlayerAnimatorEvent.h"
#include "game/obstacles/ObstacleComponent.h"
#include "game/pickups/PickupSpawnGroup.h"
#include "game/run/loading/SpawnManager.h"
#include "game/run/schemes/ObstacleGroup.h"
#include "game/skills/SkillManage.h"
#include "ui/audio/MusicManager.h"

namespace {

constexpr float kFlightTime = 2;  // seconds; then it has left the screen
constexpr float kTapReach = 100;  // from the camera

}  // namespace

// A result without a row does nothing here.
struct ObstacleTouch::Outcome {
  TriggerResult result;
  void (ObstacleTouch::*touch)() = nullptr;
  void (ObstacleTouch::*update)() = nullptr;
};

// Rows that begin with Arm leave the real work to Update, so it happens after GetObstacle has
// dealt with sound and effect. 点击击飞 has no touch handler, because a tap starts it and not the
// hero.
const ObstacleTouch::Outcome ObstacleTouch::kOutcomes[] = {
    {TriggerResult::角色受伤, &ObstacleTouch::Report<0>},
    {TriggerResult::生成物体, &ObstacleTouch::Replace},
    {TriggerResult::点击击飞, nullptr, &ObstacleTouch::WaitForTap},
    {TriggerResult::碰撞击飞, &ObstacleTouch::KnockAway, &ObstacleTouch::FlyFromHero},
    {TriggerResult::弹跳, &ObstacleTouch::Jump},
    {TriggerResult::收集, &ObstacleTouch::Arm, &ObstacleTouch::Collect},
    {TriggerResult::生成收集物组, &ObstacleTouch::Arm, &ObstacleTouch::ShowPickups},
    {TriggerResult::不销毁加角色受伤, &ObstacleTouch::ReportOnce<1>},
    {TriggerResult::复活销毁加角色受伤, &ObstacleTouch::ReportOnce<2>},
};

const ObstacleTouch::Outcome& ObstacleTouch::outcome() const {
  // Static, so that the reference stays valid after the return. Both handlers in it are null,
  // which is why callers test them first.
  static const Outcome none{TriggerResult::无};
  for (const Outcome& outcome : kOutcomes)
    if (outcome.result == m_obstacle.triggerResult) return outcome;
  return none;
}

void ObstacleTouch::GetObstacle(PlayerControl& hero) {
  // Set before the handlers run, since they read it, and renewed even by a touch that is then
  // ignored.
  m_playerCtrl = hero;
  if (m_obstacle.isTriggered) return;
  if (auto touch = outcome().touch) (this->*touch)();
  if (m_obstacle.audioType == ObstacleAudioType::碰撞触发) m_obstacle.PlaySound();
  if (m_obstacle.particleType == ParticleType::碰撞触发) {
    // An effect at a touch also uses the obstacle up: even 角色受伤, which never sets the flag itself,
    // then reports only once.
    m_obstacle.isTriggered = true;
    if (m_obstacle.particle) ObstacleComponent::PlayEffect(*m_obstacle.particle);
  } else if (m_obstacle.triggerResult == TriggerResult::主角跟随 && !SkillManage::isSkill()) {
    // This only arms the ride. LetPass clears both flags again if he may not get on.
    m_obstacle.isTriggered = m_obstacle.isPointActive = true;
  }
}

void ObstacleTouch::Update() {
  if (auto update = outcome().update) (this->*update)();
}

// The table holds handlers without arguments, so the number for the event is a template parameter:
// 0 for each touch, 1 and 2 for the kinds that report once.
template <int type>
void ObstacleTouch::Report() {
  GameEventDispatcher::dispatcherEvent(
      m_obstacle, CharacterGetObstacleEvent(m_obstacle, *m_playerCtrl, type));
}

template <int type>
void ObstacleTouch::ReportOnce() {
  // The flag is set before the event goes out, so a touch caused by a listener is already ignored.
  Arm();
  Report<type>();
}

void ObstacleTouch::Arm() {
  m_obstacle.isTriggered = true;
}

void ObstacleTouch::Replace() {
  const Asset<Template>& next = m_obstacle.triggerData.newTemplate;
  // Without a template the obstacle stays where it is and remains active.
  if (!next) return;
  // The place is that of the moving part, which may be away from the object's own position.
  ObstacleGroup::ShowEffect(m_obstacle.object(), *next, m_obstacle.obstacleTrans->position(), Quat::none());
  m_obstacle.object().setActive(false);
}

// --- flights

bool ObstacleTouch::IsKnockedAway() const {
  // The flag alone is not enough, since collecting, hurting and riding set it too.
  TriggerResult result = m_obstacle.triggerResult;
  return m_obstacle.isTriggered && (result == TriggerResult::点击击飞 || result == TriggerResult::碰撞击飞);
}

void ObstacleTouch::PlayTriggerClip() {
  const std::string& clip = m_obstacle.triggerData.triggerAnimClip.name;
  // Without a clip or a player the obstacle's routines go on running.
  if (clip.empty() || !m_obstacle.anim) return;
  m_obstacle.stopRoutines();
  m_obstacle.anim->play(clip);
}

void ObstacleTouch::Leave() {
  // Cleared so that the obstacle can be touched again when it is next activated.
  m_obstacle.isTriggered = false;
  m_obstacle.object().setActive(false);
}

void ObstacleTouch::WaitForTap() {
  // The frame of the tap only arms it; the flight begins with the next Update.
  if (m_obstacle.isTriggered) return FlyFromTap();
  if (!m_obstacle.isCanbeTap || !IsTapped()) return;
  Arm();
  PlayTriggerClip();
}

// A single finger has to come down on it. Of several, each may lie there already, since one of them holds an arrow.
bool ObstacleTouch::IsTapped() const {
  const std::vector<Touch>& touches = Input::touches();
  Ref<Camera> camera = Camera::main();
  if (!camera) return false;
  return std::ranges::any_of(touches, [&](const Touch& touch) {
    if (touch.phase != Touch::Phase::Began && touches.size() < 2) return false;
    Vec3 eye = camera->object().position();
    // A point at depth 1 under the finger, less the eye, gives the direction of the ray. The ray
    // must hit this very object; a hit on another one does not count.
    Vec3 way = camera->fromScreen({touch.position, 1}) - eye;
    auto hit = Physics::ray(eye, normalized(way), kTapReach);
    return hit && hit->object == Ref(m_obstacle.object());
  });
}

void ObstacleTouch::FlyFromTap() {
  const TriggerResultData& data = m_obstacle.triggerData;
  Object& part = *m_obstacle.obstacleTrans;
  m_triggerEndTime += Clock::delta();
  // It flies against the obstacle's own forward direction. With upSpeed 15 and gravity 15 the rise
  // ends after 1 second, and after 2 seconds it falls at 15, near its starting height.
  Vec3 speed = m_obstacle.object().forward() * -data.flySpeed +
               part.up() * (data.upSpeed - data.gravity * m_triggerEndTime);
  part.translate(speed * Clock::delta());
  if (m_triggerEndTime > kFlightTime) Leave();
}

void ObstacleTouch::KnockAway() {
  Arm();
  // Each knock starts its own two seconds, also when the obstacle is used again.
  m_triggerEndTime = 0;
  PlayTriggerClip();
}

void ObstacleTouch::FlyFromHero() {
  if (!m_obstacle.isTriggered) return;
  const TriggerResultData& data = m_obstacle.triggerData;
  // The directions are read from the hero in each frame, so the flight turns if he turns.
  const Object& hero = *m_playerCtrl->trans;
  Object& part = *m_obstacle.obstacleTrans;
  m_triggerEndTime += Clock::delta();
  Vec3 speed = hero.forward() * data.flySpeed + hero.up() * (data.upSpeed - data.gravity * m_triggerEndTime);
  part.translate(speed * Clock::delta());
  if (m_triggerEndTime <= kFlightTime) return;
  // The flight has moved the part and not the object, so the part goes back to its place under its
  // parent before the obstacle is hidden.
  part.setLocalPosition(Vec3(0));
  part.setLocalRotation(Quat::none());
  Leave();
}

// --- what takes its place

void ObstacleTouch::Collect() {
  if (!m_obstacle.isTriggered) return;
  // Cleared before the return, or the next user of the pooled object would get one that ignores
  // touches.
  m_obstacle.isTriggered = false;
  SpawnManager::instance->PutbackSpawnObject(m_obstacle.object());
}

void ObstacleTouch::ShowPickups() {
  if (!m_obstacle.isTriggered) return;
  // This clears the flag, so one touch shows the groups once. Empty references, and groups without
  // isTriggerCreate, are skipped below.
  Leave();
  for (const Ref<Object>& one : m_obstacle.triggerData.pickupTrigger) {
    Ref<PickupSpawnGroup> group = one ? one->get<PickupSpawnGroup>() : nullptr;
    if (group && group->data.isTriggerCreate) group->ShowPickup();
  }
}

// --- the jump

void ObstacleTouch::Deserialize() {
  // Only the two kinds below take values from the level data here; for the rest triggerData is
  // left as it is.
  TriggerResultData& own = m_obstacle.triggerData;
  if (m_obstacle.triggerResult == TriggerResult::生成收集物组)
    own.pickupTrigger = m_obstacle.data.pickupTrigger;
  if (m_obstacle.triggerResult == TriggerResult::弹跳) PlaceJump();
}

void ObstacleTouch::PlaceJump() {
  TriggerResultData& own = m_obstacle.triggerData;
  const ObstacleComponentFieldInfo& data = m_obstacle.data;
  own.flySpeed = data.flySpeed;
  own.gravity = data.gravity;
  own.delay = data.delay;
  own.isBounceCameraMode = data.isBounceCameraMode;
  own.bounceCameraEffectData = data.bounceCameraEffectData;
  own.mechanismCount = data.mechanismCount;
  // Both ends of the jump must be set in the template, as they are used without a test. The
  // springs may be missing.
  own.bounceTarget->setLocalPosition(data.bounceTarget);
  own.bounceStart->setLocalPosition(data.bounceStart);
  own.bounceStart->parent()->setActive(own.mechanismCount == 0);

  const std::pair<Ref<Object>, Vec3> springs[] = {
      {own.openMechanism1, data.openMechanism1},
      {own.openMechanism2, data.openMechanism2},
      {own.openMechanism3, data.openMechanism3},
      {own.openMechanism4, data.openMechanism4}};
  // Each spring has its own bit. With mechanismCount 5, which is 1 + 4, the first and third are
  // shown and the others hidden. The bit doubles for a missing spring too, so those after it keep
  // their numbers.
  for (int bit = 1; const auto& [spring, place] : springs) {
    if (spring) {
      spring->setLocalPosition(place);
      spring->setActive(own.mechanismCount & bit);
    }
    bit *= 2;
  }
}

void ObstacleTouch::Jump() {
  // A refused jump leaves isTriggered alone, so a later touch can still make him jump.
  if (SkillManage::isSkill() || !m_playerCtrl->lead.isFreeFor(Leader::Jump)) return;
  const TriggerResultData& data = m_obstacle.triggerData;
  m_obstacle.isTriggered = m_obstacle.data.isTriggerOnce;
  // An obstacle from a pool may still have the recorder of its last place, which does not count here.
  Ref<CameraParameterRecorder> recorder;
  if (m_obstacle.data.cameraParamType != CameraParamType::无)
    recorder = m_obstacle.object().get<CameraParameterRecorder>();
  if (recorder) recorder->TriggerResult();
  m_playerCtrl->playerAction->BounceToPosition(
      recorder, data.isBounceCameraMode, data.bounceCameraEffectData.get(), data.bounceStart->position(),
      data.bounceTarget->position(), data.flySpeed, data.gravity, data.delay);
}

// --- the ride

bool ObstacleTouch::IsAtOrigin(Vec3 ahead) const {
  // The sign tells whether the part is still ahead. With ahead (0, 0, 1), the part at z 12 and the
  // hero at z 10, the product is 2 and he is not there; at z 12.5 it is -0.5 and he is.
  return dot(ahead, m_obstacle.obstacleTrans->position() - m_playerCtrl->trans->position()) <= 0;
}

bool ObstacleTouch::MayRide() const {
  return !SkillManage::isSkill() && m_playerCtrl->lead.isFreeFor(Leader::Ride);
}

// A hero who passes in a skill or a jump must not be fetched back afterwards.
void ObstacleTouch::LetPass() {
  m_obstacle.isTriggered = m_obstacle.isPointActive = false;
}

void ObstacleTouch::BeginRide() {
  // He is taken before the heights are read, because a ride that loses him sets his height in its
  // own DropHero.
  m_playerCtrl->lead.take(Leader::Ride, m_obstacle, [this] { DropHero(); });
  // Both heights must be read before he is moved. With him at 1.5, a curHurtHeight of 0.5 and the
  // part at 3, the road is 1 and the step up 2.
  m_road = m_playerCtrl->trans->position().y - m_playerCtrl->playerAction->curHurtHeight;
  m_stepUp = m_obstacle.obstacleTrans->position().y - m_road;
  m_playerCtrl->trans->setPosition(m_obstacle.obstacleTrans->position());
  m_playerCtrl->playerAction->force(m_obstacle.data.isFall ? ActionState::Fall : ActionState::Stand);
}

// Something else has taken him off, such as the next ride.
void ObstacleTouch::DropHero() {
  // With this cleared, a later EndAutoMove returns at once and does not lower him a second time.
  m_obstacle.isPointActive = false;
  // He keeps his place along and across the road; only the height goes back to the road he came
  // from.
  Vec3 place = m_playerCtrl->trans->position();
  m_playerCtrl->trans->setPosition({place.x, m_road + m_playerCtrl->playerAction->curHurtHeight, place.z});
}

void ObstacleTouch::EndAutoMove() {
  // The flag is cleared even if no hero is known, so a second call does nothing.
  if (!std::exchange(m_obstacle.isPointActive, false) || !m_playerCtrl) return;
  // If the ride no longer holds him, his height is not this obstacle's to change.
  if (!m_playerCtrl->lead.giveBack(Leader::Ride, m_obstacle)) return;
  m_playerCtrl->trans->translate(-kUp * m_stepUp);
  // Only a ride that forced him into Fall has to announce a landing.
  if (!m_obstacle.data.isFall) return;
  m_playerCtrl->playerAction->raise(PlayerAnimatorEventType::FallGround);
  if (MusicManager::instance) MusicManager::PlayHuman(MusicManager::Human::walk, 0, false);
}
