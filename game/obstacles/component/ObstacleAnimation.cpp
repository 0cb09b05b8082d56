/*
 * Plays an obstacle's clips by a table of modes, looked up by `animType`. `Init` fetches the clip
 * states and runs the mode's set-up, so it must come before `Update`. In each frame `Update` asks
 * the mode's condition, runs `begin` once when it holds, and `goOn` in the frames after that;
 * until then the idle clip plays if the mode wants it. `m_isPlayActiveAnim` divides the two
 * phases, and `Init` puts it back for the next place.
 */
#include "game/obstacles/component/ObstacleAnimation.h"

#include "engine/base/Clock.h"
#include "engine/base/Console.h"
#include "engine/base/Random.h"
#include "game/hero/control/PlayerControl.h"
#include "game/obstacles/ObstacleComponent.h"

// Empty members are skipped, with one exception: a mode that has `starts` must also have `begin`,
// which `Update` calls without a test.
struct ObstacleAnimation::Mode {
  void (ObstacleAnimation::*setUp)() = nullptr;
  bool isIdling = false;  // it plays its idle clip until `starts`, or else a touch
  bool (ObstacleAnimation::*starts)() const = nullptr;  // the cause of `begin`, once at each place
  void (ObstacleAnimation::*begin)() = nullptr;
  void (ObstacleAnimation::*goOn)() = nullptr;  // in the frames after
};

using A = ObstacleAnimation;

// In the order of `ObstacleAnimType`. The chain of clips has its own class.
const ObstacleAnimation::Mode ObstacleAnimation::kModes[] = {
    {},
    {&A::SetUpIdle, true},
    {&A::SetUpBoth, true, &A::IsNear, &A::PlayActive, &A::Recycle},
    {&A::SetUpOnce, false, &A::IsNear, &A::PlayOnce},
    {&A::SetUpActiveThenIdle, false, &A::IsNearAndUntouched, &A::PlayActiveThenIdle},
    {&A::SetUpBoth, true, &A::IsTouched, &A::PlayActive},
    {&A::SetUpRandom, true},
    {nullptr, true, &A::IsAtTarget, &A::PlayActive, &A::Recycle},
    {&A::SetUpWay, false, &A::IsNear, &A::PlayIdle, &A::RestAtTarget},
    {&A::SetUpLoop, false, &A::IsNear, &A::PlayWithPauses},
    {&A::SetUpSingle, false, &A::IsNear, &A::PlayActive},
    {},
    {&A::SetUpBoth, true, &A::IsActivated, &A::PlayActive},
};

namespace {

// The model to show and the clip that moves it. Neither is unique: IDs 5 and 6 share a model but
// not a clip, 3 and 7 a clip but not a model.
struct Block {
  const char *model, *clip;
};

// By `totemsAniID`, from 1 on.
constexpr Block kBlocks[] = {
    {"jimu1", "积木动画一"},    {"jimu2", "积木动画二"},    {"jimu3-01", "积木动画三"},
    {"jimu4-02", "积木动画四"}, {"jimu4-01", "积木动画五"}, {"jimu4-01", "积木动画六"},
    {"jimu3-02", "积木动画三"}};

// ID 1 gives the first entry and 7 the last; 0, 8 or a negative number gives null, which callers
// must test.
const Block* blockOf(int id) {
  return id >= 1 && id <= std::ssize(kBlocks) ? &kBlocks[id - 1] : nullptr;
}

// A record may lack a clip. The shared default lets callers read a name and a speed without
// testing for null, and being static it outlives the returned reference.
const ObstacleAnimClipData& orNone(const std::shared_ptr<ObstacleAnimClipData>& clip) {
  static const ObstacleAnimClipData kNone;
  return clip ? *clip : kNone;
}

}  // namespace

void ObstacleAnimation::Find() {
  // The type 折线移动 gets its player even without an animation type, though `IsPlayer` then keeps
  // this class from driving it.
  bool mayPlay =
      m_obstacle.data.animType != ObstacleAnimType::无 || m_obstacle.type == ObstacleType::折线移动;
  if (mayPlay && !m_obstacle.anim) m_obstacle.anim = m_obstacle.object().getBelow<ClipPlayer>();
}

