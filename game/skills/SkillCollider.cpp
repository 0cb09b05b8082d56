/*
 * Moves a piece of a skill, turns its touches into hits on the caster's opponents, and shakes or
 * flashes the screen at chosen moments. initSkillBase binds the piece to its skill and caster;
 * without a skill it neither moves, blinks nor hits. One routine slot carries the flight (travel,
 * perhaps circle, then travel back), the other switches the volumes on and off. A touch becomes a
 * hit at once or after m_delay, and disabling the piece settles the hits that are still waiting.
 */
#include "game/skills/SkillCollider.h"

#include "engine/base/Clock.h"
#include "engine/base/Console.h"
#include "engine/physics/Collider.h"
#include "engine/render/Camera.h"
#include "engine/scene/Class.h"
#include "game/hero/camera/CameraColorEffect.h"
#include "game/hero/camera/ShakeEffect.h"
#include "game/skills/PoorHelper.h"
#include "game/skills/SkillBase.h"
#include "game/skills/SkillCaster.h"
#include "game/skills/SkillHelper.h"

const Names& names(SkillCollider::TypeShake) {
  using enum SkillCollider::TypeShake;
  // Built at the first call and kept, since callers receive a reference to it.
  static const Names table{
      {"None", None},
      {"Awake", Awake},
      {"MoveComplete", MoveComplete},
      {"ColliderEnenemy", ColliderEnenemy},
      {"All", All}};
  return table;
}

const Class SkillCollider::description =
    Class::of<SkillCollider>("SkillCollider")
        .FIELDS(SkillCollider, m_typeCollider, m_FshakeDuration, m_FshakeRate, m_FshakeShakeStrength,
                m_typeColor, m_FcolorDuration, m_FcolorDela1, m_FcolorDela2, m_colorBackground, m_collider,
                m_delay, m_isContinue, m_FdelaCollider, m_FdelaColliderDisable);

void SkillCollider::initSkillBase(Object& object, SkillBase& skill, bool isLastAttack) {
  if (Ref<SkillCollider> collider = object.get<SkillCollider>()) {
    collider->m_skillbase = skill;
    collider->m_caster = skill.caster();
    collider->isLastAttack = isLastAttack;
    // Set anew at each binding, because pieces come from a pool and blink may have left it true. A
    // piece whose volumes stay on can give its last hit at any touch; a blinking one has to wait
    // for its last round.
    collider->isLastTrigger = !collider->m_isContinue;
  }
  if (Ref<PoorHelper> helper = object.get<PoorHelper>())
    helper->SetSkillBase(skill);
  else
    Console::error("{}无poorhelper", object.name());
  if (Ref<Camera> camera = object.getBelow<Camera>()) skill.caster().takeCamera(*camera);
  if (skill.caster().isInRun()) SkillBase::addObjectSkill(object);
}

// Without a skill this is false as well, so travel, circle and blink then wait frame by frame and
// use up none of their time.
bool SkillCollider::m_isRun() const {
  return m_skillbase && m_skillbase->m_isRun();
}

bool SkillCollider::isServing() const {
  return m_skillbase && m_skillbase->isCastBy(m_caster);
}

// --- its way

void SkillCollider::initSkill(float speed, float acceleration, Vec3 end, const Callback<>& arrived) {
  m_isCircling = false;
  m_callback = arrived;
  setOut(speed, acceleration, end);
}

void SkillCollider::initSkill(float speed, float acceleration, Vec3 end, Vec3 centre, float rotateSpeed,
                              float rotateSpeedAdd) {
  m_isCircling = true;
  m_vec3Center = centre;
  m_FrotateSpeed = rotateSpeed;
  m_FrotateSpeedAdd = rotateSpeedAdd;
  setOut(speed, acceleration, end);
}

void SkillCollider::setOut(float speed, float acceleration, Vec3 end) {
  m_Fspeed = speed;
  m_FspeedAdd = acceleration;
  // The way is measured from where the object stands now, so it must be put in its place before
  // initSkill is called.
  m_vec3Start = object().position();
  m_vec3Final = end;
  object().lookAt(end);
  m_moving.start(*this, &SkillCollider::travel);
}

Routine SkillCollider::travel() {
  initCollider(TypeShake::Awake);
  const Vec3 way = m_vec3Final - m_vec3Start;
  // Here `done` is the share of the way already covered, so equal speeds take equal time over any
  // distance. When start and end coincide the loop is skipped and the piece arrives without
  // waiting a frame.
  for (float done = 0; done < 1 && !same(way, Vec3(0)); object().setPosition(m_vec3Start + way * done)) {
    co_await nextFrame();
    if (!m_isRun()) continue;
    float seconds = Clock::delta();
    // Counts the acceleration within the frame too, so the flight does not depend on the frame
    // rate. With speed 2, acceleration 1 and a frame of 0.1 s the step is 0.2 + 0.005 = 0.205, and
    // the speed becomes 2.1.
    float step = seconds * m_Fspeed + seconds * seconds * m_FspeedAdd / 2;
    done = std::min(1.f, done + step);
    m_Fspeed += seconds * m_FspeedAdd;
  }
  object().setPosition(m_vec3Final);
  initCollider(TypeShake::MoveComplete);
  // Circling comes before the callback, so a callback left from an earlier flight does not fire
  // here.
  if (m_isCircling)
    m_moving.start(*this, &SkillCollider::circle);
  else if (m_callback)
    m_callback.fire();
  else
    leave();
}

