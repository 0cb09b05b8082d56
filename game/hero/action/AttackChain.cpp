/*
 * Follows the animator through a chain of blows and tells the `Attacker` when to strike, lunge,
 * pull and shake. In each frame `advance` counts a freeze and the life of the effects; unless it
 * reports Held, `play` waits for the expected state, works through the keys and moves the lunge.
 * When clip and keys are done, a BlowEnd freeze holds the pose, and then `advance` reports
 * BlowOver once. The owner answers with `beginNext` or ends the chain. The attacker may call
 * `breakOff` from within `strike`, so `m_isGoing` is asked again afterwards.
 */
#include "game/hero/action/AttackChain.h"

#include "engine/scene/NamedClock.h"
#include "game/hero/action/AnimationSpeedCurveManager.h"
#include "game/hero/action/Attacker.h"
#include "game/hero/model/AnimatorControl.h"

namespace {

constexpr float kLeastSpeed = 0.1f;  // at 0 a blow would never end

// Blows count from 0 and the states of the body from 1: blow 0 is "Attack1".
std::string stateOf(int blow) {
  return fmt::format("Attack{}", blow + 1);
}

}  // namespace

// --- what belongs to a weapon

void AttackChain::load(const PlayerAllAttacksData& groups, const PlayerAttackDataArray& special,
                       Object& model) {
  // The old effects must be back in their places and switched off before their records are
  // dropped.
  unload();
  m_clock = NamedClock::find(m_clockName);
  m_groups = groups.attackDataCfg;
  m_special = special;
  // `m_effects` gets the same shape as `m_groups`, because `effects` uses the same two indices for
  // both.
  for (const PlayerAttackDataConfig& group : m_groups) {
    m_effects.emplace_back();
    for (const PlayerAttackDataArray& blow : group.attackDataArray)
      m_effects.back().emplace_back(model, blow);
  }
  m_specialEffects = BlowEffects(model, special);
  m_place = 0;
  m_group = 0;
  m_lastGroup = -1;
}

void AttackChain::unload() {
  for (auto& group : m_effects)
    for (BlowEffects& effects : group) effects.release();
  m_specialEffects.release();
  m_effects.clear();
  m_groups.clear();
}

// With the order 0, 0, 1 the calls give true, false, true, and then true again for the 0 at the
// start. The comparison uses the number as given; the clamp comes later, so with two groups a 5
// plays group 1.
bool AttackChain::takeGroup() {
  int group = groupOrder.at(m_place);
  m_place = (m_place + 1) % groupOrder.size();
  if (std::exchange(m_lastGroup, group) == group) return false;
  m_group = std::clamp(group, 0, std::max(0, int(m_groups.size()) - 1));
  return true;
}

const PlayerAttackDataArray* AttackChain::present() const {
  if (m_isSpecial) return &m_special;
  if (m_group >= int(m_groups.size())) return nullptr;
  const auto& blows = m_groups[m_group].attackDataArray;
  return m_blow < int(blows.size()) ? &blows[m_blow] : nullptr;
}

BlowEffects& AttackChain::effects() {
  if (m_isSpecial) return m_specialEffects;
  // Beyond the data of the group the empty effects stand in, on which every call does nothing.
  return present() ? m_effects[m_group][m_blow] : m_noEffects;
}

const PlayerAttackData* AttackChain::lastKey() const {
  if (m_group >= int(m_groups.size())) return nullptr;
  const auto& blows = m_groups[m_group].attackDataArray;
  return blows.empty() || blows.back().attackData.empty() ? nullptr : &blows.back().attackData.back();
}

// --- the course of a chain

void AttackChain::reset() {
  m_freeze = Freeze::None;
  m_blow = m_next = 0;
  m_isClosed = false;
  m_isGoing = true;
  beginBlow();
}

// `m_isClosed` is left as it is: the hero still asks after `beginNext` whether the chain before
// was closed.
void AttackChain::beginBlow() {
  m_key = 0;
  m_hasClip = m_isNextQueued = m_hasLunge = m_hasShaken = m_hasPulled = false;
}

void AttackChain::begin() {
  m_isSpecial = false;
  reset();
  m_expected = stateOf(0);
  // Needs `m_isSpecial` and `m_expected` to be set, since they decide what is compared.
  m_hasOldClip = isExpected(false);
}

