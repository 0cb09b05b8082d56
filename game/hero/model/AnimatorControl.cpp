/*
 * Wraps one Animator for a fighter: it passes on parameters, answers questions about the current
 * or next state, and controls the speed. Init must come first, since nearly all methods use the
 * animator unchecked. The trigger names it collects are what SetTrigger and Play clear before they
 * act.
 */
#include "game/hero/model/AnimatorControl.h"

#include "engine/animation/Animator.h"

const Class AnimatorControl::description = Class::of<AnimatorControl>("AnimatorControl");

void AnimatorControl::Init(const Ref<Animator>& found) {
  animator = found ? found : object().getBelow<Animator>();
  // Filled only here, so an animator with other triggers needs another Init.
  m_triggers = animator->triggers();
  m_holds.clear();
}

void AnimatorControl::SetTrigger(std::string_view name) {
  // A trigger that no transition has used up stays set and could fire later, so the old ones go
  // first.
  ClearAllTrigger();
  animator->setTrigger(name);
}
void AnimatorControl::ResetTrigger(std::string_view name) {
  animator->resetTrigger(name);
}
void AnimatorControl::ClearAllTrigger() {
  for (const std::string& trigger : m_triggers) animator->resetTrigger(trigger);
}

void AnimatorControl::SetInteger(std::string_view name, int value) {
  animator->setInt(name, value);
}
void AnimatorControl::SetFloat(std::string_view name, float value) {
  animator->setFloat(name, value);
}
void AnimatorControl::SetBool(std::string_view name, bool value) {
  animator->setBool(name, value);
}

void AnimatorControl::Play(std::string_view state) {
  ClearAllTrigger();
  animator->play(state);
  showNow();
}

void AnimatorControl::showNow() {
  // A step of zero time applies the new state without moving it forward.
  animator->step(0);
}

// --- what plays

bool AnimatorControl::IsName(std::string_view state, bool next) const {
  return (next ? animator->next() : animator->current()).name == state;
}
bool AnimatorControl::IsTag(std::string_view tag, bool next) const {
  return (next ? animator->next() : animator->current()).tag == tag;
}
bool AnimatorControl::HasState(std::string_view state) const {
  return animator->hasState(state);
}
bool AnimatorControl::IsInTransition() const {
  return animator->isInTransition();
}
float AnimatorControl::GetCurrentStateNormalTime() const {
  return animator->current().normalizedTime;
}
float AnimatorControl::GetNextStateNormalTime() const {
  return animator->next().normalizedTime;
}
float AnimatorControl::GetCurrentStateTotalTime() const {
  return animator->current().length;
}
float AnimatorControl::GetNextStateTotalTime() const {
  return animator->next().length;
}
float AnimatorControl::GetCurrentStateTime() const {
  return animator->current().seconds();
}
float AnimatorControl::GetCurrentStateSpeed() const {
  return animator->current().speed;
}
// A looping state passes 1 too and counts as finished after its first round. During a blend the
// answer is false.
bool AnimatorControl::CheckAnimatorLastStateFinished() const {
  return GetCurrentStateNormalTime() >= 1 && !IsInTransition();
}

// --- speed

void AnimatorControl::SetSpeed(float speed) {
  m_speed = speed;
  applySpeed();
}

void AnimatorControl::applySpeed() {
  // At speed 1.5, a hit during a pause keeps this at 0 until both holds are gone; then 1.5
  // returns. The wanted speed may be set before there is an animator.
  if (animator) animator->setSpeed(m_holds.isHeld() ? 0 : m_speed);
}
