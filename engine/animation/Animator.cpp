/*
 * Moves up to two tracks through the states of a controller: the current one and, during a blend,
 * the next. A step advances both, finishes a blend that is due, takes at most one transition,
 * poses the rig and then calls the events passed. Track times are counted in passes of the clip,
 * so they are multiplied by its length before the clip sees them. Setting a parameter or playing a
 * state first makes up for a start that is still due, so that this start can't wipe out the change
 * afterwards.
 */
#include "engine/animation/Animator.h"

#include "engine/base/Console.h"

const Class Animator::description =
    Class::of<Animator>("Animator")
        .field("controller", &Animator::controller, &Animator::setController)
        .field("speed", &Animator::m_speed);

// --- what plays

Animator::Playing Animator::describe(const Track& track) {
  if (!track.state) return {};
  // The length is given without a sign, and a speed of 0 counts as 1 here. A clip of 2 seconds at
  // speed -2 has a length of 1 and keeps -2 as its speed.
  float speed = std::abs(track.state->speed);
  float length = track.state->clipLength() / (speed > 0 ? speed : 1);
  return {track.state->name, track.state->tag, length, track.state->speed, track.time};
}

Animator::Playing Animator::current() const {
  return describe(m_current);
}
Animator::Playing Animator::next() const {
  return describe(m_next);
}
bool Animator::hasState(std::string_view name) const {
  return m_controller && m_controller->find(name);
}

void Animator::play(std::string_view name, float normalizedTime) {
  const State* state = m_controller ? m_controller->find(name) : nullptr;
  if (!state) return Console::warning("{} has no state \"{}\"", path(), name);
  // Has to come before enter(): a start that is still due would otherwise put the first state in
  // place of this one in onEnabled(). While the object is off startOver() does nothing, so
  // m_isChosen keeps the state through the next start.
  startOver();
  enter(*state, normalizedTime);
  m_isChosen = !object().isActive();
}

void Animator::replay(float normalizedTime) {
  if (m_current.state) enter(*m_current.state, normalizedTime);
}

void Animator::rebind() {
  if (!m_controller) return;
  std::ranges::fill(m_values, 0);
  // Also breaks off a blend. A controller that was read from a file has at least one state.
  enter(m_controller->states.front(), 0);
}

void Animator::setController(Asset<AnimatorController> controller) {
  m_controller = std::move(controller);
  // Both tracks point into the states of the old controller, so they must not outlive the change.
  m_current = m_next = {};
  // One value per parameter, at the same index. Without a controller the list is empty, so the
  // loops over it never reach for the controller.
  m_values.assign(m_controller ? m_controller->parameters.size() : 0, 0);
  rebind();
}

void Animator::enter(const State& state, float normalizedTime) {
  m_current = {&state, normalizedTime};
  m_next = {};
}

// --- parameters

void Animator::set(std::string_view name, ParameterKind kind, double value) {
  startOver();
  for (std::size_t i = 0; i < m_values.size(); ++i)
    if (const auto& parameter = m_controller->parameters[i]; parameter.name == name && parameter.kind == kind)
      m_values[i] = value;
}

void Animator::clearTriggers() {
  for (std::size_t i = 0; i < m_values.size(); ++i)
    if (m_controller->parameters[i].kind == ParameterKind::Trigger) m_values[i] = 0;
}

std::vector<std::string> Animator::triggers() const {
  std::vector<std::string> names;
  if (m_controller)
    for (const auto& parameter : m_controller->parameters)
      if (parameter.kind == ParameterKind::Trigger) names.push_back(parameter.name);
  return names;
}

// --- the course of a frame

// An animator starts over once each time its object is switched on. Others may give it a state or a trigger before its
// own hook runs, so every setter calls this first.
void Animator::startOver() {
  // The exchange notes the present activation and yields the one noted before; if they are equal,
  // the start has been made. While the object is off nothing is noted, so the start remains due.
  if (!object().isActive() || std::exchange(m_activation, object().activations()) == object().activations())
    return;
  clearTriggers();
  if (!std::exchange(m_isChosen, false) && m_controller) enter(m_controller->states.front(), 0);
}

void Animator::onEnabled() {
  PartMover::onEnabled();
  m_stride.forget();
  startOver();
  if (!m_controller) return;
  m_rig.bind(object(), m_controller->clips);
  show();
}

