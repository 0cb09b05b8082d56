#include "engine/ui/Button.h"

#include "engine/base/Clock.h"
#include "engine/base/Global.h"
#include "engine/scene/Class.h"
#include "engine/ui/Pointers.h"

const Class Button::description =
    Class::of<Button, Control>("Button")
        .field("clicked", &Button::clicked)
        .field("offer", &Button::m_offer)
        .operation("click", &Button::click);

namespace {

constexpr double kMoment = 0.4;  // seconds

Global<double> allWaitSince{0};  // real seconds

}  // namespace

void Button::click() {
  if (isInteractable()) clicked.emit();
}

void Button::setOffer(std::string offer) {
  if (offer == m_offer) return;
  m_offer = std::move(offer);
  wait();
}

bool Button::isSeen(double time) const {
  return m_offer.empty() || time >= std::max(m_waitsSince, *allWaitSince) + kMoment;
}

void Button::wait() {
  m_waitsSince = Clock::realTime();
}

void Button::waitAll() {
  *allWaitSince = Clock::realTime();
}
