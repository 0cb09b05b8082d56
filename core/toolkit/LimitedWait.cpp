#include "core/toolkit/LimitedWait.h"

#include "engine/base/Clock.h"

Wait untilOrTooLong(Function<bool()> isOver, float longest) {
  return until([isOver = std::move(isOver), end = Clock::now() + longest] {
    return isOver() || Clock::now() >= end;
  });
}
