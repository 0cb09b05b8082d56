/*
 * Wraps a condition so that the wait also ends once its own countdown, lowered by the clock's
 * delta at each check, reaches zero.
 */
#include "core/toolkit/LimitedWait.h"

#include "engine/base/Clock.h"

Wait untilOrTooLong(Function<bool()> isOver, float longest) {
  return until([isOver = std::move(isOver), left = longest]() mutable {
    left -= Clock::delta();
    return isOver() || left <= 0;
  });
}