bool ObstacleAnimation::IsPlayer() const {
  return m_obstacle.anim && m_obstacle.type != ObstacleType::折线移动;
}

const ObstacleAnimClipData& ObstacleAnimation::idleClip() const {
  return orNone(m_obstacle.data.animClip);
}
const ObstacleAnimClipData& ObstacleAnimation::activeClip() const {
  return orNone(m_obstacle.data.activeAnimClip);
}

// --- at a new place

void ObstacleAnimation::Init() {
  m_isPlayActiveAnim = m_obstacle.isOnTargetPos = false;
  // Blocks take this mode whatever their record says. It is set before `Find`, which looks for a
  // player according to the animation type.
  if (m_obstacle.type == ObstacleType::积木动画)
    m_obstacle.data.animType = ObstacleAnimType::播放一次加距离触发;
  Find();
  if (!IsPlayer()) return;
  // Must come before the set-up, whose speeds and wrap modes it would otherwise undo.
  ForgetLastPlace();
  m_idle = m_obstacle.anim->state(idleClip().name);
  m_active = m_obstacle.anim->state(activeClip().name);
  if (nameOf(m_obstacle.data.animType).empty())
    Console::error("{} has an animType {}", m_obstacle.object().path(), int(m_obstacle.data.animType));
  if (auto setUp = mode().setUp) (this->*setUp)();
}

// Roads may also store a number, and by a slip any number.
const ObstacleAnimation::Mode& ObstacleAnimation::mode() const {
  // A negative number becomes a huge unsigned one, so one comparison covers both ends: the table
  // has rows 0 to 12, and 13 or -1 gives row 0, which plays nothing.
  auto type = std::size_t(m_obstacle.data.animType);
  return kModes[type < std::size(kModes) ? type : 0];
}

// It comes from a pool, and another record may have made a clip loop or run backward.
void ObstacleAnimation::ForgetLastPlace() {
  for (const ClipState& clip : m_obstacle.anim->states()) {
    clip.setSpeed(1);
    clip.setWrapMode(WrapMode::Default);
  }
}

// Neighbours begin at different moments of the clip.
void ObstacleAnimation::SetUpIdle() {
  m_idle.setSpeed(idleClip().speed);
  m_idle.setNormalizedTime(Random::range(0.0f, 1.0f));
  m_idle.setWrapMode(WrapMode::Loop);
  m_obstacle.isCanbeTap = true;
}

// The active clip is set to play once, so it comes to an end, and that is what `Recycle` waits
// for.
void ObstacleAnimation::SetUpBoth() {
  m_idle.setSpeed(idleClip().speed);
  m_idle.setWrapMode(WrapMode::Loop);
  m_active.setWrapMode(WrapMode::Once);
  PoseActive();
}

void ObstacleAnimation::SetUpOnce() {
  PoseActive();
}

// Winds the active clip back and takes its first pose without playing, so that the obstacle waits
// as the clip will begin.
void ObstacleAnimation::PoseActive() {
  m_active.setSpeed(activeClip().speed);
  m_active.setTime(0);
  m_obstacle.anim->pose(m_active.name());
}

// True means that the default clip is now looping and the caller leaves out its own set-up; the
// mode's condition may still start another clip later. With `animStop` nothing is touched, and the
// caller sets its waiting pose.
bool ObstacleAnimation::LoopsByItself() {
  if (m_obstacle.animStop) return false;
  ClipState clip = m_obstacle.anim->defaultState();
  clip.setSpeed(1);
  clip.setTime(0);
  clip.setWrapMode(WrapMode::Loop);
  m_obstacle.anim->play();
  return true;
}

