/*
 * Decides which presses on a button count. Each button remembers when its offer came, all buttons
 * share the times of the last events that changed what the player sees, and `isMeant` compares a
 * press with the latest of those that concern it.
 */
#include "engine/ui/Button.h"

#include "engine/base/Clock.h"
#include "engine/base/Global.h"
#include "engine/scene/Class.h"
#include "engine/ui/Pointers.h"

const Class Button::description =
    Class::of<Button, Control>("Button")
        .field("clicked", &Button::clicked)
        .field("offer", &Button::m_offer)
        .field("isFree", &Button::isFree)
        .operation("click", &Button::click);

namespace {

constexpr double kMoment = 0.4;  // seconds

// The start value -1 lies before any time from 0 on, so an event that has not happened yet holds
// nothing back.
Global<double> panelsChangedAt{-1}, focusMovedAt{-1}, focusShownAt{-1}, interruptedAt{-1};  // real seconds

}  // namespace

void Button::click() {
  if (isInteractable()) clicked.emit();
}

void Button::setOffer(std::string offer) {
  // Setting the same offer again must not restart the wait.
  if (offer == m_offer) return;
  m_offer = std::move(offer);
  m_offeredAt = Clock::realTime();
}

void Button::onEnabled() {
  m_offeredAt = Clock::realTime();
}

bool Button::isMeant(const Pointer& press) const {
  // This comes before the test for an empty offer, so it also holds for buttons where a press
  // costs nothing.
  if (press.playBegan <= *interruptedAt) return false;
  double offered = std::max(m_offeredAt, *panelsChangedAt);
  if (press.finger == Pointer::kRemote) {
    offered = std::max(offered, *focusMovedAt);
    if (!isFree) offered = std::max(offered, *focusShownAt);
  }
  // For an offer of second 10, a press with `began` 10.1 and `since` 10.3 fails, because 10.3 is
  // less than 10.4; with `since` 10.5 it counts.
  return m_offer.empty() || (press.began > offered && press.since >= offered + kMoment);
}

void Button::panelsChanged() {
  *panelsChangedAt = Clock::realTime();
}

void Button::focusMoved() {
  *focusMovedAt = Clock::realTime();
}

void Button::focusShown() {
  *focusShownAt = Clock::realTime();
}

void Button::playInterrupted() {
  *interruptedAt = Clock::realTime();
}