void AttackChain::beginSpecial(std::string_view tag) {
  m_isSpecial = true;
  reset();
  m_expected = tag;
  m_hasOldClip = isExpected(false);
}

void AttackChain::breakOff() {
  m_isGoing = false;
  // A hit pauses the animator, the hold after a blow does not, so the body is resumed for a hit
  // alone.
  if (m_freeze == Freeze::Hit) {
    m_attacker.body().FreezeResumeAnimator();
    m_attacker.setModelSpeed(1);
  }
  m_freeze = Freeze::None;
  for (auto& group : m_effects)
    for (BlowEffects& effects : group) effects.park();
  m_specialEffects.park();
}

AttackChain::Course AttackChain::advance(float seconds) {
  // The effects of the groups play at the clock's speed and so must fade by it: at scale 0.5 a
  // frame of 0.02 s takes 0.01 s from them. They fade during a freeze too.
  float effectTime = seconds * (m_clock ? m_clock->scale : 1);
  for (auto& group : m_effects)
    for (BlowEffects& effects : group) effects.fade(effectTime);
  m_specialEffects.fade(seconds);

  if (m_freeze == Freeze::None) return Course::Free;
  // The frame that fills the time is still held. With 0.05 s and frames of 0.02 s, three calls
  // return Held and the fourth goes on.
  if (m_frozen < m_freezeTime) {
    m_frozen += seconds;
    // Lunge and effects run on while the pose is held, but stand still during a hit.
    if (m_freeze == Freeze::BlowEnd) moveOn(seconds);
    return Course::Held;
  }
  if (std::exchange(m_freeze, Freeze::None) == Freeze::BlowEnd) return Course::BlowOver;
  m_attacker.body().FreezeResumeAnimator();
  return Course::Free;
}

bool AttackChain::isExpected(bool next) const {
  const AnimatorControl& body = m_attacker.body();
  return m_isSpecial ? body.IsTag(m_expected, next) : body.IsName(m_expected, next);
}

bool AttackChain::hasNewClip() {
  // The old clip counts until the body leaves that state or starts it anew: at time 1.3 it is
  // still the old one, at 0.02 the new one. Without this the new blow would end at once.
  m_hasOldClip = m_hasOldClip && isExpected(false) && m_attacker.body().GetCurrentStateNormalTime() >= 1;
  return !m_hasOldClip && isExpected(false);
}

void AttackChain::play(float seconds) {
  const AnimatorControl& body = m_attacker.body();
  const PlayerAttackDataArray* blow = present();
  if (m_hasClip) {
    // `follow` tries one key in a call, so two keys left at the end of the clip take two more
    // frames.
    float time = body.GetCurrentStateNormalTime();
    // In long frames a key may still be open when the clip has ended. It hits first.
    if (time >= 1 && (!blow || m_key >= blow->attackData.size())) return endBlow();
    if (blow) follow(*blow, std::min(time, 1.f));
  } else if (hasNewClip()) {
    m_hasClip = true;
    m_shown = m_expected;
    return m_attacker.onBlowBegins(m_blow);
  } else if (isExpected(true)) {
    // While the body still blends into the clip, its keys already count, so a hit can come before
    // `onBlowBegins`.
    if (blow) follow(*blow, body.GetNextStateNormalTime());
  } else {
    return;
  }
  if (m_isGoing) moveOn(seconds);  // a hit may have ended the attack: a boss falls, and takes the hero along
}

void AttackChain::follow(const PlayerAttackDataArray& blow, float time) {
  const auto& manager = AnimationSpeedCurveManager::instance;
  // Id 0 becomes -1, finds no curve, and the state keeps its own speed.
  int curve = blow.animationSpeedCurveId - 1;
  float speed = m_attacker.body().GetCurrentStateSpeed();
  if (manager && curve >= 0 && curve < int(manager->curves.size())) {
    speed = std::max(kLeastSpeed, manager->curves[curve].at(time));
    m_attacker.setModelSpeed(speed);
  }
  setEffectSpeed(speed);

  // `play` caps the time at 1, so a keyframe must not lie above 1, or its key would stay open and
  // the blow could not end.
  if (m_key < blow.attackData.size() && time >= blow.attackData[m_key].keyframe) tryKey(blow, time);
  if (m_isGoing && !m_hasPulled && blow.isEnemyAbsorb && time >= blow.enemyAbsorbData.keyframe) {
    m_hasPulled = true;
    m_attacker.pull(blow.enemyAbsorbData);
  }
}