void ObstacleAnimation::SetUpActiveThenIdle() {
  if (LoopsByItself()) return;
  // If no active clip is named, the idle clip supplies the waiting pose, at the speed of the
  // active record.
  if (!activeClip().name.empty()) return PoseActive();
  m_idle.setSpeed(activeClip().speed);
  m_idle.setTime(0);
  m_obstacle.anim->pose(m_idle.name());
}

void ObstacleAnimation::SetUpRandom() {
  // If the record lists no names, the idle clip fetched by `Init` stays.
  DrawIdle();
  m_idle.setNormalizedTime(Random::range(0.0f, 1.0f));
  m_idle.setWrapMode(WrapMode::Loop);
}

// Nothing plays until the hero is near. Then the idle clip loops until `RestAtTarget` stops it.
void ObstacleAnimation::SetUpWay() {
  m_obstacle.anim->stop();
  m_idle.setSpeed(idleClip().speed);
  m_idle.setWrapMode(WrapMode::Loop);
}

void ObstacleAnimation::SetUpLoop() {
  if (LoopsByItself()) return;
  m_active.setWrapMode(WrapMode::Loop);
  PoseActive();
}

void ObstacleAnimation::SetUpSingle() {
  if (LoopsByItself()) return;
  m_active.setWrapMode(WrapMode(activeClip().wrapMode));
  PoseActive();
}

// --- in each frame

void ObstacleAnimation::Update() {
  // A record without `animClip` gets no updates here, even if it has an active clip.
  if (!IsPlayer() || !m_obstacle.data.animClip) return;
  const Mode& mode = this->mode();
  if (m_isPlayActiveAnim) {
    if (mode.goOn) (this->*mode.goOn)();
  } else if (mode.starts && (this->*mode.starts)()) {
    // From the next frame on `goOn` takes over, and the condition is not asked again at this
    // place.
    m_isPlayActiveAnim = true;
    (this->*mode.begin)();
  } else if (mode.isIdling && !(mode.starts ? m_obstacle.IsKnockedAway() : m_obstacle.isTriggered)) {
    // In a mode without `starts` a touch ends the idling. In the others a touch alone does not,
    // only the start itself or being knocked away.
    PlayIdle();
  }
}

// A straight distance in space, so height counts too. Exactly `activeAnimDis` is not yet near, and
// with 0 the hero never is. `PlayerControl::instance` must exist.
bool ObstacleAnimation::IsNear() const {
  Vec3 hero = PlayerControl::instance->trans->position();
  return distance(hero, m_obstacle.object().position()) < m_obstacle.data.activeAnimDis;
}
bool ObstacleAnimation::IsNearAndUntouched() const {
  return IsNear() && !m_obstacle.isTriggered;
}
bool ObstacleAnimation::IsTouched() const {
  return m_obstacle.isTriggered;
}
bool ObstacleAnimation::IsAtTarget() const {
  return m_obstacle.isOnTargetPos;
}
bool ObstacleAnimation::IsActivated() const {
  return m_obstacle.Enabled();
}

// A clip that is already playing is left alone, so this can be called in each frame without
// starting it over.
void ObstacleAnimation::Play(const ClipState& clip) {
  if (clip && !clip.isPlaying()) m_obstacle.anim->play(clip.name());
}

void ObstacleAnimation::PlayIdle() {
  Play(m_idle);
}

void ObstacleAnimation::PlayActive() {
  // Needed because `Play` leaves a running clip alone; without it, such a clip would go on from
  // the middle.
  m_active.setTime(0);
  Play(m_active);
}

void ObstacleAnimation::PlayOnce() {
  m_obstacle.type == ObstacleType::积木动画 ? PlayBlocks() : PlayActive();
}

void ObstacleAnimation::PlayActiveThenIdle() {
  PlayActive2Idle(m_obstacle);
}

// The idle clip and the permission to tap come only after the active clip's length. The rest runs
// long after the caller has returned, so the obstacle is handed over as a parameter, which the
// coroutine keeps across the wait.
Routine ObstacleAnimation::PlayActive2Idle(Ref<ObstacleComponent> obstacle) {
  PlayActive();
  co_await seconds(m_active.length());
  m_idle.setWrapMode(WrapMode::Loop);
  PlayIdle();
  obstacle->isCanbeTap = true;
}

