/*
 * Runs a skill from its cast to its end. `create` takes a template from the pool and binds it to a
 * caster; `initSkill` measures the screen and starts the routine `run`, which passes through
 * gathering, waiting and work and closes with `OnSkillEnd`. The kinds hook in through virtual
 * steps that are called under a guard. Cameras, effects and hits go through the caster, so the
 * same code serves runs and duels. The current skill of the run and the list of shown objects are
 * shared by all skills.
 */
#include "game/skills/SkillBase.h"

#include "core/toolkit/LimitedCount.h"
#include "engine/base/Clock.h"
#include "engine/base/Guard.h"
#include "engine/physics/Collider.h"
#include "engine/render/Camera.h"
#include "engine/scene/Class.h"
#include "engine/scene/Project.h"
#include "game/enemies/figures/EnemyManager.h"
#include "game/hero/camera/CameraColorEffect.h"
#include "game/hero/camera/CameraFollow.h"
#include "game/hero/camera/ShakeEffect.h"
#include "game/run/control/Master.h"
#include "game/skills/SkillBaoQi.h"
#include "game/skills/SkillCache.h"
#include "game/skills/SkillCaster.h"
#include "game/skills/SkillCollider.h"
#include "game/skills/SkillHelper.h"
#include "game/skills/SkillManage.h"
#include "ui/audio/MusicManager.h"
#include "ui/gear/skills/SkillConfig.h"

const Record SkillBase::SkillEffect::description =
    Record::of<SkillEffect>("SkillEffect").FIELDS(SkillEffect, isPlay, index, delay);

const Class SkillBase::description =
    Class::of<SkillBase>("SkillBase")
        .FIELDS(
            SkillBase, m_type, m_animationID, m_isEffectBQ, m_isEffectBQCamera, m_FdelaySkill,
            m_FdurationTime, m_isPauseEnemy, m_isHitFly, m_durationDontHurt, m_stringFinishEvent,
            resetStartPos, m_screenTurn, m_skillMusicDelay, m_isPuzzyCamera, m_isShakeScreen, m_FshakeDelay,
            m_FshakeDuration, m_FshakeRateStart, m_FshakeRateFinish, m_FshakeRateStrengthStart,
            m_FShakeRateStrengthFinish, m_isColor, m_FcolorDelay, m_FcolorDuration, m_FcolorDela1,
            m_FcolorDela2, m_colorBackground, m_isLayerPlayer, m_isSpecialCamera, m_camera_PositonLeft,
            m_camera_RotationLeft, m_camera_PositionRight, m_camera_RotationRight)
        .operation("invoke_playEffect", &SkillBase::invoke_playEffect);

namespace {

constexpr int kMostPieces = 100;          // of one kind
constexpr const char* kInDuel = "_duel";  // behind the name of a template that only duels use
constexpr const char* kBurst = "Skill/SkillBaoQi";
constexpr const char* kBurstCamera = "Skill/SkillBaoQi_camera";

Ref<Object> takeTemplate(TypeSkill::Id type, bool isInDuel) {
  const RecycledText name = SkillBase::getStringName(type);
  // A duel prefers its own variant and falls back to the common template, so only kinds that
  // differ there need a second one.
  Ref<Object> own = isInDuel ? SkillHelper::InstanceObject(RecycledText(name).append(kInDuel)) : nullptr;
  return own ? own : SkillHelper::InstanceObject(name);
}

// As many as the template asks for. False when there is no such template.
bool makeReady(const std::string& path) {
  Ref<Object> first = SkillHelper::InstanceObject(path);
  if (!first) return false;
  // All copies stay switched on until the last one is made. If one went back earlier, the pool
  // would hand out that same one again instead of making another.
  std::vector<Ref<Object>> made{first};
  Ref<SkillCache> cache = first->get<SkillCache>();
  int count = cache ? limitedCount(cache->number, kMostPieces, "copies", path) : 1;
  while (std::ssize(made) < count) made.push_back(SkillHelper::InstanceObject(path));
  for (const Ref<Object>& object : made) SkillHelper::DestroyObjectDelay(object, 0);
  return true;
}

}  // namespace

// --- casts

RecycledText SkillBase::getStringName(TypeSkill::Id type) {
  return RecycledText("Skill/Skill_").append(nameOf(type));
}

