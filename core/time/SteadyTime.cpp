#include "core/time/SteadyTime.h"

#include "core/saved/Saved.h"
#include "engine/base/Clock.h"

namespace {

Saved<int> firstZone{"TimeZone", Store::Plain};  // the seconds that it is ahead of UTC

}  // namespace

Date steadyNow() {
  Date utc(Clock::utcTicks());
  if (!firstZone.exists()) firstZone = int(std::lround(Date::now().secondsSince(utc)));
  return utc.plusSeconds(firstZone);
}