// First asked in the frame after `begin`, when the active clip has already been started.
void ObstacleAnimation::Recycle() {
  if (m_obstacle.data.autoRecycleAfterAnim && !m_obstacle.anim->isPlaying())
    m_obstacle.object().setActive(false);
}

void ObstacleAnimation::RestAtTarget() {
  if (m_obstacle.isOnTargetPos) m_obstacle.anim->stop();
}

// --- pauses on its way

void ObstacleAnimation::PlayWithPauses() {
  PlayActive();
  DrawPause();
}

void ObstacleAnimation::DrawPause() {
  m_curRandomTime = Random::range(m_obstacle.data.minRandomTime, m_obstacle.data.maxRandomTime);
}

void ObstacleAnimation::DrawIdle() {
  const std::vector<std::string>& names = m_obstacle.data.idleAnimNames;
  if (!names.empty()) m_idle = m_obstacle.anim->state(names[Random::range(0, int(names.size()))]);
}

// Counts down to the next pause. When the time is up and the active clip is playing, an idle clip
// cuts in once, with the active one queued behind it. False means that the obstacle should stand
// still, as during the idle clip.
bool ObstacleAnimation::UpdateIdle() {
  if (!m_obstacle.anim) return false;
  bool isOnItsWay = m_active.isPlaying();
  // The pause comes in the frame after the time runs out: with 0.01 left and a frame of 0.016, the
  // time becomes -0.006, and the next call goes on below.
  if (m_curRandomTime > 0) {
    m_curRandomTime -= Clock::delta();
    return isOnItsWay;
  }
  DrawPause();
  if (!isOnItsWay) return false;
  DrawIdle();
  // With no idle clip to show, the active one runs on until the newly drawn time is over.
  if (!m_idle) return true;
  m_idle.setTime(0);
  // It has to end for the queued active clip to get its turn; a loop would hold that back.
  m_idle.setWrapMode(WrapMode::Once);
  PlayIdle();
  m_obstacle.anim->playQueued(m_active.name());
  return false;
}

// --- blocks

void ObstacleAnimation::ShowCollider() const {
  Ref<Object> collider =
      m_obstacle.anim->object().find(fmt::format("Collider_{}", m_obstacle.data.totemsAniID));
  if (collider) collider->setActive(true);
}

void ObstacleAnimation::hideTotemsAniModel() {
  if (m_obstacle.type != ObstacleType::积木动画 || !m_obstacle.anim) return;
  // All parts go off first, as the collider may be one of them and must be on in the end.
  for (const Ref<Object>& part : m_obstacle.anim->object().children()) part->setActive(false);
  ShowCollider();
}

void ObstacleAnimation::showTotemsAniModel() {
  if (m_obstacle.type != ObstacleType::积木动画 || !m_obstacle.anim) return;
  // An ID without a block shows no model, but its collider is still looked for.
  if (const Block* block = blockOf(m_obstacle.data.totemsAniID))
    for (const Ref<Object>& part : m_obstacle.anim->object().children())
      if (part->name() == block->model) part->setActive(true);
  ShowCollider();
}

void ObstacleAnimation::PlayBlocks() {
  showTotemsAniModel();
  const Block* block = blockOf(m_obstacle.data.totemsAniID);
  if (!block) return;
  bool isForward = m_obstacle.data.isFowardPlay;
  ClipState clip = m_obstacle.anim->state(block->clip);
  // Backward play needs both the negative speed and a start at the end: a speed of 2 becomes -2,
  // running from normalized time 1 down to 0.
  clip.setSpeed(isForward ? activeClip().speed : -activeClip().speed);
  clip.setNormalizedTime(isForward ? 0 : 1);
  // `play` is given no name below, so the player's own clip is set first.
  m_obstacle.anim->clip = block->clip;
  m_obstacle.anim->play();
  m_obstacle.anim->sample();  // or the finished building would be seen for a moment
}