Ref<SkillBase> SkillBase::create(TypeSkill::Id type, const std::shared_ptr<SkillConfig>& record,
                                 SkillCaster& caster, bool isPet) {
  Ref<Object> object = takeTemplate(type, caster.isInDuel());
  Ref<SkillBase> made = object ? object->get<SkillBase>() : nullptr;
  if (!made) {
    SkillHelper::DestroyObjectDelay(object, 0);
    return nullptr;
  }
  made->m_caster = caster;
  made->m_record = record;
  made->m_isPet = isPet;
  // The object may come from an earlier cast, whose `OnSkillEnd` left this true.
  made->m_isFinish = false;
  SkillCollider::initSkillBase(*object, *made, false);
  if (caster.isInRun()) *curSkill = made;
  return made;
}

void SkillBase::initSkill() {
  m_caster->onBegin(*this);
  m_camera = m_caster->camera();
  m_vec3PlayerPointStart = body().position();
  faceMiddle();
  // Both edge points take over the caster's height on the screen and his depth, so the line
  // between them spans the visible width at the place where he stands.
  Vec3 place = m_camera->toScreen(m_vec3PlayerPointStart);
  m_vec3ScreenPointLeft = m_camera->fromScreen({0, place.y, place.z});
  m_vec3ScreenPointRight = m_camera->fromScreen({m_camera->pixels().x, place.y, place.z});

  m_hasShaken = m_hasFlashed = m_hasCamera = false;
  // A pooled skill still has the times of its last cast. The loops in `run` count up from these,
  // so they must be zero before it starts.
  m_FdelaySkillSelf = m_FdurtionTimeSelf = 0;
  object().setParent(m_caster->parentOfPieces());
  object().setPosition(m_vec3PlayerPointStart);
  guardedCall(&SkillBase::initData);
  m_timeline.start(*this, &SkillBase::run);
}

// A caster near the edge of the screen turns to where there is room.
void SkillBase::faceMiddle() {
  float place = m_camera->toViewport(m_vec3PlayerPointStart).x;
  // With a share of 0.2, a caster at 0.1 turns to the right and one at 0.9 to the left. With 0
  // nobody on the screen is turned.
  if (place < m_screenTurn) m_caster->turn(false);
  if (place > 1 - m_screenTurn) m_caster->turn(true);
}

void SkillBase::ClearSkill() {
  if (Ref<SkillBase> skill = *curSkill) skill->OnSkillEnd();
  // Walks over a copy, because an object that goes back through `PoorHelper::DestroyDelay2` erases
  // itself from the list.
  for (const Ref<Object>& object : std::vector(*s_listSkill)) SkillHelper::DestroyObjectDelay(object, 0);
  s_listSkill->clear();
  if (SkillManage::instance) SkillManage::instance->SetState(TypeSkill::None, false, nullptr);
  if (CameraFollow::instance) {
    CameraFollow::instance->SetCameraEnable(true);
    CameraFollow::instance->ShowAudienceCamera();
    if (auto& colour = CameraFollow::instance->colorEffect) colour->StopColor();
    if (auto& shake = CameraFollow::instance->shakeEffect) shake->HideShakeEffect();
  }
  if (EnemyManager::instance) EnemyManager::instance->ResumeAllEnemysBySkill(nullptr);
}

// The pieces of a kind are numbered from 1 on.
void SkillBase::initCache(const std::vector<int>& types) {
  for (int type : types) {
    const std::string name(getStringName(TypeSkill::Id(type)));
    for (const std::string& kind : {name, name + kInDuel, name + "_camera"}) {
      makeReady(kind);
      // Stops at the first number without a template, so a gap hides what follows: of "_1", "_2"
      // and "_4" only the first two are made ready.
      for (int piece = 1; makeReady(fmt::format("{}_{}", kind, piece)); ++piece) continue;
    }
  }
  for (const char* path : {kBurst, kBurstCamera}) makeReady(path);
}

void SkillBase::addObjectSkill(const Ref<Object>& object) {
  if (std::ranges::find(*s_listSkill, object) == s_listSkill->end()) s_listSkill->push_back(object);
}

// --- its time