Routine SkillCollider::circle() {
  constexpr float kHalfRound = 180;
  // The turn is counted without its sign, so a negative speed also ends after half a round: 90 or
  // -90 degrees a second both take about two seconds. During a pause `continue` still passes the
  // wait in the loop head.
  for (float turned = 0; turned <= kHalfRound; co_await nextFrame()) {
    if (!m_isRun()) continue;
    float seconds = Clock::delta();
    float degrees = seconds * m_FrotateSpeed + seconds * seconds * m_FrotateSpeedAdd / 2;
    SkillHelper::turnAround(object(), m_vec3Center, kUp, degrees);
    m_FrotateSpeed += seconds * m_FrotateSpeedAdd;
    turned += std::max(std::abs(degrees), 0.01f);  // one that does not turn goes back some day, too
  }
  Vec3 here = object().position();
  // Only z goes back to the start; x and y stay where the half round ended. This form of initSkill
  // clears m_isCircling and the callback, so the second flight ends in leave() and not in another
  // circle.
  initSkill(m_Fspeed, m_FspeedAdd, {here.x, here.y, m_vec3Start.z});
}

void SkillCollider::leave() {
  SkillHelper::DestroyObjectDelay(object(), 0);
}

// --- its hits

void SkillCollider::touch(Collider& other) {
  Ref<Component> opponent = isServing() ? m_skillbase->caster().opponentAt(other.object()) : nullptr;
  if (!opponent) return;
  if (m_delay <= 0) return hit(*opponent, isLastAttack && isLastTrigger);
  // Noted before the wait, so that onDisabled can still deliver the hit if the piece ends first.
  m_listEnemy.push_back(opponent);
  hitLater(opponent);
}

// Also while the fight rests: what was touched is hit.
Routine SkillCollider::hitLater(Ref<Component> opponent) {
  co_await seconds(m_delay);
  auto pending = std::ranges::find(m_listEnemy, opponent);
  // No entry means that onDisabled has already dealt with it. An opponent touched twice has two
  // entries, and each wait removes one.
  if (pending == m_listEnemy.end()) co_return;
  m_listEnemy.erase(pending);
  // isLastTrigger is read after the wait, so a round that blink has declared the last in the
  // meantime counts. The entry is gone by now, so it is not hit twice if this hit disables the
  // piece.
  if (opponent) hit(*opponent, isLastAttack && isLastTrigger);
}

// Whoever was touched some time ago may have been taken away since.
void SkillCollider::hit(Component& opponent, bool isLast) {
  if (!isServing() || !opponent.object().isActive()) return;
  m_skillbase->caster().hurt(opponent, m_skillbase, object(), isLast);
  initCollider(TypeShake::ColliderEnenemy);
}

void SkillCollider::onDisabled() {
  // The list is emptied before the first hit, so waits that are still running find nothing. No
  // later round can follow, so isLastTrigger is not asked.
  for (const Ref<Component>& opponent : std::exchange(m_listEnemy, {}))
    if (opponent) hit(*opponent, isLastAttack);
}

void SkillCollider::initCollider(TypeShake moment) {
  if (!isServing()) return;
  const SkillCaster& caster = m_skillbase->caster();
  // None is never passed as a moment, so an effect set to None does not show.
  auto isDue = [moment](TypeShake wanted) { return wanted == TypeShake::All || wanted == moment; };
  if (auto shake = isDue(m_typeCollider) ? caster.shakeEffect() : nullptr)
    shake->ShowShakeEffect(
        m_FshakeDuration, m_FshakeRate, m_FshakeRate, m_FshakeShakeStrength, m_FshakeShakeStrength, false);
  if (auto flash = isDue(m_typeColor) ? caster.colorEffect() : nullptr)
    flash->ShowCameraColor(m_FcolorDuration, m_FcolorDela1, m_FcolorDela2, m_colorBackground,
                           caster.flashLayers(m_skillbase->m_isLayerPlayer));
}

// --- its volumes

void SkillCollider::onEnabled() {
  // Runs each time the piece is enabled, so volumes already listed are left out; otherwise the
  // list would grow with each use.
  for (const Ref<Collider>& own : object().getAll<Collider>())
    if (std::ranges::find(m_collider, own) == m_collider.end()) m_collider.push_back(own);
  // blink may have stopped while the volumes were off.
  SetColliderEnable(true);
  if (m_isContinue && !m_collider.empty()) m_blinking.start(*this, &SkillCollider::blink);
}

void SkillCollider::SetColliderEnable(bool isEnabled) {
  for (const Ref<Collider>& volume : m_collider) volume->setEnabled(isEnabled);
}

// Whoever stands inside is touched anew each time they go on.
Routine SkillCollider::blink() {
  bool isOn = true;
  float left = m_FdelaCollider;
  co_await nextFrame();  // the skill says meanwhile when this piece ends
  // A blinking piece needs a PoorHelper on its object, since its remaining life is read from
  // there.
  float life = object().get<PoorHelper>()->m_delay;
  for (;; co_await nextFrame()) {
    if (!m_isRun()) continue;
    left -= Clock::delta();
    life -= Clock::delta();
    if (left > 0) continue;
    isOn = !isOn;
    // Adding to what is left, instead of replacing it, carries a late frame over into the next
    // phase and keeps the rhythm.
    left += isOn ? m_FdelaCollider : m_FdelaColliderDisable;
    // A round is the last when no further one fits into the remaining life. With 0.1 s on, 0.5 s
    // off and a life of 1 s, the volumes return at about 0.6 s with 0.4 s left, which is less than
    // 0.6, so these hits are the last.
    if (isOn && life <= m_FdelaCollider + m_FdelaColliderDisable) isLastTrigger = true;
    SetColliderEnable(isOn);
  }
}