void AttackChain::setEffectSpeed(float speed) {
  // The scale of the clock also remembers the last speed, which spares the walk through all
  // effects when nothing changed.
  if (!m_clock || m_clock->scale == speed) return;
  m_clock->scale = speed;
  for (auto& group : m_effects)
    for (BlowEffects& effects : group) effects.setSpeed(speed);
}

void AttackChain::tryKey(const PlayerAttackDataArray& blow, float time) {
  const PlayerAttackData& key = blow.attackData[m_key];
  bool isLastKey = m_key + 1 == blow.attackData.size();
  bool isLastBlow = m_isSpecial || m_blow + 1 == int(m_groups[m_group].attackDataArray.size());
  m_isClosed = isLastKey && isLastBlow;
  // Strikes before it looks at the end of the key, so a long frame cannot skip it: from 0.38 to
  // 0.55 a key from 0.4 to 0.5 still gets its one try.
  if (m_attacker.strike(key, m_isClosed) && m_isGoing) showHit(key);
  // The cap lets a key with a maxKeyframe above 1 close at the end of the clip.
  if (time < std::min(key.maxKeyframe, 1.f)) return;
  ++m_key;
  m_hasShaken = false;
  m_attacker.onKeyCloses();
}

void AttackChain::showHit(const PlayerAttackData& key) {
  if (key.freezeTime > 0) {
    m_freeze = Freeze::Hit;
    m_frozen = 0;
    m_freezeTime = key.freezeTime;
    m_attacker.body().FreezePauseAnimator();
    m_attacker.setLunge(0);
  }
  // A key can hit in several frames, but shakes the camera once.
  if (!std::exchange(m_hasShaken, true) && key.smoothShakeId > 0) m_attacker.shakeCamera(key.smoothShakeId);
}

void AttackChain::endBlow() {
  m_freeze = Freeze::BlowEnd;
  m_frozen = 0;
  // Without data the hold is 0, and the next `advance` reports the end of the blow.
  m_freezeTime = present() ? present()->lastFrameFreezeTime : 0;
  m_attacker.onBlowEnds();
}

void AttackChain::moveOn(float seconds) {
  const PlayerAttackDataArray* blow = present();
  if (!blow) return;
  if (!std::exchange(m_hasLunge, true)) {
    m_lunge.begin(m_attacker, *blow);
    // The delays of the effects start with the lunge and then count in frames for which
    // `m_lunge.advance` returns true.
    effects().begin();
  } else if (m_lunge.advance(m_attacker, *blow, seconds)) {
    effects().advance(seconds);
  }
}

// --- the next blow

float AttackChain::timeLeft() const {
  if (m_freeze == Freeze::Hit && m_frozen < m_freezeTime) return m_freezeTime - m_frozen;
  const AnimatorControl& body = m_attacker.body();
  float hold = present() ? present()->lastFrameFreezeTime : 0;
  // With 0.5 s of a 0.6 s clip played and a hold of 0.2 s, 0.3 s are left.
  return body.GetCurrentStateTotalTime() - body.GetCurrentStateTime() + hold;
}

void AttackChain::queueNext(bool startsOver) {
  ++m_next;
  // The states of the body decide where the chain ends, not the data: after "Attack3" without an
  // "Attack4" comes 0. Without `startsOver` the number stays beyond the end and `hasNext` is
  // false.
  if (startsOver && !hasNext()) m_next = 0;
  m_isNextQueued = true;
}

bool AttackChain::hasNext() const {
  return m_attacker.body().HasState(stateOf(m_next));
}

void AttackChain::beginNext() {
  m_blow = m_next;
  m_expected = stateOf(m_next);
  beginBlow();
  // Takes back the speed that the curve of the last blow may have left on the model.
  m_attacker.setModelSpeed(1);
}

bool AttackChain::isStillShown() const {
  const AnimatorControl& body = m_attacker.body();
  // `m_shown` is the last state that really came up; `m_expected` may name one that never did.
  return m_isSpecial ? body.IsTag(m_shown) : body.IsName(m_shown);
}