bool SkillBase::m_isRun() const {
  // Only a run can hold a skill up. In a duel, or without a caster, its time goes on.
  return !m_caster || !m_caster->isInRun() || Master::IsGameRun();
}

Routine SkillBase::run() {
  if (m_record && MusicManager::instance) {
    MusicManager::PlaySkillSound(m_record->skillID);
    playMusicEffect();
  }

  if (m_isEffectBQ) {
    for (float left = gatherStrength(); left > 0; co_await nextFrame())
      if (m_isRun()) left -= Clock::delta();
    // The near camera goes back here, so the caster's usual one is on again before `showCamera`
    // can replace it for the skill's work.
    returnCamera(m_objectCameraBQ);
  }
  m_caster->perform(*this);

  while (m_FdelaySkillSelf < m_FdelaySkill) {
    if (m_isRun()) {
      m_FdelaySkillSelf += Clock::delta();
      guardedCall(&SkillBase::UpdateSkillDelay);
    }
    co_await nextFrame();
  }
  m_caster->onWork(*this);
  while (m_FdurtionTimeSelf < m_FdurationTime) {
    if (m_isRun()) {
      // Time is added before the step, so the last call can see a value beyond the end: 1.99 of 2
      // seconds and a frame of 0.02 give 2.01. With a duration of 0 neither the effects nor
      // `UpdateSkill` run.
      m_FdurtionTimeSelf += Clock::delta();
      showEffects();
      guardedCall(&SkillBase::UpdateSkill);
    }
    co_await nextFrame();
  }
  OnSkillEnd();
}

void SkillBase::playMusicEffect() {
  cancelCalls("invoke_playEffect");
  if (m_skillMusicDelay.isPlay) callLater("invoke_playEffect", m_skillMusicDelay.delay);
}

// A mistake in one step must not keep the caster in his skill for ever.
void SkillBase::guardedCall(void (SkillBase::*step)()) {
  guarded("a skill", this, [&] { (this->*step)(); });
}

float SkillBase::gatherStrength() {
  m_caster->gatherStrength();
  if (m_isEffectBQCamera) m_objectCameraBQ = SkillHelper::InstanceObject(kBurstCamera);
  // The usual camera is switched off only if the piece was found, since `returnCamera` switches it
  // on again only for a piece that is held.
  if (m_objectCameraBQ) {
    SkillCollider::initSkillBase(*m_objectCameraBQ, *this, false);
    m_objectCameraBQ->setParent(m_caster->parentOfPieces());
    m_objectCameraBQ->setPosition(m_vec3PlayerPointStart);
    setCameraEnabled(false);
  }
  Ref<Object> burst = SkillHelper::InstanceObject(kBurst);
  // Without the effect there is nothing to wait for, and 0 lets `run` go straight on.
  if (!burst) return 0;
  SkillCollider::initSkillBase(*burst, *this, false);
  burst->setParent(m_caster->parentOfPieces());
  burst->setPosition(m_vec3PlayerPointStart);
  burst->setLocalScale({1, 1, facing()});
  SkillHelper::DestroyObjectDelay(burst, burst->get<SkillBaoQi>()->liftTime);
  return burst->get<SkillBaoQi>()->duration;
}

void SkillBase::showEffects() {
  // The camera comes first because `shake` looks for one. Each `exchange` stands last in its
  // condition, so the flag is set only once the delay has passed, and the effect starts once in a
  // cast. The camera's flag is set before the call, so a failure is not repeated every frame.
  if (m_isSpecialCamera && !std::exchange(m_hasCamera, true)) guardedCall(&SkillBase::showCamera);
  if (m_isShakeScreen && m_FdurtionTimeSelf >= m_FshakeDelay && !std::exchange(m_hasShaken, true)) shake();
  if (m_isColor && m_FdurtionTimeSelf >= m_FcolorDelay && !std::exchange(m_hasFlashed, true)) flash();
}

void SkillBase::showCamera() {
  // If the piece is missing, `show` throws here, before the usual camera is switched off.
  m_objectCamera = show("_camera", m_vec3PlayerPointStart);
  m_objectCamera->setRotation(Quat::none());  // it does not lean as he does
  Object& lens = m_objectCamera->getBelow<Camera>()->object();
  lens.setLocalPosition(isLeft() ? m_camera_PositonLeft : m_camera_PositionRight);
  lens.setLocalEuler(isLeft() ? m_camera_RotationLeft : m_camera_RotationRight);
  setCameraEnabled(false);
}