void Animator::step(float seconds) {
  if (!m_current.state) return;
  seconds *= m_speed;
  // Has to happen before the times are copied, or callEvents() would take the shortening for a
  // long way back.
  for (Track* track : {&m_current, &m_next}) track->time = AnimationClip::withoutOldPasses(track->time, 1);
  // The events need the tracks as they were during this step, since a finished blend or a new
  // transition changes the members.
  const Track before[] = {m_current, m_next};
  advance(seconds);
  const Track after[] = {m_current, m_next};
  // Moving a part or calling an event may replace the controller.
  Asset<AnimatorController> controller = m_controller;

  blendOn(seconds);
  takeTransition();
  show();

  // Events come last, so a state that one of them plays is not overwritten by the rest of this
  // step.
  for (int i = 0; i < 2; ++i)
    if (const AnimationClip* clip = before[i].state ? before[i].state->clip : nullptr)
      clip->callEvents(object(), before[i].time * clip->length, after[i].time * clip->length, clip->wrapMode);
}

void Animator::advance(float seconds) {
  auto walks = [](const Track& track) {
    return track.state && track.state->clip && track.state->clip->stride > 0;
  };
  // The object is followed once for both tracks, even if both clips have a stride.
  walks(m_current) || walks(m_next) ? m_stride.follow(object(), seconds) : m_stride.forget();
  for (Track* track : {&m_current, &m_next}) {
    if (!track->state) continue;
    float way = seconds * track->state->speed;
    if (walks(*track)) way = m_stride.advance(*track->state->clip, way, m_rig.legLength());
    // Turns seconds into passes: 0.5 seconds at speed 2 add a quarter to a clip of 4 seconds.
    track->time += way / track->state->clipLength();
  }
}

void Animator::blendOn(float seconds) {
  if (!m_next.state) return;
  m_blended += seconds;
  // The next state keeps the time it reached during the blend, so its movement does not jump back.
  if (m_blended >= m_blendTime) enter(*m_next.state, m_next.time);
}

void Animator::takeTransition() {
  // During a blend no transition is looked at. Those from any state go before those of the current
  // one.
  if (!m_next.state && !take(m_controller->fromAny)) take(m_current.state->transitions);
}

bool Animator::take(const std::vector<Transition>& transitions) {
  for (const Transition& transition : transitions) {
    const State* target = &m_controller->states[transition.to];
    // Without this, a way from any state into the current one would start it again as long as its
    // condition held. A trigger is used up, so it may do so.
    bool leadsNowhere =
        &transitions == &m_controller->fromAny && target == m_current.state && !transition.usesTrigger;
    if (leadsNowhere || !isOpen(transition)) continue;
    for (const auto& condition : transition.conditions) useUp(condition);
    m_next = {target, 0};
    m_blended = 0;
    m_blendTime = transition.blend;
    // A blend of 0 seconds ends right here. So show() never divides by 0.
    blendOn(0);
    return true;
  }
  return false;
}

void Animator::useUp(const AnimatorController::Condition& condition) {
  using Test = AnimatorController::Condition::Test;
  // An end condition has no parameter; its index of 0 would clear whatever trigger stands first.
  if (condition.test != Test::End &&
      m_controller->parameters[condition.parameter].kind == ParameterKind::Trigger)
    m_values[condition.parameter] = 0;
}

bool Animator::isOpen(const Transition& transition) const {
  using Test = AnimatorController::Condition::Test;
  return std::ranges::all_of(transition.conditions, [&](const auto& condition) {
    if (condition.test == Test::End) return m_current.time >= 1;
    double value = m_values[condition.parameter];
    switch (condition.test) {
      case Test::Set:
        return value != 0;
      case Test::NotSet:
        return value == 0;
      case Test::Is:
        return value == condition.value;
      case Test::IsNot:
        return value != condition.value;
      case Test::Above:
        return value > condition.value;
      default:
        return value < condition.value;
    }
  });
}

void Animator::show() {
  // setController() does not bind the rig, so a change of clips is noticed here.
  if (!m_rig.isBoundTo(m_controller->clips)) m_rig.bind(object(), m_controller->clips);
  auto moment = [](const Track& track) -> Rig::Moment {
    const AnimationClip* clip = track.state ? track.state->clip : nullptr;
    return {clip, clip ? clip->timeAfter(track.time * clip->length, clip->wrapMode) : 0};
  };
  // The weight stays below 1, since blendOn() ends a blend that has reached its time: 0.1 of 0.4
  // seconds gives 0.25.
  m_rig.pose(moment(m_current), moment(m_next), m_next.state ? m_blended / m_blendTime : 0);
}
