/*
 * Passes starts, stops and resets on to its members and derives its own status from theirs.
 * Members report through their callback to onAnima, which counts their statuses and emits
 * onGroupEvent. Once that status is at rest, the fixed step of the base completes the group like a
 * single animation.
 */
#include "core/animations/WQAnimaGroup.h"

const Class WQAnimaGroup::description =
    Class::of<WQAnimaGroup, WQAnimation>("WQAnimaGroup")
        .FIELDS(WQAnimaGroup, animations, startBaseOnGroup, onGroupEvent)
        .operation("Destroy", &WQAnimaGroup::Destroy);

// Builds a new list, so a caller's loop is not upset when a listener changes `animations`
// meanwhile.
Refs<WQAnimation> WQAnimaGroup::members() const {
  Refs<WQAnimation> found;
  for (const Ref<WQAnimation>& member : animations)
    if (member && !member->isLeaving()) found.push_back(member);
  return found;
}

void WQAnimaGroup::onCreated() {
  for (const Ref<WQAnimation>& member : members()) {
    // The group is given as the owner of this listener, and Destroy removes it by the same key.
    member->callback.add(*this, [this](Ref<WQAnimation>, bool, bool) { onAnima(); });
    if (!startBaseOnGroup) continue;
    member->startOnEnable = member->startOnDisable = false;
    member->disableAfterOutro = true;
  }
}

void WQAnimaGroup::startIntro() {
  WQAnimation::startIntro();
  // Must be set before the members start: their callbacks lead to onAnima, which hands this value
  // to the listeners.
  intentToShow = true;
  for (const Ref<WQAnimation>& member : members()) member->startIntro();
}

void WQAnimaGroup::startOutro() {
  WQAnimation::startOutro();
  intentToShow = false;
  for (const Ref<WQAnimation>& member : members()) member->startOutro();
}

void WQAnimaGroup::stop() {
  WQAnimation::stop();
  for (const Ref<WQAnimation>& member : members()) member->stop();
}

void WQAnimaGroup::reset() {
  WQAnimation::reset();
  for (const Ref<WQAnimation>& member : members()) member->reset();
}

void WQAnimaGroup::Destroy() {
  for (const Ref<WQAnimation>& member : members()) member->callback.remove(*this);
}

void WQAnimaGroup::onAnima() {
  if (onGroupEvent.isEmpty()) return;
  Refs<WQAnimation> all = members();
  auto count = [&](AnimaStatus status) {
    return int(std::ranges::count_if(all, [&](auto& member) { return member->status() == status; }));
  };
  int intros = count(AnimaStatus::INTRO), outros = count(AnimaStatus::OUTRO);
  int show = count(AnimaStatus::SHOW), hide = count(AnimaStatus::HIDE);
  // Playing outranks resting: with one member in INTRO and two in SHOW the group is in INTRO, so
  // it does not complete before the last one is done. No members at all give HIDE.
  mStatus =
      intros > 0   ? AnimaStatus::INTRO
      : outros > 0 ? AnimaStatus::OUTRO
      : show > 0   ? AnimaStatus::SHOW
                   : AnimaStatus::HIDE;
  // Emitted after mStatus is set, so a listener that asks the group for its status gets the new
  // one.
  onGroupEvent.emit(*this, intentToShow, intros, outros, show, hide);
}