// A camera of the skill's own shakes as it is set.
void SkillBase::shake() {
  if (m_objectCamera) {
    if (Ref<ShakeEffect> own = m_objectCamera->getBelow<ShakeEffect>()) own->ShowShakeEffect();
    return;
  }
  if (auto effect = m_caster->shakeEffect())
    effect->ShowShakeEffect(m_FshakeDuration, m_FshakeRateStart, m_FshakeRateFinish,
                            m_FshakeRateStrengthStart, m_FShakeRateStrengthFinish, true);
}

void SkillBase::flash() {
  Ref<CameraColorEffect> effect = m_caster->colorEffect();
  if (!effect) return;
  m_caster->onFlash(m_isLayerPlayer);
  effect->ShowCameraColor(m_FcolorDuration, m_FcolorDela1, m_FcolorDela2, m_colorBackground,
                          m_caster->flashLayers(m_isLayerPlayer));
}

void SkillBase::invoke_playEffect() {
  if (MusicManager::instance) MusicManager::PlayOneShotUI("SkillMusicEffect", false, m_skillMusicDelay.index);
}

void SkillBase::OnSkillEnd() {
  returnCamera(m_objectCameraBQ);
  returnCamera(m_objectCamera);
  guardedCall(&SkillBase::UpdateSkillEnd);
  // Clears only its own entry, so the end of an older skill does not remove a newer one.
  if (*curSkill == Ref(*this)) *curSkill = nullptr;
  // Set before `onEnd`, so the caster already finds the skill finished there. The record is
  // dropped only afterwards and can still be read in that call.
  m_isFinish = true;
  if (m_caster) m_caster->onEnd(*this);
  m_record = nullptr;
  SkillHelper::DestroyObjectDelay(object(), 0);
}

void SkillBase::returnCamera(Ref<Object>& camera) {
  // None means that this camera never took over or has gone back already, so the usual one is not
  // switched again.
  if (!camera) return;
  setCameraEnabled(true);
  SkillHelper::DestroyObjectDelay(std::exchange(camera, nullptr), 0);
}

void SkillBase::setCameraEnabled(bool isEnabled) const {
  m_caster->setCameraEnabled(isEnabled);
}

void SkillBase::onContactEnter(Collider& other) {
  if (!m_caster) return;
  // The caster decides who counts as an opponent; contact with anything else has no effect.
  if (Ref<Component> opponent = m_caster->opponentAt(other.object()))
    m_caster->hurt(*opponent, *this, object(), false);
}

// --- for the kinds of skills

SkillCaster& SkillBase::caster() const {
  return *m_caster;
}
Object& SkillBase::body() const {
  return m_caster->body();
}
bool SkillBase::isLeft() const {
  return SkillHelper::isLeft(body());
}
float SkillBase::screenWidth() const {
  // Measured along the camera's right axis, so the width is positive from left to right.
  return glm::dot(m_camera->object().right(), m_vec3ScreenPointRight - m_vec3ScreenPointLeft);
}

Ref<Object> SkillBase::show(std::string_view suffix, Vec3 position, bool isLastAttack) {
  const RecycledText path = getStringName(m_type).append(suffix);
  Ref<Object> piece = SkillHelper::InstanceObject(path);
  // Throws rather than answering none, so the kinds can use the piece without a check.
  if (!piece) throw std::runtime_error(fmt::format("there is no template \"{}\"", path));
  SkillCollider::initSkillBase(*piece, *this, isLastAttack);
  piece->setParent(m_caster->parentOfPieces());
  // A pooled piece may still have the mirrored scale that `showFacing` gave it.
  piece->setLocalScale(Vec3(1));
  piece->setRotation(body().rotation());
  piece->setPosition(position);
  return piece;
}

Ref<Object> SkillBase::showFacing(const std::string& suffix, Vec3 position, bool isLastAttack) {
  Ref<Object> piece = show(suffix, position, isLastAttack);
  // Must follow `show`, which resets the scale. For a caster who looks to the left, z becomes -1
  // and the piece is mirrored.
  piece->setLocalScale({1, 1, facing()});
  return piece;
}
